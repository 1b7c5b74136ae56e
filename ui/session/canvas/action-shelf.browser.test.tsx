/*
 * Draws the action shelf of a session in a real browser and checks what it offers, where it stands
 * and how it moves. Most tests step through the life of one judgment: grades to press, the
 * confirmation in their place, then the way on. Successive draws within a test update the same
 * shelf, and several expectations rest on what it showed before.
 */
import type { ComponentProps } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import type { JudgmentFeedback } from './judgment-feedback'
import { judgmentGrades } from './judgment-grades'
import { SessionActionShelf } from './SessionActionShelf'
import { SessionNavRow, SessionNextButton, SessionRejudgeButton } from './SessionNavRow'

type ShelfProps = ComponentProps<typeof SessionActionShelf>

/**
 * Shared by the tests, which is why the calls are cleared before each one.
 */
const handlers = {
  onRecognized: vi.fn(),
  onFuzzy: vi.fn(),
  onNotRecognized: vi.fn(),
  onPrev: vi.fn(),
  onNext: vi.fn(),
}
/**
 * The two resting states of the shelf: grades without a way on, and a way on without grades. The
 * tests spread these and change single props.
 */
const toJudge = { judge: 'ready', next: 'absent', prev: 'ready', rejudge: { kind: 'pending' } } as const
const judged = {
  judge: 'absent',
  next: 'ready',
  prev: 'ready',
  rejudge: { kind: 'idle', currentJudgment: 'recognized', onEnter() {} },
} as const
/**
 * Lays a confirmation over the judged state. `seq` tells one confirmation from the next, so
 * drawing the same number twice means the same confirmation.
 */
const confirming = (seq: number, more: Partial<JudgmentFeedback> = {}) =>
  ({
    ...judged,
    confirmation: { kind: 'recognized', seq, milestone: null, wordId: 'word', ...more },
  }) as const

/**
 * The fixed width makes places comparable between draws. It also leaves the nav row above the
 * 470px from which `leading` stands beside the controls without pushing them.
 */
const draw = (props: Pick<ShelfProps, 'judge' | 'next' | 'prev'> & Partial<ShelfProps>) =>
  drawOnPage(
    <div style={{ width: 574 }}>
      <SessionActionShelf {...handlers} {...props} />
    </div>,
  )

const buttons = () => [...document.querySelectorAll('button')]
const names = () => buttons().map((button) => button.ariaLabel ?? button.textContent)
const one = (selector: string) => document.querySelector<HTMLElement>(selector)
const grade = (value: string) => one(`[data-judgment=${value}]`)
/**
 * Only the edges that matter for standing still are compared. A selector without a match gives
 * zeros.
 */
const place = (selector: string) => {
  const { left, right, top, height } = one(selector)?.getBoundingClientRect() ?? new DOMRect()
  return { left, right, top, height }
}
/**
 * The fade lies on the element around the button, so the opacity is read from the parent.
 */
const opacityOfNext = () =>
  Number(getComputedStyle(one('[data-slot=session-nav-next]')?.parentElement ?? document.body).opacity)

beforeEach(() => vi.clearAllMocks())

it('confirms a judgment in the row, which nobody can reach meanwhile and which is not disabled', async () => {
  draw(toJudge)
  expect(names()).toEqual(['上一个', '认识', '模糊', '不认识'])
  expect(buttons().map((button) => button.ariaPressed)).toEqual([null, null, null, null])
  await userEvent.click(page.getByRole('button', { name: '不认识' }))
  expect(handlers.onNotRecognized).toHaveBeenCalledOnce()

  draw(confirming(1, { milestone: 5 }))
  expect(names()).toEqual(['上一个', '认识×5连击', '模糊', '不认识'])
  expect(one('[data-slot=session-judgment-row]')?.inert).toBe(true)
  expect(buttons().map((button) => [button.disabled, button.ariaPressed])).toEqual(
    buttons().map(() => [false, null]),
  )
  // At once: a fill that fades in would answer the press too late.
  const fill = getComputedStyle(grade('recognized') ?? document.body).backgroundColor
  // The colour is read once right after the draw and again when nothing on the page animates any
  // more. A fill that fades in would have had an in-between colour the first time.
  await expect.poll(() => document.getAnimations().length).toBe(0)
  expect(getComputedStyle(grade('recognized') ?? document.body).backgroundColor).toBe(fill)
  expect(getComputedStyle(grade('fuzzy') ?? document.body).opacity).toBe('0.5')
})

