/*
 * Reads the review queue of one book, holding the request back until the daily limits are ready.
 * The exclusions, limits and flags go to both the cache key and the request, so a change in one of
 * them asks for the queue anew. Waiting for the limits and failing to get them are folded into the
 * query's own states, so a caller watches a single set. Skipped words take a separate path that
 * doesn't touch the cached queue.
 */
import { useQuery } from '@tanstack/react-query'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { NEW_WORDS_DAILY_LIMIT_RANGE } from '@/shared/contracts/learning/limits'
import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { type CacheKey, queryKeys } from '@/ui/core/cache/query-keys'
import { fetchFsrsReviewQueue } from '@/ui/session/endpoints/practice'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useFsrsDailyLimits } from '@/ui/session/review-settings/daily-limits'
import { useSkipOtherModesToday } from '@/ui/session/review-settings/local-flags'
import type { LoadSkippedPage } from '@/ui/session/skipped/skipped-list'

interface ReviewQueueOptions {
  readonly bookId: string
  readonly enabled: boolean
  /** The learner goes on past today's soft target. */
  readonly beyondTarget?: boolean
}

interface FsrsReviewQueue {
  readonly queue: ReviewQueue | undefined
  readonly isLoading: boolean
  readonly isFetching: boolean
  readonly isError: boolean
  readonly error: Error | null
  readonly refetch: (options?: {
    readonly cancelRefetch?: boolean
  }) => Promise<{ readonly isSuccess: boolean; readonly data?: ReviewQueue | undefined }>
  readonly queryKey: CacheKey
  /** The daily limits are known, without which the queue can't be asked for. */
  readonly dependenciesReady: boolean
  readonly loadSkippedPage: LoadSkippedPage
}

export function useFsrsReviewQueue({
  bookId,
  enabled,
  beyondTarget = false,
}: ReviewQueueOptions): FsrsReviewQueue {
  // `exclude_known` is taken out here, so neither the key nor the two requests below carry it.
  const { exclude_known: _, ...exclusions } = exclusionFields(useSessionExclusionSettings('fsrs'))
  const limits = useFsrsDailyLimits(enabled, bookId)
  const { dailyReviewLimit, newWordsDailyLimit } = limits
  const skipOtherModesToday = useSkipOtherModesToday().value === true
  const dependenciesReady = limits.status === 'ready'
  // A disabled query without data reports neither loading nor fetching. Without this flag, the
  // wait for the limits would look like a finished read with no queue.
  const awaitsLimits = enabled && limits.status === 'pending'

  // Shared by the queue and the skipped pages, so both are drawn with the same book, flag and
  // exclusions.
  const asked = { book_id: bookId, skip_other_modes_today: skipOtherModesToday, ...exclusions }
  const queryKey = queryKeys.fsrsReviewQueue(bookId, exclusions, {
    dailyReviewLimit,
    newWordsDailyLimit,
    beyondTarget,
    skipOtherModesToday,
  })
  const query = useQuery({
    queryKey,
    queryFn: ({ signal }) =>
      fetchFsrsReviewQueue(
        {
          ...asked,
          limit: dailyReviewLimit,
          new_words_daily_limit: newWordsDailyLimit,
          beyond_target: beyondTarget,
        },
        { signal },
      ),
    enabled: enabled && dependenciesReady,
    staleTime: 60_000,
    meta: contentQueryMeta,
  })
  // When the limits fail, the query is not enabled and has no failure of its own to show, so
  // theirs stands in.
  const error = query.error ?? limits.error

  return {
    queue: query.data,
    isLoading: awaitsLimits || query.isLoading,
    isFetching: awaitsLimits || query.isFetching,
    isError: error !== null,
    error,
    // A query's `refetch` runs even while it is disabled, so the limits are checked first. After
    // failed limits it is they that are retried, and the caller hears of no success; the queue is
    // read by itself once they are ready.
    async refetch(options) {
      if (dependenciesReady) return query.refetch(options)
      if (limits.status === 'error') limits.retry()
      return { isSuccess: false }
    },
    queryKey,
    dependenciesReady,
    loadSkippedPage: (skipped_reason, skipped_offset) =>
      // Only its skipped words are wanted.
      fetchFsrsReviewQueue({
        ...asked,
        limit: 1,
        new_words_daily_limit: NEW_WORDS_DAILY_LIMIT_RANGE.min,
        skipped_reason,
        skipped_offset,
      }),
  }
}
