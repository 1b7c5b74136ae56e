/*
 * Pins the study-day arithmetic with fixed moments and dates: the Shanghai midnight, leap days,
 * year ends and the start of the week.
 */
import { describe, expect, test } from 'vitest'
import { addDays, businessDateOf, businessDayStartOf, daysBetween, mondayOf } from './business-date'

describe('the study day turns at midnight in Shanghai', () => {
  // Shanghai midnight is 16:00 UTC, so one millisecond parts the first two rows. In the last row
  // 23:30 at -08:00 is 07:30 UTC on 29 February, 15:30 in Shanghai.
  test.each([
    ['2026-03-01T15:59:59.999Z', '2026-03-01', '2026-02-28T16:00:00.000Z'],
    ['2026-03-01T16:00:00.000Z', '2026-03-02', '2026-03-01T16:00:00.000Z'],
    ['2025-12-31T16:00:00.000Z', '2026-01-01', '2025-12-31T16:00:00.000Z'],
    ['2028-02-28T23:30:00-08:00', '2028-02-29', '2028-02-28T16:00:00.000Z'],
  ])('%s', (moment, date, start) => {
    for (const instant of [moment, new Date(moment), Date.parse(moment)]) {
      expect(businessDateOf(instant)).toBe(date)
      expect(new Date(businessDayStartOf(instant)).toISOString()).toBe(start)
    }
  })

  test('an unreadable moment has no date', () => {
    expect(() => businessDateOf('soon')).toThrow(RangeError)
  })
})

test.each([
  ['2026-01-01', -1, '2025-12-31'],
  ['2028-02-28', 1, '2028-02-29'],
  ['2026-02-28', 1, '2026-03-01'],
  ['2026-03-29', 365, '2027-03-29'],
])('%s and %i days is %s', (date, days, expected) => {
  expect(addDays(date, days)).toBe(expected)
  // Checks the inverse too, so the -1 row also proves the negative result.
  expect(daysBetween(date, expected)).toBe(days)
})

// Sunday 7 June goes back six days, Monday 8 June none.
test.each([
  ['2026-06-01', '2026-06-01'],
  ['2026-06-07', '2026-06-01'],
  ['2026-06-08', '2026-06-08'],
  ['2026-01-01', '2025-12-29'],
])('the week of %s begins on Monday, %s', (date, monday) => {
  expect(mondayOf(date)).toBe(monday)
})
