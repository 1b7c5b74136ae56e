import { answerObject, count, id, z } from '@/shared/contracts/content/schema'
import { CalendarDate } from './calendar-date'

/** Leave days of one week, for all books. */
export const LEAVE_DAYS_A_WEEK = 2

/** Taking a leave day sends this as the body, cancelling one as the query. */
export const LeaveRequest = z.object({ date: CalendarDate, request_id: id.optional() })
export type LeaveRequest = z.infer<typeof LeaveRequest>

export const LeaveWeek = answerObject({
  week_start: CalendarDate,
  used: count,
  limit: z.literal(LEAVE_DAYS_A_WEEK),
})
export type LeaveWeek = z.infer<typeof LeaveWeek>

/** `replayed`: the request had been answered before; `current.leave`: the date now is a leave day. */
export const LeaveResult = answerObject({
  success: z.literal(true),
  date: CalendarDate,
  leave_count_this_week: count,
  week: LeaveWeek,
  replayed: z.boolean(),
  current: answerObject({ leave: z.boolean() }),
})
export type LeaveResult = z.infer<typeof LeaveResult>
