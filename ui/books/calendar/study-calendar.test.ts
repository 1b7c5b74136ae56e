/*
 * Checks the calendar's pure functions without drawing anything: the label and mark of a date, the
 * leave action, the turning of months and the plan row. The dates are fixed, apart from those of
 * the plan row, which take their year from the clock.
 */
import { describe, expect, test } from 'vitest'
import type { CalendarDay, CalendarMonth } from '@/shared/contracts/calendar/month'
import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import { calendarDayAriaLabel, calendarDayMark } from './day-cell'
import { leaveActionFor } from './leave-action'
import { dateOpenedWith, dateReachedBy, monthBeside } from './month-turning'
import { planRowSegments, trustedPlanHeader } from './plan-row'

/**
 * A day on which nothing happened and nothing is planned; cases lay their own facts over it.
 */
const unstudied = {
  studied_study_days: [],
  studied_review_days: [],
  focus_seconds: 0,
  leave: false,
  plan_day: null,
}

/**
 * Facts are merged apart from the other fields, so a case can name a single fact and keep the rest
 * of the defaults.
 */
const dayOf = ({
  facts,
  ...fields
}: Partial<Omit<CalendarDay, 'facts'>> & { facts?: object }): CalendarDay => ({
  date: '2026-03-05',
  status: 'future',
  leave_action: null,
  learned_day_numbers: [],
  time_spent_seconds: 0,
  facts: { ...unstudied, ...facts },
  ...fields,
})

describe('a date of the month grid', () => {
  // The planned day is read last, and only if it is neither on leave nor already studied. With
  // plan day 4, studying 3 and 4 gives 'Day 3、4' once, while studying 3 alone leaves 'Day 4' at
  // the end.
  test.each([
    [{}, '2026-03-05'],
    [{ plan_day: 4 }, '2026-03-05 Day 4'],
    [{ plan_day: 4, leave: true }, '2026-03-05 请假'],
    [{ plan_day: 4, studied_study_days: [3, 4] }, '2026-03-05 Day 3、4'],
    [
      { plan_day: 4, studied_study_days: [3], studied_review_days: [1, 2] },
      '2026-03-05 Day 3 复习 Day 1、2 Day 4',
    ],
  ])('with %j reads "%s"', (facts, label) => {
    expect(calendarDayAriaLabel('2026-03-05', { ...unstudied, ...facts }, false)).toBe(label)
  })

  test('tells of today, also while nothing else is known of it', () => {
    expect(calendarDayAriaLabel('2026-03-05', undefined, true)).toBe('2026-03-05 今天')
  })

  test('shows its leave rather than what was learned on it', () => {
    expect(calendarDayMark(dayOf({ status: 'learned', facts: { leave: true } }))).toBe('leave')
    expect(calendarDayMark(dayOf({ status: 'learned' }))).toBe('learned')
    expect(calendarDayMark(dayOf({ status: 'absent' }))).toBeNull()
  })
})

describe('leave', () => {
  // The last week has more used than its limit, to show that the remaining count stops at 0.
  const month: Pick<CalendarMonth, 'leave_weeks'> = {
    leave_weeks: [
      { week_start: '2026-02-23', used: 1, limit: 2 },
      { week_start: '2026-03-02', used: 2, limit: 2 },
      { week_start: '2026-03-09', used: 3, limit: 2 },
    ],
  }

  // The week is found by its Monday. 1 March is a Sunday and belongs to 23 February, so 2 − 1 = 1
  // is left; 9 March gives 2 − 3, raised to 0. No week is listed for 16 March, hence null rather
  // than 0.
  test.each([
    ['2026-03-01', 'request', { kind: 'apply', remaining: 1 }],
    ['2026-03-08', 'request', { kind: 'apply', remaining: 0 }],
    ['2026-03-02', 'cancel', { kind: 'cancel', remaining: 0 }],
    ['2026-03-09', 'request', { kind: 'apply', remaining: 0 }],
    ['2026-03-16', 'request', { kind: 'apply', remaining: null }],
    ['2026-03-01', null, null],
  ] as const)('of %s, where the server allows "%s", is %j', (date, leave_action, action) => {
    expect(leaveActionFor(date, dayOf({ leave_action }), month)).toEqual(action)
  })
})

describe('turning the month', () => {
  test('opens today in its own month, the first day in any other', () => {
    expect(monthBeside('2026-12', 1)).toBe('2027-01')
    expect(monthBeside('2026-01', -1)).toBe('2025-12')
    expect(dateOpenedWith('2026-04', '2026-03-05')).toBe('2026-04-01')
    expect(dateOpenedWith('2026-03', '2026-03-05')).toBe('2026-03-05')
  })

  // 31 March shows the clamping to shorter months: PageUp ends on 28 February, Shift with
  // ArrowRight on 30 April. ArrowDown counts 7 days instead and reaches 7 April.
  test.each([
    ['ArrowLeft', false, '2026-03-30'],
    ['ArrowDown', false, '2026-04-07'],
    ['PageUp', false, '2026-02-28'],
    ['ArrowRight', true, '2026-04-30'],
    ['ArrowUp', true, '2025-03-31'],
    ['PageDown', true, '2027-03-31'],
    ['Home', false, null],
    ['Enter', false, null],
  ])('%s, with Shift: %s, leads from 31 March to %s', (key, shiftKey, reached) => {
    expect(dateReachedBy({ key, shiftKey }, '2026-03-31')).toBe(reached)
  })
})

test('the plan row follows the server only where the page knows a book', () => {
  // Two years ahead of the clock, so the finish date lies outside the current year whenever the
  // test runs.
  const year = new Date().getFullYear() + 2
  const underWay: PlanHeader = {
    kind: 'in_progress',
    finish_date: `${year}-03-05`,
    box_day: 2,
    first_unfinished: 2,
    total_days: 6,
    can_align: false,
  }
  const rowOf = (
    header: PlanHeader | undefined,
    bookId: string | null | undefined,
    today = `${year}-03-05`,
  ) =>
    planRowSegments(trustedPlanHeader(header, bookId), today)
      .map(({ text }) => text)
      .join('')
  // `today` defaults to the finish date itself, which still counts as expected; '原定' begins the
  // day after.
  expect(rowOf(underWay, 'b')).toMatch(/^预计 \d{4}年3月5日学完$/)
  expect(rowOf(underWay, 'b', `${year}-03-06`)).toMatch(/^原定 \d{4}年3月5日学完$/)
  expect(rowOf({ kind: 'study_finished' }, 'b')).toBe('学习阶段已完成')
  // The page's null wins over a plan under way. The server's own 'no_book' shows nothing beside a
  // known book, and neither does a plan while the page doesn't know yet.
  expect(rowOf(underWay, null)).toBe('先选择词书')
  expect(rowOf({ kind: 'no_book' }, 'b')).toBe('')
  expect(rowOf(underWay, undefined)).toBe('')
})
