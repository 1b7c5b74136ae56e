import { mondayOf } from '@/shared/contracts/calendar/business-date'
import type { CalendarDay, CalendarMonth } from '@/shared/contracts/calendar/month'

export interface LeaveAction {
  readonly kind: 'apply' | 'cancel'
  /** Leave days left in the week of the date; null when the server doesn't say. */
  readonly remaining: number | null
}

/** What the learner may do about leave on a date. The server alone decides that; the count only informs. */
export function leaveActionFor(
  date: string,
  day: CalendarDay | undefined,
  month: Pick<CalendarMonth, 'leave_weeks'> | null | undefined,
): LeaveAction | null {
  if (!day?.leave_action || !month) return null
  const monday = mondayOf(date)
  const week = month.leave_weeks.find(({ week_start }) => week_start === monday)
  return {
    kind: day.leave_action === 'cancel' ? 'cancel' : 'apply',
    remaining: week ? Math.max(0, week.limit - week.used) : null,
  }
}
