import { queryOptions } from '@tanstack/react-query'
import { UserProgress } from '@/shared/contracts/books/progress'
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { apiData } from '@/ui/core/api/api-data'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { activeBookScopedQuery } from './active-book-scope'
import { BOOK_DATA_FRESH_MS } from './books-query'

export const fetchUserProgress = (): Promise<UserProgress> =>
  apiData(UserProgress, '获取用户进度', '/api/v1/user/progress')

/** Yesterday's figures are never fresh, however young they are. */
function progressStaleTime({ state }: { readonly state: { readonly dataUpdatedAt: number } }): number {
  return state.dataUpdatedAt < businessDayStartOf() ? 0 : BOOK_DATA_FRESH_MS
}

export function userProgressQueryOptions(bookId: string | null | undefined) {
  return queryOptions({
    queryKey: appendKey(queryKeys.dashboardStats(), bookId),
    ...activeBookScopedQuery(bookId, fetchUserProgress, ({ book_progress }) => book_progress.book_id),
    staleTime: progressStaleTime,
    gcTime: 600_000,
  })
}