it('goes on once for a double click that would pass the next word unread, and else for every click', async () => {
  const next = page.getByRole('button', { name: '看过' })
  draw({ judge: 'absent', next: 'ready', prev: 'absent', actionMode: 'seen' })
  // The two clicks of a double click carry `detail` 1 and 2, and the button drops the second in
  // this mode.
  await userEvent.dblClick(next)
  expect(handlers.onNext).toHaveBeenCalledOnce()
  await userEvent.click(next)
  expect(handlers.onNext).toHaveBeenCalledTimes(2)
  draw(judged)
  await userEvent.dblClick(page.getByRole('button', { name: '下一个' }))
  // The count runs on from the 2 calls above: after a judgment both halves of the double click
  // pass, which makes 4.
  expect(handlers.onNext).toHaveBeenCalledTimes(4)
})

it('zooms the icon anew for every confirmation', async () => {
  // CSS transitions name their property; another kind of animation would show up as false. Without
  // an icon the result is undefined, which doesn't pass for an empty list.
  const zooms = () =>
    grade('recognized')
      ?.querySelector('svg')
      ?.getAnimations()
      .map((zoom) => 'transitionProperty' in zoom && zoom.transitionProperty)
  draw(confirming(1))
  expect(zooms()).toEqual(['scale'])
  await expect.poll(zooms).toEqual([])
  // The same `seq` drawn again must not start the zoom a second time; only the 2 below does.
  draw(confirming(1))
  expect(zooms()).toEqual([])
  draw(confirming(2))
  expect(zooms()).toEqual(['scale'])
})

it('puts the way on exactly where the grades were', () => {
  draw(toJudge)
  const [back, grades] = [place('[data-slot=session-nav-prev]'), place('[data-slot=session-judgment-row]')]
  draw(judged)
  expect(names()).toEqual(['重新判断', '上一个', '下一个'])
  expect(place('[data-slot=session-nav-prev]')).toEqual(back)
  expect(place('[data-slot=session-nav-next]')).toEqual(grades)
  const row = place('[data-slot=session-nav-row]')
  // Even with both ways gone the row keeps its place and height, so that nothing around it jumps.
  draw({ ...judged, prev: 'absent', next: 'absent' })
  expect(place('[data-slot=session-nav-row]')).toEqual(row)
})

it('fades in what follows a confirmation that it saw end, and nothing else', () => {
  draw(judged)
  expect(opacityOfNext()).toBe(1)
  // The shelf has to be on screen while confirmation 1 runs and then be told that 1 has settled.
  // Only this order leads to the fade.
  draw(toJudge)
  draw(confirming(1))
  draw({ ...judged, settledConfirmationSeq: 1 })
  expect(opacityOfNext()).toBeLessThan(1)

  // The settled number stays 1 through a change of the judgment. Coming back from it is no end of
  // a confirmation, so the way on stands there at full opacity.
  draw({ ...toJudge, rejudge: { kind: 'active', currentJudgment: 'fuzzy' }, settledConfirmationSeq: 1 })
  // The first entry is the way back, which has no pressed state; among the grades only the current
  // judgment is pressed.
  expect(buttons().map((button) => button.ariaPressed)).toEqual([null, 'false', 'true', 'false'])
  draw({ ...judged, settledConfirmationSeq: 1 })
  expect(opacityOfNext()).toBe(1)
})

it('offers what the word allows', () => {
  const cases: readonly (readonly [Partial<ShelfProps>, readonly string[]])[] = [
    [{ ...toJudge, grades: judgmentGrades('two', { recognized: '读懂了' }) }, ['上一个', '会', '不会']],
    [{ ...toJudge, judgmentLabels: { fuzzy: '有点模糊' } }, ['上一个', '认识', '有点模糊', '不认识']],
    [{ ...judged, rejudge: undefined, actionMode: 'seen' }, ['上一个', '看过']],
    [{ ...judged, rejudge: undefined, actionMode: 'seen', isLastWord: true }, ['上一个', '完成']],
    [{ ...judged, prev: 'absent', next: 'absent' }, ['重新判断']],
  ]
  for (const [props, offered] of cases) {
    // Each case is laid over the judged state, so `rejudge: undefined` is needed to take that
    // button away.
    draw({ ...judged, ...props })
    expect(names()).toEqual(offered)
  }
  // Offline is told to the row and to the way on separately: the row leaves out `leading` and the
  // way back, and the next button returns null by itself.
  drawOnPage(
    <SessionNavRow canGoBack isOffline onPrev={handlers.onPrev} leading={<SessionRejudgeButton />}>
      <SessionNextButton canGoNext isOffline onNext={handlers.onNext} />
    </SessionNavRow>,
  )
  expect(names()).toEqual([])
})
