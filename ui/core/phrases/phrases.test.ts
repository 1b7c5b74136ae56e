/*
 * Checks the texts and figures that a learner reads, down to their spaces and punctuation. The
 * cases sit where rounding, clamping or grouping could change a figure, and the durations compare
 * the rounded reading with the exact one for the same seconds.
 */
import { expect, test } from 'vitest'
import { bookTitleList, dedupeSummary } from './dedupe'
import { durationParts, formatDurationParts, formatMinutesDuration, formatRoundedMinutes } from './durations'
import { formatRatio, formatZhNumber, formatZhPercent, progressPercent } from './numbers'
import {
  dayLabel,
  positionProgressLabel,
  remainingLabel,
  resumeShortLabel,
  resumeSummaryLabel,
} from './progress'

// Values outside the range are clamped and an empty total gives 0. The case 29 of 200 needs the
// multiplication first: 2900 / 200 is exactly 14.5 and rounds to 15, while 29 / 200 * 100 falls
// just below it in floating point and would give 14.
test.each([
  [5, 0, 0],
  [150, 100, 100],
  [-3, 10, 0],
  [1, 3, 33],
  [1, 8, 13],
  [29, 200, 15],
])('%i of %i is %i percent', (done, total, percent) => {
  expect(progressPercent(done, total)).toBe(percent)
})

// A loss too small to show, -0.001, must read "0%" without a minus. Counts are grouped, but DAY
// 1000 is not, because there the number is a name.
test.each([
  [formatZhNumber(12_345), '12,345'],
  [formatZhNumber(1.5), '1.5'],
  [formatZhPercent(0.256), '26%'],
  [formatZhPercent(0.256, { fractionDigits: 1 }), '25.6%'],
  [formatZhPercent(0.05, { signed: true }), '+5%'],
  [formatZhPercent(0, { signed: true }), '0%'],
  [formatZhPercent(-0.001), '0%'],
  [formatZhPercent(-0.05), '-5%'],
  [formatRatio(1234, 5000, 'compact'), '1,234/5,000'],
  [positionProgressLabel(1234, 5000), '读到 1,234 / 5,000 · 25%'],
  [remainingLabel(3, 'word'), '还剩 3 个词'],
  [remainingLabel(3, 'task'), '还剩 3 个'],
  [dayLabel({ kind: 'study', dayNumber: 1000 }), 'DAY 1000'],
  [dayLabel({ kind: 'study-review-day', dayNumber: 12 }), 'DAY 12（复习日）'],
  [dayLabel({ kind: 'review', dayNumber: 3 }), '复习 DAY 3'],
  [resumeShortLabel(40, 120, '拼写'), '接着上次 40/120 · 拼写'],
  [resumeSummaryLabel('attempt', 8, 20, 'word'), '接着上次，这一遍已过 8 个词，共 20 个'],
  [
    resumeSummaryLabel('session', 8, 20, 'vocabulary-word', '拼写'),
    '接着上次，这一场已过 8 个单词，共 20 个，拼写',
  ],
  [dedupeSummary(['四级', '六级', '考研']), '去重 · 《四级》、《六级》、《考研》'],
  [bookTitleList(['四级', '六级', '考研', '托福']), '《四级》、《六级》、《考研》等 4 本'],
])('a learner reads %s', (text, expected) => {
  expect(text).toBe(expected)
})

// The two readings may disagree on purpose. 3571 seconds are 59.5 minutes, which round to 60 and
// read as one hour, while the exact form cuts down to 59 minutes and 31 seconds. 29 seconds would
// round to 0 minutes but are raised to 1.
test.each([
  [undefined, '0 分钟', '0 秒'],
  [-5, '0 分钟', '0 秒'],
  [29, '1 分钟', '29 秒'],
  [90.9, '2 分钟', '1 分 30 秒'],
  [3571, '1 小时 0 分', '59 分 31 秒'],
  [3605, '1 小时 0 分', '1 小时 0 分 5 秒'],
  [5430, '1 小时 31 分', '1 小时 30 分 30 秒'],
])('%s seconds are %s, or %s', (seconds, minutes, exact) => {
  expect(formatMinutesDuration(seconds)).toBe(minutes)
  expect(formatDurationParts(seconds)).toBe(exact)
})

test('hours can stand without their zero minutes and without seconds', () => {
  expect(formatMinutesDuration(3600, { omitZeroMinutes: true })).toBe('1 小时')
  // The zero minutes stay; only the 5 seconds are left out.
  expect(durationParts(3605, { dropSecondsPastHour: true }).map((part) => part.value)).toEqual([1, 0])
  expect(formatRoundedMinutes(360_000)).toBe('6,000 分钟')
})
