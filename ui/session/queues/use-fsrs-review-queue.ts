import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import type { CacheKey } from '@/ui/core/cache/query-keys'
import type { LoadSkippedPage } from '@/ui/session/facts/skipped-list'

interface ReviewQueueOptions {
  readonly bookId: string
  readonly enabled: boolean
  /** The learner goes on past today's soft target. */
  readonly beyondTarget?: boolean
}

export interface FsrsReviewQueue {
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

export function useFsrsReviewQueue(_options: ReviewQueueOptions): FsrsReviewQueue {
  throw new Error('NOT BUILT')
}
