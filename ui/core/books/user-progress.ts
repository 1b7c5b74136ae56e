/*
 * Reads the learner's progress and caches it per book, although the request names no book.
 */
import { queryOptions } from '@tanstack/react-query'
import { UserProgress } from '@/shared/contracts/books/progress'
import { apiData } from '@/ui/core/api/api-data'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { activeBookScopedQuery } from './active-book-scope'
import { todayStaleTime } from './books-query'

export const fetchUserProgress = (): Promise<UserProgress> =>
  apiData(UserProgress, '获取用户进度', '/api/v1/user/progress')

/**
 * The function passed last takes the book's id from the answer: progress asked for 'a' but
 * answered for 'b' is dropped with an `ActiveBookSupersededError` and never cached.
 */
export function userProgressQueryOptions(bookId: string | null | undefined) {
  return queryOptions({
    queryKey: appendKey(queryKeys.dashboardStats(), bookId),
    ...activeBookScopedQuery(bookId, fetchUserProgress, ({ book_progress }) => book_progress.book_id),
    staleTime: todayStaleTime,
    gcTime: 600_000,
  })
}
