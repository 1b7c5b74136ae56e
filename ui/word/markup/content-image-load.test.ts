/*
 * Checks how loadContentImage ends when no picture arrives, with fake timers and a loader passed
 * as its third argument, so that nothing is downloaded or waited for.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { audioLoadTimeoutMs } from '@/ui/word/audio/retry-with-backoff'
import { loadContentImage } from './content-image-load'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const never = () => new Promise<never>(() => {})
const fails = () => Promise.reject(new Error('image load failed'))

it.each([
  ['never answers', never, 'timeout'],
  ['fails every time', fails, 'error'],
])('tells of a picture that %s', async (_what, load, kind) => {
  const outcome = loadContentImage('https://img.test/a.png', new AbortController().signal, load)
  // The retries of a failing load have to run out before the clock does, or the second row would
  // end in a timeout.
  await vi.advanceTimersByTimeAsync(audioLoadTimeoutMs)
  await expect(outcome).resolves.toEqual({ kind })
})

it('gives up at its time while attempts still run', async () => {
  // The first attempt fails one millisecond before the limit, so the retrying isn't finished when
  // the clock runs out.
  const slowly = () => new Promise<never>((_resolve, reject) => setTimeout(reject, audioLoadTimeoutMs - 1))
  const reached = vi.fn()
  void loadContentImage('https://img.test/a.png', new AbortController().signal, slowly).then(reached)
  await vi.advanceTimersByTimeAsync(audioLoadTimeoutMs - 1)
  expect(reached).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(reached).toHaveBeenCalledWith({ kind: 'timeout' })
})
