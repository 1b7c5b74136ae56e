/*
 * Asks the server for a workload estimate of one book at a given daily limit of new words, and
 * keeps the answer in the query cache under a key made of both.
 */
import { useQuery } from '@tanstack/react-query'
import { WorkloadEstimate } from '@/shared/contracts/learning/review-settings'
import { apiData } from '@/ui/core/api/api-data'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { queryString } from '@/ui/session/endpoints/query-string'

function fetchWorkloadEstimate(bookId: string, newWordsDailyLimit: number) {
  const query = queryString({ book_id: bookId, new_words_daily_limit: newWordsDailyLimit })
  return apiData(
    WorkloadEstimate,
    'workload-estimate',
    `/api/v1/user/learning/fsrs/workload-estimate?${query}`,
  )
}

/** How many words a day each memory strength would bring. */
export function useWorkloadEstimate(bookId: string, newWordsDailyLimit: number, enabled: boolean) {
  return useQuery({
    queryKey: queryKeys.smartReviewWorkloadEstimate(bookId, newWordsDailyLimit),
    // Both arguments also stand in the key above: a value used here but missing there would let
    // one book or limit be answered from the cache entry of another.
    queryFn: () => fetchWorkloadEstimate(bookId, newWordsDailyLimit),
    enabled,
    meta: contentQueryMeta,
  })
}
