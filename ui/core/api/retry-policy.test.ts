/*
 * Checks which failures the policy sends again by itself and how long it waits first. One table
 * gives the number of resends granted to each failure, the other the delay, with the random share
 * fixed at 0.5 so that the results are exact.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { retryDelayMs, shouldRetryRequest } from './retry-policy'

// Takes the offline navigator back, or the next case would start offline and be granted nothing.
afterEach(() => vi.unstubAllGlobals())

const refused = (status: number, code: string | number = 'X', retryAfter?: string) =>
  new APIError('', code, status, undefined, retryAfter ? { 'retry-after': retryAfter } : undefined)

const abort = new DOMException('', 'AbortError')
const failedFetch = new TypeError('Failed to fetch')

test.each([
  ['a passing trouble of the server', refused(503, 'SERVICE_UNAVAILABLE'), 3],
  ['a status without a code of ours', refused(429), 3],
  ['a failed fetch', failedFetch, 3],
  ['a server out of reach', createClientFailure('unreachable'), 1],
  ['a time-out', createClientFailure('timeout'), 1],
  ['a refusal', refused(409, 'CONFLICT'), 0],
  ['a code that forbids it', refused(503, 'AUDIO_UNAVAILABLE'), 0],
  ['an export limit', refused(429, 'CONTENT_EXPORT_RATE_LIMITED'), 0],
  ['a wait of more than a minute', refused(503, 'X', '61'), 0],
  ['an ended session', createClientFailure('session-boundary'), 0],
  ['an aborted call', abort, 0],
  ['any other error', new Error('bug'), 0],
])('%s is tried again so many times', (_name, error, resends) => {
  // Asks beyond the limit of three, so that one resend too many would show: 1 in the table must
  // give [0], 3 gives [0, 1, 2].
  const allowed = [0, 1, 2, 3, 4].filter((resends) => shouldRetryRequest(resends, error))
  expect(allowed).toEqual([0, 1, 2].slice(0, resends))
  vi.stubGlobal('navigator', { onLine: false })
  expect(shouldRetryRequest(0, error)).toBe(false)
})

// At resend 3 a 503 takes the longer of 7000 asked and 8000 by doubling, plus 500, so 8500. A 429
// adds its 500 to what was asked, and 60,500 is cut to 60,000.
test.each([
  [0, failedFetch, 1000],
  [4, failedFetch, 16_000],
  [9, failedFetch, 30_000],
  [0, refused(502), 1500],
  [9, refused(503), 30_000],
  [0, refused(429, 'X', '7'), 7500],
  [3, refused(503, 'X', '7'), 8500],
  [0, refused(429, 'X', '60'), 60_000],
])('resend %i after this failure comes in time', (resends, error, expected) => {
  expect(retryDelayMs(resends, error, () => 0.5)).toBe(expected)
})
