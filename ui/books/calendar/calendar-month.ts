import { queryOptions, skipToken, useQuery } from '@tanstack/react-query'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { CalendarMonth } from '@/shared/contracts/calendar/month'
import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import { apiData } from '@/ui/core/api/api-data'
import { BOOK_DATA_FRESH_MS } from '@/ui/core/books/books-query'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { useBusinessToday } from './use-business-today'

/** The server goes on placing the Days of a plan that a quick learner has finished before its time. */
function withoutFinishedPlan(month: CalendarMonth): CalendarMonth {
  if (month.plan_header.kind !== 'study_finished') return month
  const calendar = month.calendar.map((day) => ({ ...day, facts: { ...day.facts, plan_day: null } }))
  return { ...month, calendar }
}

/** One month of the study calendar, "YYYY-MM"; the current one unless said otherwise. */
export async function fetchStudyCalendarMonth(month?: string): Promise<CalendarMonth> {
  const query = month === undefined ? '' : `?${new URLSearchParams({ month })}`
  return withoutFinishedPlan(
    await apiData(CalendarMonth, '获取用户学习日历', `/api/v1/user/calendar${query}`),
  )
}

/**
 * The server answers for the active book; `bookId` only keeps its months apart from those of other books. Undefined
 * until it is known which book is active: nothing is read before.
 */
export function calendarMonthQueryOptions(
  month: string,
  bookId: string | null | undefined,
  today = businessDateOf(),
) {
  return queryOptions({
    queryKey: appendKey(queryKeys.calendar(), bookId, month, today),
    queryFn: bookId === undefined ? skipToken : () => fetchStudyCalendarMonth(month),
    staleTime: BOOK_DATA_FRESH_MS,
    meta: contentQueryMeta,
  })
}

export type CalendarPhase = 'loading' | 'error' | 'ready'

export interface CalendarMonthState {
  readonly phase: CalendarPhase
  /** The month that was asked for, once it is there. */
  readonly calendar: CalendarMonth | null
  /** Also that of the month before, while another one of the same book is read. */
  readonly planHeader: PlanHeader | undefined
  readonly error: unknown
  readonly refetch: () => Promise<{ readonly isError: boolean }>
}

export function useCalendarMonth(month: string, bookId: string | null | undefined): CalendarMonthState {
  const { data, error, isError, isPlaceholderData, refetch } = useQuery({
    ...calendarMonthQueryOptions(month, bookId, useBusinessToday()),
    refetchOnMount: 'always',
    placeholderData: (previous, query) =>
      query?.queryKey[queryKeys.calendar().length] === bookId ? previous : undefined,
  })
  const calendar = isPlaceholderData ? null : (data ?? null)
  let phase: CalendarPhase = 'loading'
  if (calendar) phase = 'ready'
  else if (isError) phase = 'error'
  return { phase, calendar, planHeader: data?.plan_header, error, refetch }
}
