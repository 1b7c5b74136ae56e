/*
 * These tests fix how moments become Chinese date texts and how study dates become values of a
 * month grid. Both follow the calendar of Shanghai and not that of the computer, so the cases sit
 * close to its midnight, 16:00 UTC, and the grid is tried in several time zones.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { businessDateParts, businessDayText, formatBusinessDateTime, shortDateTimeText } from './date-texts'
import { businessTodayValue, fromDateValue, monthKeyOf, toDateValue } from './date-values'

/** Half past midnight on 5 March in Shanghai, still the 4th in most of the world. */
const now = '2026-03-04T16:30:00Z'

// One second separates today from yesterday. The year appears only where it differs from that of
// `now`: 15:59 UTC on 31 December is still 2025, while 16:05 is already 1 January 2026. A bare
// date is parsed as midnight UTC, hence 08:00.
test.each([
  ['2026-03-04T16:00:00Z', '今天', '今天 00:00', '3月5日 00:00', '3/5 00:00'],
  ['2026-03-04T15:59:59Z', '昨天', '昨天 23:59', '3月4日 23:59', '3/4 23:59'],
  ['2026-03-03T15:59:00Z', '3月3日', '3月3日 23:59', '3月3日 23:59', '3/3 23:59'],
  ['2025-12-31T15:59:00Z', '2025年12月31日', '2025年12月31日 23:59', '2025年12月31日 23:59', '12/31 23:59'],
  ['2025-12-31T16:05:00Z', '1月1日', '1月1日 00:05', '1月1日 00:05', '1/1 00:05'],
  ['2026-03-05', '今天', '今天 08:00', '3月5日 08:00', '3/5 08:00'],
])('%s reads %s', (moment, day, recent, exact, short) => {
  expect(businessDayText(moment, now)).toBe(day)
  expect(formatBusinessDateTime(moment, { recent: true, now })).toBe(recent)
  expect(formatBusinessDateTime(moment, { minutes: true, now })).toBe(exact)
  expect(shortDateTimeText(moment)).toBe(short)
})

test.each(['', 'soon', null, undefined])('a moment that reads %j gives way', (moment) => {
  expect(formatBusinessDateTime(moment)).toBe('')
  expect(formatBusinessDateTime(moment, { recent: true, fallback: '—' })).toBe('—')
  expect(shortDateTimeText(moment)).toBeNull()
})

test('a plan that ends next year says so', () => {
  expect(formatBusinessDateTime('2027-01-05', { now })).toBe('2027年1月5日')
  expect(businessDateParts('2027-01-05')).toEqual({ year: 2027, month: 1, day: 5 })
})

describe('the month grid shows the study calendar in every time zone', () => {
  afterEach(() => vi.unstubAllEnvs())

  test.each(['Asia/Shanghai', 'America/Los_Angeles', 'Pacific/Kiritimati', 'America/Santiago'])(
    '%s',
    (zone) => {
      vi.stubEnv('TZ', zone)
      const today = businessTodayValue(now)
      // At `now` it is still the 4th in Los Angeles, yet the grid has to mark the 5th.
      expect(today.getDate()).toBe(5)
      expect(monthKeyOf(today)).toBe('2026-03')
      // Clock changes are the risk here: in Santiago, 6 September has no midnight, so the date
      // value begins an hour later but must keep its day.
      for (const date of ['2026-01-01', '2026-03-08', '2026-09-06', '2026-12-31']) {
        expect(fromDateValue(toDateValue(date))).toBe(date)
      }
    },
  )
})
