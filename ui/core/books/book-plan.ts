/*
 * Reads the plan of a book for one side and describes that read to the query cache, keyed by book
 * and side.
 */
import { queryOptions, skipToken } from '@tanstack/react-query'
import { BookPlan } from '@/shared/contracts/books/book-plan'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { apiData } from '@/ui/core/api/api-data'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { bookPath } from './book-requests'
import { todayStaleTime } from './books-query'

export function fetchBookPlan(bookId: string, mode: Side = 'study'): Promise<BookPlan> {
  const query = new URLSearchParams({ mode })
  return apiData(BookPlan, '获取词书学习计划', `${bookPath(bookId)}/plan?${query}`)
}

/**
 * A null, undefined or empty id gives `skipToken`, so no request goes out without a book. Fresh
 * means at most five minutes old and read since the current business day began.
 */
export function bookPlanQueryOptions(bookId: string | null | undefined, mode: Side = 'study') {
  return queryOptions({
    queryKey: queryKeys.bookPlanDetail(bookId, mode),
    queryFn: bookId ? () => fetchBookPlan(bookId, mode) : skipToken,
    staleTime: todayStaleTime,
    gcTime: 600_000,
  })
}
