/*
 * Checks that retryAfterMs reads seconds and dates, and gives null for anything that leaves no
 * positive wait.
 */
import { expect, test } from 'vitest'
import { APIError, responseMetaFrom } from './api-error'
import { retryAfterMs } from './retry-after'

/**
 * Months count from 0, so 2 is March.
 */
const now = Date.UTC(2026, 2, 5, 6, 0, 0)

test.each([
  ['2.5', 2500],
  ['0', null],
  ['-3', null],
  ['Thu, 05 Mar 2026 06:00:10 GMT', 10_000],
  ['Thu, 05 Mar 2026 05:59:59 GMT', null],
  ['soon', null],
  [' ', null],
  ['', null],
])('a server that says "%s" asks for %s ms', (header, wait) => {
  const error = new APIError('busy', 429, 429, undefined, responseMetaFrom({ 'retry-after': header }))
  expect(retryAfterMs(error, now)).toBe(wait)
})
