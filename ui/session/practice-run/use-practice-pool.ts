import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import type { SessionPoolWord } from '@/ui/session/facts/session-word-source'
import type { OpeningSkipped } from '@/ui/session/facts/skipped-list'
import { type FsrsCompletion, fsrsCompletionKind } from '@/ui/session/queues/review-completion'
import { useFreshQueueConfirmation } from '@/ui/session/queues/use-fresh-queue-confirmation'
import { useFsrsReviewQueue } from '@/ui/session/queues/use-fsrs-review-queue'
import { type PracticeCandidates, usePracticeCandidates } from '@/ui/session/queues/use-practice-candidates'
import type { PracticeRun } from './practice-run'

interface PracticePoolOptions {
  readonly run: PracticeRun
  readonly bookId: string
  readonly beyondTarget: boolean
  /** Its words are wanted now. */
  readonly enabled: boolean
}

/** The words that a session can begin with, from wherever its mode takes them. */
export interface PracticePool {
  /** Undefined until they were read anew. */
  readonly words: readonly SessionPoolWord[] | undefined
  readonly skipped: OpeningSkipped
  readonly isLoading: boolean
  readonly error: Error | null
  readonly retry: () => Promise<boolean>
  /** Reads it again, and says whether there is more to do; null when it can't be read. */
  readonly refresh: () => Promise<FsrsCompletion | null>
  /** Smart review only. */
  readonly queue: ReviewQueue | undefined
  /** Figures and settings of rage and speed. */
  readonly candidates: PracticeCandidates
}

export function usePracticePool({ run, bookId, beyondTarget, enabled }: PracticePoolOptions): PracticePool {
  const { mode, side } = run
  const isReview = mode === 'fsrs'
  const candidates = usePracticeCandidates({ bookId, mode, side, enabled })
  const review = useFsrsReviewQueue({ bookId, enabled: enabled && isReview, beyondTarget })
  const applicable = enabled && isReview
  const confirmation = useFreshQueueConfirmation(review, {
    applicable,
    readyToConfirm: applicable && review.dependenciesReady,
  })

  if (isReview) {
    const { queue } = review
    return {
      words: confirmation.status === 'confirmed' ? queue?.words : undefined,
      skipped: { counts: queue?.skipped_counts, loadPage: review.loadSkippedPage },
      isLoading: confirmation.status === 'pending' && !review.error,
      error: review.error,
      retry: confirmation.confirm,
      async refresh() {
        const { isSuccess, data } = await review.refetch()
        return isSuccess ? fsrsCompletionKind(data) : null
      },
      queue,
      candidates,
    }
  }

  const { candidates: page, candidatesConfirmation: status, confirmFreshCandidates } = candidates
  return {
    words: status === 'confirmed' ? page?.words : undefined,
    skipped: { counts: page?.skipped_counts, loadPage: candidates.loadSkippedPage },
    isLoading: status === 'pending' || candidates.hideDoneLoading,
    error: candidates.candidatesConfirmationError,
    retry: confirmFreshCandidates,
    refresh: async () => ((await confirmFreshCandidates()) ? 'round' : null),
    queue: undefined,
    candidates,
  }
}
