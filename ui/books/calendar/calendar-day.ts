import { queryOptions, skipToken, useQuery } from '@tanstack/react-query'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { DaySummary } from '@/shared/contracts/calendar/month'
import { apiData } from '@/ui/core/api/api-data'
import { BOOK_DATA_FRESH_MS, useActiveBook } from '@/ui/core/books/books-query'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { useBusinessToday } from './use-business-today'

export function fetchCalendarDay(date: string): Promise<DaySummary> {
  const query = new URLSearchParams({ date })
  return apiData(DaySummary, '获取当天学习小结', `/api/v1/user/calendar/day?${query}`)
}

/** A date still to come shows the plan of the active book: `bookId` keeps it apart from those of other books. */
export function calendarDayQueryOptions(
  date: string | null,
  bookId: string | null,
  today = businessDateOf(),
) {
  return queryOptions({
    queryKey: appendKey(queryKeys.calendar(), 'day', date, today, bookId),
    queryFn: date === null ? skipToken : () => fetchCalendarDay(date),
    staleTime: BOOK_DATA_FRESH_MS,
    meta: contentQueryMeta,
  })
}

/** What was studied, or is planned, on one date. */
export function useCalendarDaySummary(date: string | null) {
  const { data: activeBook, isPending: isFindingBook } = useActiveBook()
  const { data, isError, error, refetch } = useQuery(
    calendarDayQueryOptions(isFindingBook ? null : date, activeBook?.id ?? null, useBusinessToday()),
  )
  return { summary: data, isError, error, refetch }
}
