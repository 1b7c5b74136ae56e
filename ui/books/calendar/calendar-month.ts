import { CalendarMonth } from '@/shared/contracts/calendar/month'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'

/** One month of the study calendar, "YYYY-MM"; the current one unless said otherwise. */
export async function fetchStudyCalendarMonth(month?: string): Promise<CalendarMonth> {
  const query = month === undefined ? '' : `?${new URLSearchParams({ month })}`
  const answer = await apiRequest(`/api/v1/user/calendar${query}`)
  return CalendarMonth.parse(unwrapEnvelopeData(answer, '获取用户学习日历'))
}
