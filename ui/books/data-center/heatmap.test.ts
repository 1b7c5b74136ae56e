/*
 * Checks the calculations behind the heatmap without drawing it: where days, weeks and months are
 * placed, where keys lead, and which level and label each day gets. daysFrom makes consecutive
 * days out of a list of word counts, and arrangeHeatmapDays turns them into the cells that the
 * other functions read. Dates are fixed and now is passed in, so the results do not depend on the
 * day of the run.
 */
import { describe, expect, test } from 'vitest'
import { addDays } from '@/shared/contracts/calendar/business-date'
import { arrangeHeatmapDays, heatmapKeyTarget, heatmapWave } from './heatmap-days'
import { heatmapLevel, heatmapSummary, readHeatmap } from './heatmap-modes'

/** Consecutive days from the first on; the last of them is `now`. */
function daysFrom(first: string, words: readonly number[], leave: readonly number[] = []) {
  const days = words.map((count, index) => ({
    date: addDays(first, index),
    words: count,
    leave: leave.includes(index),
  }))
  // Noon of the last day at UTC+8. It needs at least one day; without any, the date would not
  // parse and now would be NaN.
  return { days, now: Date.parse(`${days.at(-1)?.date}T12:00:00+08:00`) }
}

describe('the days in their places', () => {
  test('weeks begin on the Monday before the first day, months where their first day is', () => {
    // From a Wednesday to the Monday after next, in an order that the server need not keep.
    const { days } = daysFrom('2025-01-29', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13])
    const { cells, weeks, months } = arrangeHeatmapDays(days.toReversed())
    // 29 January 2025 is a Wednesday, two days after its Monday, hence 0/2. The thirteenth day is
    // a Monday again and opens week 2.
    expect(cells.map(({ weekIndex, weekday }) => `${weekIndex}/${weekday}`)).toEqual([
      '0/2',
      '0/3',
      '0/4',
      '0/5',
      '0/6',
      '1/0',
      '1/1',
      '1/2',
      '1/3',
      '1/4',
      '1/5',
      '1/6',
      '2/0',
    ])
    expect(cells.map((cell) => cell.cumulativeWords).slice(0, 4)).toEqual([1, 3, 6, 10])
    // The outer weeks are cut to the days that exist: the first starts on Wednesday, the last is a
    // single day. The totals are 1 to 5, 6 to 12, and 13.
    expect(weeks).toEqual([
      { index: 0, rangeStart: '2025-01-29', rangeEnd: '2025-02-02', totalWords: 15 },
      { index: 1, rangeStart: '2025-02-03', rangeEnd: '2025-02-09', totalWords: 63 },
      { index: 2, rangeStart: '2025-02-10', rangeEnd: '2025-02-10', totalWords: 13 },
    ])
    // January gets no marker, since its first day is not among the days. 1 February lies in week 0
    // and runs to the end of the three weeks.
    expect(months).toEqual([{ weekIndex: 0, weekCount: 3, label: '2月' }])
    // Week plus weekday gives 2 for the first day, 7 for the twelfth and 2 for the last, each
    // divided by the largest, 7.
    expect(heatmapWave(cells)).toMatchObject({ 0: 2 / 7, 11: 1, 12: 2 / 7 })
  })

  test('only the latest 365 count; a week without any keeps its place; without days there is nothing', () => {
    const { days } = daysFrom('2024-01-01', Array(400).fill(1))
    const { cells, months } = arrangeHeatmapDays(days)
    // Of 400 days the first 35 fall away, so the year starts on 5 February and the running total
    // counts only the 365 that are kept.
    expect([cells.length, cells[0]?.date, cells.at(-1)?.cumulativeWords]).toEqual([365, '2024-02-05', 365])
    // 1 February 2024 was cut off, so the labels begin with March.
    expect(months.map(({ label }) => label).join()).toBe('3月,4月,5月,6月,7月,8月,9月,10月,11月,12月,1月,2月')
    // Only 1 and 15 January: the week between has no days and falls back to its own Monday and
    // Sunday.
    const apart = arrangeHeatmapDays([...days.slice(0, 1), ...days.slice(14, 15)])
    expect(apart.weeks[1]).toMatchObject({ rangeStart: '2024-01-08', rangeEnd: '2024-01-14', totalWords: 0 })
    expect(arrangeHeatmapDays([])).toEqual({ cells: [], weeks: [], months: [] })
  })

  test.each([
    ['ArrowDown', 3, 4],
    ['ArrowUp', 3, 2],
    ['ArrowRight', 3, 10],
    ['ArrowLeft', 10, 3],
    ['ArrowRight', 14, 14],
    ['ArrowLeft', 6, 6],
    ['ArrowUp', 0, 0],
    ['Home', 9, 0],
    ['End', 9, 19],
    ['a', 9, null],
  ])('%s leads from day %i to %s', (key, from, to) => {
    // Twenty days without a gap, so places and days match. From 14, right would lead to 21, past
    // the last place 19, and from 6, left would lead to -1; both stay where they are.
    const { cells } = arrangeHeatmapDays(daysFrom('2025-01-29', Array(20).fill(0)).days)
    expect(heatmapKeyTarget(cells, from, key)).toBe(to)
  })
})

test.each([
  [0, 100, 0],
  [1, 100, 1],
  [25, 100, 2],
  [50, 100, 3],
  [75, 100, 4],
  [0, 0, 0],
])('%i of %i words is level %i', (value, largest, level) => {
  expect(heatmapLevel(value, largest)).toBe(level)
})

test('every mode measures by its own largest value and says what the colour stands for', () => {
  // Wednesday to Tuesday over the turn of the year, with leave on the first day.
  const { days, now } = daysFrom('2024-12-25', [0, 10, 0, 0, 0, 1000, 230, 0], [0, 1])
  const arranged = arrangeHeatmapDays(days)
  const read = (mode: 'day' | 'week' | 'cumulative') =>
    readHeatmap(arranged, mode, now).map(({ level, label }) => `${level} ${label}`)
  expect(read('day').slice(0, 2)).toEqual([
    '0 2024年12月25日：0 个词 · 请假',
    '1 2024年12月26日：10 个词 · 请假',
  ])
  // The second week holds 1,000 + 230 and is the largest. The first holds 10, under a quarter of
  // that, so level 1.
  expect(read('week')[7]).toBe('4 2024年12月30日—1月1日：1,230 个词')
  expect(read('week')[2]).toBe('1 2024年12月25日—2024年12月29日：10 个词')
  expect(read('cumulative').at(-1)).toBe('4 近 365 天累计至 1月1日：1,240 个词')
  expect(heatmapSummary(arranged.cells)).toBe('过去 8 天，共 3 天有学习记录，单日最多 1,000 个词')
})
