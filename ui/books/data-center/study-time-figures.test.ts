/*
 * Pins down the figures shown about study time: which days a trend covers and names, which days
 * the rhythm shows, how two stretches compare, and what is said about the time of day. Plain
 * records go straight into the model functions, with nothing rendered or mocked. The expected
 * texts are exact, so they also fix the wording and the rounding of the shared phrase helpers.
 */
import { describe, expect, test } from 'vitest'
import type { TrendDay } from '@/shared/contracts/books/data-center'
import { addDays } from '@/shared/contracts/calendar/business-date'
import { minutesTickText } from './duration-charts'
import { changeSinceLastTime, changeSinceLastWeek, rhythmPoints } from './study-rhythm'
import { timeOfDay } from './time-of-day'
import { lastActiveTrendIndex, thinTrendTicks, toTrendPoints, trendWindowSeries } from './trends-model'

/** From a Wednesday on. */
const daysOf = (seconds: readonly number[]): readonly TrendDay[] =>
  seconds.map((focus_time_seconds, index) => ({ date: addDays('2026-03-04', index), focus_time_seconds }))

describe('the trend', () => {
  // Thirty days from 4 March to 2 April 2026 with 0, 1, 2 up to 29 minutes of study. No two are
  // alike, so a slice from the wrong end would show.
  const month = daysOf(Array.from({ length: 30 }, (_, index) => index * 60))
  const dates = month.map(({ date }) => date)

  test('covers as many days as were asked for and are there', () => {
    const trends = { daily: { '7': [...month.slice(-7)], '30': [...month] } }
    expect(trendWindowSeries(trends, '7')).toEqual(month.slice(-7))
    // There is no '15' list to read: these days are cut from the end of the '30' list, which is
    // why a record of nine days yields nine.
    expect(trendWindowSeries(trends, '15')).toEqual(month.slice(-15))
    expect(trendWindowSeries(trends, '30')).toEqual(month)
    expect(trendWindowSeries({ daily: { '30': [...month.slice(0, 9)] } }, '15')).toHaveLength(9)
    expect(trendWindowSeries({ daily: {} }, '7')).toEqual([])
  })

  test('names the dates that there is room for', () => {
    // The Mondays among these dates are 9, 16, 23 and 30 March. The 15-day axis names every second
    // date from the first, so five dates leave three.
    expect(thinTrendTicks(dates, '30')).toEqual(['2026-03-09', '2026-03-16', '2026-03-23', '2026-03-30'])
    expect(thinTrendTicks(dates.slice(0, 5), '15')).toEqual(['2026-03-04', '2026-03-06', '2026-03-08'])
    expect(thinTrendTicks(dates.slice(0, 7), '7')).toHaveLength(7)
    expect([0, 1, 2].map((tick) => minutesTickText(tick * 600, tick, 3))).toEqual(['0', '600', '1,200 分钟'])
  })

  test.each([
    [[60, 0, 30, 0], 2],
    [[60, 0, 0], 0],
    [[0, 0], -1],
    [[], -1],
  ])('of %j seconds a day ends at %i', (seconds, index) => {
    // The search runs from the back: in [60, 0, 30, 0] it passes the last zero and stops at index
    // 2, and the zero at index 1 doesn't matter.
    expect(lastActiveTrendIndex(toTrendPoints(daysOf(seconds)))).toBe(index)
  })
})

test('the rhythm runs from the 14th last day of study to the last, which stands out', () => {
  // Study on every second day: the 14th entry lies 13 * 2 = 26 days before 20 March, on 22
  // February. The days between are not filled in.
  const latestFirst = Array.from({ length: 20 }, (_, index) => ({
    date: addDays('2026-03-20', -2 * index),
    focus_seconds: 90,
  }))
  const points = rhythmPoints(latestFirst)
  expect(points).toHaveLength(14)
  expect(points.at(0)).toMatchObject({ date: '2026-02-22', minutes: 1.5, fill: 'var(--color-prior)' })
  expect(points.at(-1)).toMatchObject({ date: '2026-03-20', fill: 'var(--color-latest)' })
})

// The last row differs by 20 seconds, yet counts as equal because both values read as the same
// number of minutes.
test.each([
  [1800, 900, 'more', '多 15 分钟'],
  [900, 8100, 'less', '少 2 小时 0 分'],
  [900, 900, null, '与上一次相同'],
  [900, 880, null, '与上一次相同'],
])('%i seconds after %i are %s: %s', (latest, before, direction, text) => {
  const days = [latest, before].map((focus_seconds) => ({ date: '2026-03-04', focus_seconds }))
  expect(changeSinceLastTime(days)).toEqual({ direction, text })
  expect(changeSinceLastTime(days.slice(1))).toBeNull()

  // The percentage only has to be there; the text comes from the two totals of seconds, so 1 fits
  // every row.
  const week = { current_focus_seconds: latest, previous_focus_seconds: before, change_percent: 1 }
  expect(changeSinceLastWeek(week)).toEqual({ direction, text: text.replace('上一次', '上周') })
  for (const unknown of [undefined, { ...week, change_percent: null }]) {
    expect(changeSinceLastWeek(unknown)).toEqual({ direction: null, text: '上周无基准' })
  }
})

describe('the time of day', () => {
  const noRecall = { available: false, bucket: null, recall_rate: null, sample_count: 0 }
  const recall = { available: true, bucket: 'evening', recall_rate: 0.876, sample_count: 1200 }
  // Hours from the evening backwards, the reverse of the order in which the rows are expected, so
  // no result can lean on the order of the input. `sample_count` holds seconds here, hence the
  // 3600.
  const hours = (...counts: readonly number[]) =>
    ['evening', 'afternoon', 'forenoon', 'morning']
      .slice(0, counts.length)
      .map((bucket, index) => ({ bucket, sample_count: (counts[index] ?? 0) * 3600 }))

  test.each([
    ['the earlier of two equals', hours(2, 3, 3), noRecall, '常在上午学习', '累计专注 8 小时 0 分'],
    [
      'another time for remembering',
      hours(1, 0, 0, 3),
      recall,
      '常在清晨学 · 晚上回忆率最高',
      '累计专注 4 小时 0 分，回忆率 88%，基于 1,200 次判断。',
    ],
    [
      'the same time for both',
      hours(3, 1),
      recall,
      '常在晚上学习',
      '累计专注 4 小时 0 分，回忆率 88%，基于 1,200 次判断。',
    ],
    [
      'a rate that is missing',
      hours(3),
      { ...recall, recall_rate: null },
      '常在晚上学习',
      '累计专注 3 小时 0 分',
    ],
  ])('names %s', (_, distribution, best_recall_time_bucket, summary, note) => {
    expect(timeOfDay({ distribution, best_recall_time_bucket })).toMatchObject({ summary, note })
  })

  test('measures each part of the day by the fullest, and says nothing before any study', () => {
    // The evening's 1 hour against the afternoon's 4 gives 25. The morning has no entry at all and
    // still gets a row with 0.
    const times = timeOfDay({ distribution: hours(1, 4, 0), best_recall_time_bucket: noRecall })
    expect(times?.rows.map(({ bucket, percent }) => [bucket, percent])).toEqual([
      ['morning', 0],
      ['forenoon', 0],
      ['afternoon', 100],
      ['evening', 25],
    ])
    // A known recall time makes no difference while the studied time adds up to 0.
    expect(timeOfDay({ distribution: hours(0, 0), best_recall_time_bucket: recall })).toBeNull()
  })
})
