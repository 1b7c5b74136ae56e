import { queryOptions, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { ReviewAccess } from '@/shared/contracts/books/book-plan'
import { apiData } from '@/ui/core/api/api-data'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { invalidateProgressViews } from '@/ui/core/cache/invalidation'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { bookPath } from './book-requests'

export function fetchReviewAccess(bookId: string): Promise<ReviewAccess> {
  return apiData(ReviewAccess, '检查复习模式访问权限', `${bookPath(bookId)}/review-access`)
}

export function reviewAccessQueryOptions(bookId: string) {
  const queryKey = appendKey(queryKeys.reviewAccess(), bookId)
  return queryOptions({
    queryKey,
    async queryFn({ client }) {
      const access = await fetchReviewAccess(bookId)
      const before = client.getQueryData<ReviewAccess>(queryKey)
      // Another device changed what is finished: the Days on this one don't show it yet.
      if (before && before.is_unlocked !== access.is_unlocked) void invalidateProgressViews(client)
      return access
    },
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
