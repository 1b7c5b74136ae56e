/*
 * Draws the end screen in a real browser and checks what it does over time: a single celebration,
 * its sound and confetti, the keyboard focus, and a layout that stays put between states. Sound
 * and confetti are replaced by recorders, and bursts collects each throw. A test moves the screen
 * from pending to ready by calling draw again, and moves the timeouts by hand.
 */
import confetti from 'canvas-confetti'
import { StrictMode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { Dialog, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { playCompletionCue } from '@/ui/word/cues/sound-cues'
import { SettlementView } from './SettlementView'
import type { SettlementSnapshot, SettlementState } from './settlement-state'

// The spy keeps the real module in place while letting confetti.create be replaced; the sound
// becomes a mock that plays nothing.
vi.mock('canvas-confetti', { spy: true })
vi.mock('@/ui/word/cues/sound-cues', () => ({ playCompletionCue: vi.fn() }))

/**
 * Sets the media feature through the browser's debugging protocol. It belongs to the page rather
 * than to one test, so it is set before each test and reset after it.
 */
const preferMotion = (value: string) =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })

const bursts: confetti.Options[] = []
beforeEach(async () => {
  await preferMotion('no-preference')
  // Emptied in place, because the recorder below keeps pushing to this same array.
  bursts.length = 0
  vi.mocked(playCompletionCue).mockClear()
  // Each created instance only records its options. Object.assign adds the reset function that a
  // confetti instance also has.
  vi.mocked(confetti.create).mockImplementation(() => {
    const fire = (burst: confetti.Options = {}) => {
      bursts.push(burst)
      return null
    }
    return Object.assign(fire, { reset: () => {} })
  })
  // Only timeouts are faked, so the delay before the celebration is stepped by hand while promises
  // and animation frames run on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})
afterEach(async () => {
  vi.useRealTimers()
  await preferMotion('')
})

const judged = (recognized: number, unknown: number) =>
  ({ kind: 'judged', recognized, fuzzy: 0, unknown }) as const
/**
 * 79 of 100 recalled lies just below the 80 from which side bursts are thrown.
 */
const snapshot: SettlementSnapshot = {
  title: 'DAY 1 完成',
  scope: 'attempt',
  outcome: judged(79, 21),
  efficiency: { sessionSeconds: 723, todaySeconds: 3905, wordsPerMinute: null, crossedMidnight: false },
  skipped: { status: 'unknown' },
  softTargetNotice: null,
  rageDaily: null,
  completion: { kind: 'day', side: 'study' },
  marks: { status: 'unknown' },
}
const ready = (fields: Partial<SettlementSnapshot>): SettlementState => ({
  status: 'ready',
  snapshot: { ...snapshot, ...fields },
})

const back = vi.fn()
/**
 * StrictMode runs effects, their cleanup and the effects again on mounting in development, so a
 * celebration that survives this only once is tested along the way.
 */
function draw(settlement: SettlementState, isDialogOpen = false): void {
  drawOnPage(
    <StrictMode>
      <Dialog open={isDialogOpen}>
        <DialogContent>
          <DialogTitle>网络已断开</DialogTitle>
        </DialogContent>
      </Dialog>
      <div className="h-[600px]">
        <SettlementView settlement={settlement} actions={{ back: { to: 'preview', run: back } }} />
      </div>
    </StrictMode>,
  )
}
const particles = () => bursts.map(({ particleCount }) => particleCount)
const backButton = page.getByRole('button', { name: '返回预览' })

it('celebrates once, with the figures that are known when they have counted up', () => {
  draw({ status: 'pending', shape: snapshot })
  // Time spent pending must not count towards the celebration.
  vi.advanceTimersByTime(5000)
  expect(playCompletionCue).not.toHaveBeenCalled()
  draw(ready({}))
  vi.advanceTimersByTime(600)
  // The result changes from 79 to 80 while the wait is running. The celebration must use the newer
  // one without starting the wait again: 100 particles within the next 100 ms, then the two side
  // bursts of 50 that only 80 and above earn.
  draw(ready({ outcome: judged(80, 20) }))
  expect(bursts).toEqual([])
  vi.advanceTimersByTime(100)
  expect(particles()).toEqual([100])
  vi.advanceTimersByTime(250)
  expect(particles()).toEqual([100, 50, 50])

  // Falling back to pending and arriving again must not celebrate a second time, so one sound and
  // three bursts remain the totals.
  draw({ status: 'pending', shape: snapshot })
  draw({ status: 'unsynced', note: 'queued', snapshot })
  vi.advanceTimersByTime(5000)
  expect(playCompletionCue).toHaveBeenCalledOnce()
  expect(bursts).toHaveLength(3)
})

const session = { kind: 'session' } as const
// The sound depends on the Day, the confetti and the check on the outcome. A Day with nothing
// judged therefore sounds without confetti, while an ordinary session throws two bursts of 18 in
// silence.
it.each<[string, Partial<SettlementSnapshot>, object]>([
  ['a Day below 80 %', {}, { sounds: 1, thrown: [100], check: 1 }],
  ['a Day with nothing judged', { outcome: judged(0, 0) }, { sounds: 1, thrown: [], check: 0 }],
  [
    'a review Day that was only read',
    { outcome: { kind: 'walked' }, completion: { kind: 'day', side: 'review' } },
    { sounds: 1, thrown: [100], check: 1 },
  ],
  ['one session among others', { completion: session }, { sounds: 0, thrown: [18, 18], check: 1 }],
  [
    'a session with nothing judged',
    { completion: session, outcome: judged(0, 0) },
    { sounds: 0, thrown: [], check: 0 },
  ],
])('closes %s', (_, fields, expected) => {
  draw(ready(fields))
  vi.advanceTimersByTime(2000)
  const sounds = vi.mocked(playCompletionCue).mock.calls.length
  const check = page.getByTestId('settlement-check').elements().length
  expect({ sounds, thrown: particles(), check }).toEqual(expected)
})

it('keeps still for a learner who wants less movement, but sounds', async () => {
  await preferMotion('reduce')
  draw(ready({}))
  vi.advanceTimersByTime(2000)
  expect(playCompletionCue).toHaveBeenCalledOnce()
  expect(bursts).toEqual([])
})

it('leads back by Enter at once, but not by the key that is still held down', async () => {
  draw({ status: 'pending', shape: snapshot })
  expect(document.activeElement).toBe(document.body)
  draw(ready({}))
  await expect.element(backButton).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  expect(back).toHaveBeenCalledOnce()
  // The repeat flag marks a key that is held down. dispatchEvent returns false when a cancelable
  // event was prevented, so false means that the repeated Enter was stopped.
  const held = new KeyboardEvent('keydown', { key: 'Enter', repeat: true, bubbles: true, cancelable: true })
  expect(backButton.element().dispatchEvent(held)).toBe(false)
})

it('takes no focus from an open dialog', async () => {
  draw({ status: 'pending', shape: snapshot }, true)
  // From here on timeouts run by themselves, so the waits below need no stepping.
  vi.useRealTimers()
  const dialog = page.getByRole('dialog')
  await expect.element(dialog).toHaveFocus()
  draw(ready({}), true)
  // Waits until the result is drawn; only then does focus still on the dialog prove anything.
  await expect.element(page.getByTestId('settlement-recall-rate')).toBeInTheDocument()
  await expect.element(dialog).toHaveFocus()
})

it('moves nothing when the figures arrive, or when a note about the sync comes and goes', async () => {
  // Entrances and counting take time of their own.
  await preferMotion('reduce')
  // Takes the boxes of the lists, their cells and the buttons in document order, rounded so that
  // fractions of a pixel don't matter.
  const places = () => {
    const shown = [...document.querySelectorAll('dl, dl > div, button')]
    return shown.map((element) => {
      const { x, y, width, height } = element.getBoundingClientRect()
      return [x, y, width, height].map(Math.round)
    })
  }
  const atMidnight = { ...snapshot, efficiency: { ...snapshot.efficiency, crossedMidnight: true } }
  for (const shape of [snapshot, atMidnight, { ...snapshot, outcome: { kind: 'walked' } as const }]) {
    draw({ status: 'pending', shape })
    const held = places()
    // Makes sure that elements were found, as two empty lists would also be equal.
    expect(held).toHaveLength(6)
    draw({ status: 'unsynced', note: 'queued', snapshot: shape })
    await expect.poll(places).toEqual(held)
    draw({ status: 'ready', snapshot: shape })
    expect(places()).toEqual(held)
  }
})
