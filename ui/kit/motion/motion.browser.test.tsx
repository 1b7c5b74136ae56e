/*
 * Runs the motion hooks and components in a real browser, with real frames and fades. A test draws
 * into a fresh root through `draw`, checks what stands there at once, then polls for the end of a
 * fade. Durations are kept as long as the page lives, so the first test declares its style values
 * before others read them; the overlay test sets the clock by hand.
 */
import { AnimatePresence, motion } from 'motion/react'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { bookStageCardStepDelay, motionDurationMs, motionDurationSeconds } from './durations'
import { FadePresence } from './FadePresence'
import { useAuxPresence } from './use-aux-presence'
import { WarmOpenGroup } from './warm-open'

let root: Root
let holder: HTMLElement

beforeEach(() => {
  holder = document.createElement('div')
  document.body.append(holder)
  root = createRoot(holder)
})
afterEach(() => {
  // Unmounting at once runs the effects' clean-up while the holder and a stubbed `matchMedia` are
  // still in place.
  flushSync(() => root.unmount())
  holder.remove()
  vi.unstubAllGlobals()
})

/**
 * Without `flushSync` the checks right after a draw could still see the page before it.
 */
const draw = (content: ReactNode) => flushSync(() => root.render(content))
const framesDrawn = async (count: number) => {
  for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame)
}
const opacity = (selector: string) => getComputedStyle(holder.querySelector(selector) ?? holder).opacity
/**
 * Says yes to whatever query is asked, and has to stand before the first draw reads it.
 */
const askForLessMotion = () => {
  const query = { matches: true, addEventListener: () => {}, removeEventListener: () => {} }
  vi.stubGlobal('matchMedia', () => query)
}

it('takes durations from the style sheet where they can be read, once and for all', () => {
  const { style } = document.documentElement
  const declare = (name: string, value: string) => style.setProperty(`--motion-${name}`, value)
  declare('duration-emphasis', ' .3s')
  declare('duration-press', '12')
  declare('duration-fast', 'auto')
  declare('delay-book-stage-card-step', '50ms')
  const read = () => [
    motionDurationMs('emphasis'),
    motionDurationMs('press'),
    motionDurationMs('fast'),
    motionDurationSeconds('toast-undo'),
    bookStageCardStepDelay(),
  ]
  // ` .3s` is 300 ms; `12` has no unit and `auto` is no duration, so those two come from the
  // table, as 90 and 120. The later `1s` changes nothing, since 90 is kept.
  expect(read()).toEqual([300, 90, 120, 5, 0.05])
  declare('duration-press', '1s')
  expect(read()).toEqual([300, 90, 120, 5, 0.05])
  document.documentElement.removeAttribute('style')
})

function Column({ shown }: { shown: boolean }) {
  const { phase, prepared, mounted, motionProps } = useAuxPresence(shown)
  return (
    <section data-phase={phase} data-prepared={prepared}>
      {mounted && <motion.p {...motionProps}>词根</motion.p>}
    </section>
  )
}
const column = () => holder.querySelector('section')?.dataset

it.each([false, true])('brings a column in and out, with less motion: %s', async (lessMotion) => {
  if (lessMotion) askForLessMotion()
  draw(<Column shown />)
  expect([column()?.phase, opacity('p')]).toEqual(['visible', '1'])
  // Two frames have not passed yet, so the column goes straight to `hidden` without `exiting`.
  draw(<Column shown={false} />)
  expect(column()?.phase).toBe('hidden')

  // The hook counts as settled after two frames; from then on the phases are walked through.
  await framesDrawn(4)
  draw(<Column shown />)
  expect(column()).toMatchObject({ phase: 'entering', prepared: 'false' })
  expect(Number(opacity('p'))).toBeLessThan(0.01)
  await expect.poll(() => column()?.phase).toBe('visible')
  draw(<Column shown={false} />)
  expect(holder.querySelector('p')?.inert).toBe(true)
  await expect.poll(() => column()?.phase).toBe('hidden')
  expect(holder.querySelector('p')).toBeNull()
})

const word = (spelling: string) => (
  <FadePresence contentKey={spelling} tier="fast">
    {spelling}
  </FadePresence>
)

it('shows new content at once while the old fades out where it stood', async () => {
  draw(word('abandon'))
  await expect.poll(() => opacity('div')).toBe('1')
  draw(word('ability'))
  // Puts the inert one first, whatever order the two have in the document.
  const [leaving, entering] = [...holder.querySelectorAll('div')].sort(
    (a, b) => Number(b.inert) - Number(a.inert),
  )
  expect([leaving?.textContent, leaving?.inert, entering?.textContent]).toEqual(['abandon', true, 'ability'])
  expect(leaving?.offsetTop).toBe(entering?.offsetTop)
  await expect.poll(() => holder.textContent).toBe('ability')
})

it('lets go of each content once it has faded, however fast others follow', async () => {
  draw(word('abandon'))
  let followers = 0
  const turnOn = () => {
    draw(word(`${++followers}`))
    return holder.textContent
  }
  // A new key comes about every 30 ms, well within the `fast` duration of 120, and the first
  // content must still go.
  await expect.poll(turnOn, { interval: 30 }).not.toContain('abandon')
  draw(word('abandon'))
  await expect.poll(() => holder.textContent).toBe('abandon')
})

it('fades out before a presence container lets it go', async () => {
  const list = (shown: boolean) => (
    <AnimatePresence initial={false}>{shown && <FadePresence key="a">词</FadePresence>}</AnimatePresence>
  )
  draw(list(true))
  expect(opacity('div')).toBe('1')
  draw(list(false))
  expect(holder.textContent).toBe('词')
  await expect.poll(() => holder.textContent).toBe('')
})

it('keeps content that is only out of sight', async () => {
  draw(<FadePresence visible={false}>词</FadePresence>)
  expect(opacity('div')).toBe('0')
  draw(<FadePresence visible>词</FadePresence>)
  await expect.poll(() => opacity('div')).toBe('1')
})

const overlay = (name: string) => (
  <WarmOpenGroup key={name} group="test">
    {(warm) => <b>{`${name} ${warm ?? 'cold'}`}</b>}
  </WarmOpenGroup>
)
const overlays = () => [...holder.querySelectorAll('b')].map((element) => element.textContent)

it('opens an overlay warm next to another or shortly after it', () => {
  const now = vi.spyOn(performance, 'now').mockReturnValue(1000)
  draw([overlay('a')])
  expect(overlays()).toEqual(['a cold'])
  draw([overlay('a'), overlay('b')])
  // `b` finds `a` present and enters warm, while its announcement turns `a` to `swap`; when `b`
  // leaves, `a` is cold again, as it started.
  expect(overlays()).toEqual(['a swap', 'b enter'])
  draw([overlay('a')])
  expect(overlays()).toEqual(['a cold'])
  draw([])
  // `a` left at 1000, so 399 ms later the group is still warm.
  now.mockReturnValue(1399)
  draw([overlay('c')])
  expect(overlays()).toEqual(['c enter'])
  draw([])
  // `c` left at 1399, and 400 ms is no longer below the limit of 400.
  now.mockReturnValue(1799)
  draw([overlay('d')])
  expect(overlays()).toEqual(['d cold'])
  now.mockRestore()
})
