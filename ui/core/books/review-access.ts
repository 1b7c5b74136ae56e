import { queryOptions, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { ReviewAccess } from '@/shared/contracts/books/book-plan'
import { apiData } from '@/ui/core/api/api-data'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { bookPath } from './book-requests'

export function fetchReviewAccess(bookId: string): Promise<ReviewAccess> {
  return apiData(ReviewAccess, '检查复习模式访问权限', `${bookPath(bookId)}/review-access`)
}

export function reviewAccessQueryOptions(bookId: string) {
  return queryOptions({
    queryKey: appendKey(queryKeys.reviewAccess(), bookId),
    queryFn: () => fetchReviewAccess(bookId),
    staleTime: 10_000,
  })
}

/** Reads the access while the learner's pointer or focus is still on the way to where it counts. */
export function useReviewAccessPrefetch(bookId: string | null | undefined, enabled: boolean): () => void {
  const client = useQueryClient()
  return useCallback(() => {
    if (enabled && bookId) void client.prefetchQuery(preloadQueryOptions(reviewAccessQueryOptions(bookId)))
  }, [client, bookId, enabled])
}
