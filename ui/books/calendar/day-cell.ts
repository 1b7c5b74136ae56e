import type { CalendarDay, CalendarDayFacts } from '@/shared/contracts/calendar/month'

/** What stands under the number of a date. A leave day on which the learner studied all the same shows the leave. */
export function calendarDayMark(
  day: Pick<CalendarDay, 'status' | 'facts'> | undefined,
): 'leave' | 'learned' | null {
  if (day?.facts.leave) return 'leave'
  return day?.status === 'learned' ? 'learned' : null
}

/** A date of the month grid as it is read out, with all that its marks and the plan say of it. */
export function calendarDayAriaLabel(
  date: string,
  facts: CalendarDayFacts | undefined,
  isToday: boolean,
): string {
  return [date, isToday && '今天', ...(facts ? factTexts(facts) : [])].filter(Boolean).join(' ')
}

function factTexts({ leave, studied_study_days, studied_review_days, plan_day }: CalendarDayFacts) {
  const isPlanned = plan_day !== null && !leave && !studied_study_days.includes(plan_day)
  return [
    leave && '请假',
    studied_study_days.length > 0 && `Day ${studied_study_days.join('、')}`,
    studied_review_days.length > 0 && `复习 Day ${studied_review_days.join('、')}`,
    isPlanned && `Day ${plan_day}`,
  ]
}
