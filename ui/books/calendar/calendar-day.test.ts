/*
 * Checks the plain functions behind the day pane without drawing anything: which view a date gets,
 * how its amounts are read aloud, and which error is told. The tables state only the facts that
 * differ from a usual case, which each test fills in.
 */
import { describe, expect, test } from 'vitest'
import { DaySummary } from '@/shared/contracts/calendar/month'
import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { calendarDayView, type DayViewFacts } from './calendar-day-view'
import { calendarErrorCopy, calendarErrorDetail } from './calendar-error'
import { formatDayAmounts } from './day-amounts'

/**
 * The dates cross the end of a month, and 2026-02-28 is the day right before 2026-03-01.
 * `inThreeDays` gives the `daysAway` of 3.
 */
const [yesterday, today, inThreeDays] = ['2026-02-28', '2026-03-01', '2026-03-04']

/**
 * Parsing fills in what the schema has defaults for, so `practice_words` can be left out and still
 * count as 0. The date stays `today` even in rows about other dates, as the view goes by the date
 * in its facts.
 */
const summaryOf = (fields: Partial<DaySummary>) =>
  DaySummary.parse({ date: today, new_words: 0, review_words: 0, focus_seconds: 0, plan: null, ...fields })
const nothing = summaryOf({})
/**
 * The total of 13 is below 12 + 3 = 15, so a view that summed the amounts would fail; 119 seconds
 * are to show as 2 minutes.
 */
const words = summaryOf({ new_words: 12, practice_words: 3, total_words: 13, focus_seconds: 119 })
const planned = summaryOf({ plan: { day_number: 9, words: 20 } })

const amounts = { new: 12, review: 0, practice: 3 }
const studied = { kind: 'amount', amounts, total: 13, minutes: 2, reviewStage: false }
const empty = (reason: string, isToday = false) => ({ kind: 'empty', reason, today: isToday })

describe('a date of the study calendar', () => {
  test.each<[string, Partial<DayViewFacts>, object]>([
    ['tells what was studied on a leave day', { date: yesterday, leave: true, summary: words }, studied],
    ['is a leave day when nothing was', { date: yesterday, leave: true, summary: nothing }, empty('leave')],
    [
      'adds the words up when the server does not',
      { summary: summaryOf({ new_words: 2, review_words: 5 }) },
      { total: 7, amounts: { new: 2, review: 5, practice: 0 } },
    ],
    ['counts time without words', { summary: summaryOf({ focus_seconds: 90 }) }, { total: 0, minutes: 2 }],
    ['names the review stage today', { planKind: 'study_finished', summary: words }, { reviewStage: true }],
    [
      'names it today alone',
      { date: yesterday, planKind: 'study_finished', summary: words },
      { reviewStage: false },
    ],
    ['waits for its summary', {}, { kind: 'pending' }],
    ['was left out', { date: yesterday, summary: nothing }, empty('no_study')],
    ['can still be used', { planKind: 'study_finished', summary: nothing }, empty('no_study', true)],
    ['has no plan yet', { planKind: 'not_started', summary: nothing }, empty('not_started', true)],
    ['will be a leave day', { date: inThreeDays, leave: true, summary: planned }, empty('leave')],
    [
      'waits for the plan to start',
      { date: inThreeDays, planKind: 'not_started', summary: planned },
      empty('not_started'),
    ],
    ['waits for its plan', { date: inThreeDays }, { kind: 'pending' }],
    [
      'has a Day planned',
      { date: inThreeDays, summary: planned },
      { kind: 'plan', words: 20, dayNumber: 9, daysAway: 3 },
    ],
    ['comes after the plan', { date: inThreeDays, summary: nothing }, empty('off_plan')],
  ])('%s', (_, facts, view) => {
    // With no summary here, the row with no facts of its own ends as pending.
    const usual = { date: today, today, planKind: 'in_progress', leave: false, summary: undefined } as const
    // Only the fields a row names are compared, so `{ reviewStage: true }` says nothing of the
    // amounts.
    expect(calendarDayView({ ...usual, ...facts })).toMatchObject(view)
  })

  test('is read aloud without what was not studied', () => {
    // The review amount is 0 and drops out, along with its comma.
    expect(formatDayAmounts(amounts)).toBe('学习 12 词，练习 3 词')
  })
})

// The month wins when both fail. A failed day is passed over while there is something to show, but
// a retry of the day keeps its error even then.
test.each([
  [{ monthFailed: true, dayFailed: true }, 'month'],
  [{ dayFailed: true }, 'day'],
  [{ dayFailed: true, dayShowing: true }, undefined],
  [{ retrying: 'month', dayFailed: true }, 'month'],
  [{ retrying: 'day', dayShowing: true }, 'day'],
  [{}, undefined],
] as const)('with %j the error of the calendar is that of: %s', (facts, scope) => {
  const fine = { monthFailed: false, dayFailed: false, dayShowing: false, retrying: null }
  // No error is null, which `?.scope` turns into the `undefined` of the table.
  expect(calendarErrorCopy({ ...fine, ...facts })?.scope).toBe(scope)
})

// Nothing is added for an unknown error code, nor for a failure whose message is empty.
test('an error explains itself only when it can', () => {
  expect(calendarErrorDetail(createClientFailure('unreachable'))).toBe('无法连接服务器')
  expect(calendarErrorDetail(new RangeError('x'))).toBeUndefined()
  expect(calendarErrorDetail(new APIError('', 'UNKNOWN_ERROR', 500))).toBeUndefined()
})
