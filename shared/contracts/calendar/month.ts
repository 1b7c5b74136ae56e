/*
 * Describes the answer behind a month of the calendar: a list of days, each with a status, a
 * possible leave action and the facts recorded for it, beside the leave weeks and the state of the
 * plan. The schemas nest from facts to day to month, and the types are inferred from them, so a
 * changed field changes both.
 */
import { answerObject, count, figure, ordinal, z } from '@/shared/contracts/content/schema'
import { CalendarDate } from './calendar-date'
import { LEAVE_DAYS_A_WEEK, LeaveWeek } from './leave'
import { PlanHeader } from './plan'

/**
 * A closed list: a day with another status fails the parse of the whole month.
 */
export const CALENDAR_DAY_STATUSES = ['learned', 'leave', 'absent', 'future'] as const

export const CalendarDayFacts = answerObject({
  studied_study_days: z.array(ordinal),
  studied_review_days: z.array(ordinal),
  focus_seconds: count,
  leave: z.boolean(),
  plan_day: ordinal.nullable(),
})
export type CalendarDayFacts = z.infer<typeof CalendarDayFacts>

export const CalendarDay = answerObject({
  date: CalendarDate,
  status: z.enum(CALENDAR_DAY_STATUSES),
  /** What the learner may do with leave on that date. */
  leave_action: z.enum(['request', 'cancel']).nullable(),
  learned_day_numbers: z.array(ordinal),
  time_spent_seconds: count,
  facts: CalendarDayFacts,
})
export type CalendarDay = z.infer<typeof CalendarDay>

/**
 * `leave_limit` must equal LEAVE_DAYS_A_WEEK, now 2, so an answer with 3 is refused, not shown.
 */
export const CalendarMonth = answerObject({
  calendar: z.array(CalendarDay),
  leave_count_this_week: count,
  leave_limit: z.literal(LEAVE_DAYS_A_WEEK),
  today: CalendarDate,
  leave_weeks: z.array(LeaveWeek),
  can_request_leave: z.boolean(),
  plan_header: PlanHeader,
})
export type CalendarMonth = z.infer<typeof CalendarMonth>

/** What was studied on one date. */
export const DaySummary = answerObject({
  date: CalendarDate,
  new_words: count,
  review_words: count,
  practice_words: figure,
  total_words: count.optional(),
  focus_seconds: count,
  plan: answerObject({ day_number: ordinal, words: count }).nullable(),
})
export type DaySummary = z.infer<typeof DaySummary>
