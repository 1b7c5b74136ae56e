/*
 * Checks the number of attempts, the waits between them, and the offline and abort paths of
 * `retryWithBackoff`, with sleep and chance replaced so that no real time passes.
 */
import { expect, it, vi } from 'vitest'
import { MediaOfflineError, type RetryOptions, retryWithBackoff } from './retry-with-backoff'

const failing = () => vi.fn(() => Promise.reject(new Error('not ready')))

/** Runs it without waiting; gives how it ended and how long it would have waited. */
async function retried(operation: () => Promise<unknown>, options: RetryOptions = {}) {
  // Holds the delays asked for, in order; a thrown error becomes `outcome` instead of failing the
  // test.
  const waits: number[] = []
  const outcome = await retryWithBackoff(operation, {
    isOnline: () => true,
    async sleep(ms) {
      waits.push(ms)
    },
    ...options,
  }).catch((error: unknown) => error)
  return { outcome, waits }
}

it('tries three times, waiting longer each time, and ends with the last failure', async () => {
  const operation = failing()
  expect(await retried(operation, { random: () => 0 })).toEqual({
    outcome: new Error('not ready'),
    waits: [750, 1500],
  })
  expect(operation).toHaveBeenCalledTimes(3)
  // The upper edge: 1000 ms gives 750 + floor(0.9999 × 501) = 1250, and 2000 ms gives 1500 +
  // floor(0.9999 × 1001) = 2500.
  expect((await retried(failing(), { random: () => 0.9999 })).waits).toEqual([1250, 2500])
  const slow = await retried(failing(), { random: () => 0.5, policy: { maxAttempts: 6 } })
  // A middle draw gives the plain delay. The fifth would be 16000 ms, but is capped at 8000 before
  // the spread.
  expect(slow.waits).toEqual([1000, 2000, 4000, 8000, 8000])
})

it('makes the first attempt offline, but no other', async () => {
  const operation = failing()
  expect(await retried(operation, { isOnline: () => false })).toEqual({
    outcome: new MediaOfflineError(),
    waits: [],
  })
  expect(operation).toHaveBeenCalledTimes(1)
  expect((await retried(async () => 'cached', { isOnline: () => false })).outcome).toBe('cached')
})

it('stops in the middle of a wait once it is aborted', async () => {
  const operation = failing()
  const abort = new AbortController()
  const { outcome } = await retried(operation, {
    signal: abort.signal,
    sleep() {
      abort.abort()
      // Never settles, so the abort alone can end the wait.
      return new Promise(() => {})
    },
  })
  expect(outcome).toMatchObject({ name: 'AbortError' })
  expect(operation).toHaveBeenCalledTimes(1)
})
