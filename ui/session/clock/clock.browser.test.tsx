/*
 * Runs the hooks around the study clock in React with fake timers, and the record of performance
 * marks they feed. `StrictMode` repeats renders and effects in development, so a tick or a mark
 * that counted twice would show here.
 */
import { StrictMode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { recordPerfMark } from './perf-marks'
import { useStudyClock } from './use-study-clock'
import { useTickingValue } from './use-ticking-value'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'info').mockImplementation(() => {})
  // The marks live on `window` and would otherwise carry over from test to test.
  window.__QV_PERF = []
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

function Timer({ isActive }: { readonly isActive: boolean }) {
  const clock = useStudyClock()
  return <output>{useTickingValue(clock.getTimeSpentSeconds, isActive)}</output>
}

test('the time on screen moves every second, and stands still while the session does', async () => {
  const draw = (isActive: boolean) =>
    drawOnPage(
      <StrictMode>
        <Timer isActive={isActive} />
      </StrictMode>,
    )
  const shown = () => document.querySelector('output')?.textContent
  draw(true)
  for (const seconds of ['1', '2']) {
    vi.advanceTimersByTime(1000)
    await expect.poll(shown).toBe(seconds)
  }
  draw(false)
  vi.advanceTimersByTime(5000)
  // Drawing again while inactive must not bring the passed time in.
  draw(false)
  expect(shown()).toBe('2')
  draw(true)
  // Only the display stood still. The clock went on, so 2 + 5 seconds appear at once.
  expect(shown()).toBe('7')
})

function Words({ id, round }: { readonly id: string | null; readonly round?: string }) {
  useStudyClock({ currentWord: id === null ? null : { id, review_round: round } })
  return null
}

test('each switch of word is marked once, also when a word returns in its next round', () => {
  // Drawn 1500 ms apart: the step from no word to `a` leaves no mark, `a` to `b` marks 1500, the
  // repeated `b` nothing, and `b` in R2 marks 2 × 1500 = 3000.
  const words = [{ id: null }, { id: 'a' }, { id: 'b' }, { id: 'b' }, { id: 'b', round: 'R2' }]
  for (const word of words) {
    drawOnPage(
      <StrictMode>
        <Words {...word} />
      </StrictMode>,
    )
    vi.advanceTimersByTime(1500)
  }
  expect(window.__QV_PERF).toMatchObject([
    { type: 'word-switch', payload: { durationMs: 1500, wordId: 'b', round: null } },
    { type: 'word-switch', payload: { durationMs: 3000, wordId: 'b', round: 'R2' } },
  ])
})

test('the latest 200 marks are kept', () => {
  // The 201st mark pushes out the first, so the oldest one left is number 2.
  for (let nth = 1; nth <= 201; nth += 1) recordPerfMark('judgment', { nth })
  expect(window.__QV_PERF).toHaveLength(200)
  expect(window.__QV_PERF?.[0]).toMatchObject({ payload: { nth: 2 } })
})
