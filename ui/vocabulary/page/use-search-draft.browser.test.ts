/*
 * Checks the typing pause of the search draft on a fake clock, drawing the hook with a new text
 * wherever its owner would pass one.
 */
import { flushSync } from 'react-dom'
import { afterEach, expect, it, vi } from 'vitest'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import { useSearchDraft } from './use-search-draft'

afterEach(() => {
  vi.useRealTimers()
})

it('searches once the learner pauses, and gives way to a search text from elsewhere', async () => {
  vi.useFakeTimers()
  const searched: string[] = []
  const { draw, last } = holdHook(
    (text: string) => useSearchDraft(text, (next) => searched.push(next)),
    (content) => content,
  )
  const type = async (text: string, pauseMs: number) => {
    // The draft is rendered before the clock moves, so each letter replaces the timer of the one
    // before.
    flushSync(() => last()[1](text))
    await vi.advanceTimersByTimeAsync(pauseMs)
  }
  draw('')
  await type('a', 200)
  await type('ab', 200)
  await type('abl', 299)
  expect(searched).toEqual([])
  // This completes the 300 ms since the last letter.
  await vi.advanceTimersByTimeAsync(1)
  expect(searched).toEqual(['abl'])

  draw('abl')
  await type('able', 200)
  // Another text arrives 200 ms into the pause: it replaces the draft, and able is never searched.
  draw('')
  await vi.advanceTimersByTimeAsync(300)
  expect([last()[0], searched]).toEqual(['', ['abl']])
})
