import { queryOptions, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { bookPath } from './book-requests'

/** Whether the review side of a book may be entered, and what is missing. */
export const ReviewAccess = z.object({
  is_unlocked: z.boolean(),
  uncompleted_study_days: z.array(z.number()),
  /** `study_day_reverted`: it had been open, until a study Day became unfinished again. */
  lock_reason: z.string().nullish(),
  study_stage_status: z.string(),
  current_study_day: z.number().nullish(),
})
export type ReviewAccess = Readonly<z.infer<typeof ReviewAccess>>

export async function fetchReviewAccess(bookId: string): Promise<ReviewAccess> {
  const answer = await apiRequest(`${bookPath(bookId)}/review-access`)
  return ReviewAccess.parse(unwrapEnvelopeData(answer, '检查复习模式访问权限'))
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
