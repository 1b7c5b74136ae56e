import { expect, test } from 'vitest'
import { computeClockOffset, isTimestampExpired401, ServerClock } from './server-clock'

const noon = Date.parse('2026-01-05T12:00:00Z')
const date = 'Mon, 05 Jan 2026 12:00:00 GMT'

test.each([
  ['measured from the middle of the way', noon - 4000, noon - 3800, date, 3900],
  ['without a date', noon, noon, null, null],
  ['with a blank date', noon, noon, ' ', null],
  ['with a date that is none', noon, noon, 'soon', null],
  ['received before it was sent', noon, noon - 1, date, null],
  ['never received', noon, Number.NaN, date, null],
])('the offset %s', (_case, sent, received, header, offset) => {
  expect(computeClockOffset(sent, received, header)).toBe(offset)
})

test('a clock that is more than a day off is not followed', () => {
  const clock = new ServerClock(() => noon)
  clock.offsetMs = -86_400_000
  expect(clock.correctedNowMs()).toBe(noon - 86_400_000)
  clock.offsetMs = 86_400_001
  expect(clock.correctedNowMs()).toBe(noon)
})

test.each([
  [401, '{"reason_code":"timestamp_expired"}', true],
  [401, '{"code":"X","detail":{"detail":{"reason_code":"timestamp_expired"}}}', true],
  [401, '{"reason_code":"missing","detail":{"reason_code":"timestamp_expired"}}', false],
  [401, 'timestamp_expired', false],
  [403, '{"reason_code":"timestamp_expired"}', false],
])('%i %s asks for the right time: %s', (status, text, expected) => {
  expect(isTimestampExpired401(status, text)).toBe(expected)
})
