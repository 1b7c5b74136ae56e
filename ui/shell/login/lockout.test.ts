/*
 * Checks how the end of a lock is read from a failure's detail and how a wait is written out.
 */
import { expect, test } from 'vitest'
import { formatLockoutTime, readLockSeconds } from './lockout'

test.each([
  [{ lock_expires_in: 12.6 }, 13],
  [{ detail: { lock_expires_in: -3 } }, 0],
  [{ lock_expires_at: '2026-01-01T00:02:05Z' }, 125],
  [{ lock_expires_at: '2025-12-31T23:00:00Z' }, 0],
  [{ lock_expires_at: 'soon' }, null],
  ['locked', null],
])('reads the end of a lock from %j', (detail, seconds) => {
  // The clock is fixed at midnight, so an end at 00:02:05 is 125 seconds away.
  expect(readLockSeconds(detail, Date.parse('2026-01-01T00:00:00Z'))).toBe(seconds)
})

test('writes a wait in minutes and seconds', () => {
  expect([125, 60, 59].map(formatLockoutTime)).toEqual(['2 分 5 秒', '1 分 0 秒', '0 分 59 秒'])
})
