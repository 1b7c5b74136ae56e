import { CalendarMonth } from '@/shared/contracts/calendar/month'
import { apiData } from '@/ui/core/api/api-data'

/** One month of the study calendar, "YYYY-MM"; the current one unless said otherwise. */
export function fetchStudyCalendarMonth(month?: string): Promise<CalendarMonth> {
  const query = month === undefined ? '' : `?${new URLSearchParams({ month })}`
  return apiData(CalendarMonth, '获取用户学习日历', `/api/v1/user/calendar${query}`)
}
