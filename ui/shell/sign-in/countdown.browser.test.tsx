/*
 * Runs the countdown hook in a bare component under fake timers; each render copies its result
 * into module variables that the tests read.
 */
import { flushSync } from 'react-dom'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { useCountdown } from './countdown'

let start: (seconds: number) => void
let left: number

function Countdown() {
  const countdown = useCountdown()
  start = countdown.start
  left = countdown.left
  return null
}

beforeEach(() => {
  vi.useFakeTimers()
  drawOnPage(<Countdown />)
})
afterEach(() => {
  vi.useRealTimers()
})

test.each([
  [2.1, 3],
  [-5, 0],
])('a wait of %d seconds is told as %d', (seconds, shown) => {
  // Without flushSync the new state might not be rendered yet, and `left` would still hold the old
  // number.
  flushSync(() => start(seconds))
  expect(left).toBe(shown)
})

test('a window that comes back after ten minutes shows what is left, not what its timers have counted', () => {
  flushSync(() => start(900))
  flushSync(() => vi.advanceTimersByTime(1_000))
  expect(left).toBe(899)
  // Moves the clock without firing timers: 899 - 600 = 299 once the window looks again.
  vi.setSystemTime(Date.now() + 600_000)
  flushSync(() => document.dispatchEvent(new Event('visibilitychange')))
  expect(left).toBe(299)
  vi.setSystemTime(Date.now() + 600_000)
  flushSync(() => vi.advanceTimersByTime(1_000))
  expect(left).toBe(0)
})
