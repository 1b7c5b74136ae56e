/*
 * Gives a session its words in one shape, whether they come from the smart review queue or from
 * the candidates of rage and speed. The hooks for both run on every drawing, as React demands, and
 * flags decide which of them may read; after that the mode picks the branch that is returned.
 * Either way words stay undefined until a fresh read is confirmed, so a session doesn't begin with
 * cached ones. refresh is the question asked between sessions: is there more to do?
 */
import { useQueryClient } from '@tanstack/react-query'
import type { RageConfig, ReviewQueue } from '@/shared/contracts/learning/practice'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { type FsrsCompletion, fsrsCompletionKind } from '@/ui/session/queues/review-completion'
import { useFreshQueueConfirmation } from '@/ui/session/queues/use-fresh-queue-confirmation'
import { useFsrsReviewQueue } from '@/ui/session/queues/use-fsrs-review-queue'
import { usePracticeCandidates } from '@/ui/session/queues/use-practice-candidates'
import { useRageConfig } from '@/ui/session/queues/use-rage-config'
import type { SessionPoolWord, SessionWordSource } from '@/ui/session/skipped/session-word-source'
import type { OpeningSkipped } from '@/ui/session/skipped/skipped-list'
import type { PracticeRun } from './practice-run'

interface PracticePoolOptions {
  readonly run: PracticeRun
  readonly bookId: string
  readonly beyondTarget: boolean
  readonly isOnline: boolean
  readonly source: SessionWordSource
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
  /** Rage only. */
  readonly rageConfig: RageConfig | undefined
  readonly hideDone: boolean
}

export function usePracticePool(options: PracticePoolOptions): PracticePool {
  const { run, bookId, beyondTarget, isOnline, source } = options
  const { mode, side } = run
  const client = useQueryClient()
  const isReview = mode === 'fsrs'
  // Words are read only for a session that has no record to follow. The rage settings and the
  // review queue go by the wider isUnderWay instead.
  const isWanted = isOnline && source.kind === 'fresh'
  // Called for smart review too, since hideDone is taken from it in both branches.
  const candidates = usePracticeCandidates({ bookId, mode, side, enabled: isWanted })
  const { hideDone } = candidates
  // A session that goes on with its record has to know, too, what is left of today.
  const isUnderWay = isOnline && source.kind !== 'deciding'
  const { config: rageConfig } = useRageConfig({ bookId, side, enabled: isUnderWay && mode === 'rage' })
  const review = useFsrsReviewQueue({ bookId, enabled: isUnderWay && isReview, beyondTarget })
  // Confirmation concerns smart review only, and only where fresh words are wanted.
  const applicable = isWanted && isReview
  const confirmation = useFreshQueueConfirmation(review, {
    applicable,
    readyToConfirm: applicable && review.dependenciesReady,
  })

  // This must stay below all the hooks: an early return above one would change their order between
  // drawings.
  if (isReview) {
    const { queue } = review
    // The queue may hold data before it is confirmed; it is passed on below for its figures, while
    // words waits. An error ends the loading even if the confirmation is still pending, or the
    // learner would see no failure.
    return {
      words: confirmation.status === 'confirmed' ? queue?.words : undefined,
      skipped: { counts: queue?.skipped_counts, loadPage: review.loadSkippedPage },
      isLoading: confirmation.status === 'pending' && !review.error,
      error: review.error,
      retry: confirmation.confirm,
      // Judges by the result it has just awaited, because queue still belongs to the last drawing.
      // A failed read gives null even if older data is at hand.
      async refresh() {
        const { isSuccess, data } = await review.refetch()
        return isSuccess ? fsrsCompletionKind(data) : null
      },
      queue,
      rageConfig,
      hideDone,
    }
  }

  const { candidates: page, candidatesConfirmation: status, confirmFreshCandidates } = candidates
  return {
    words: status === 'confirmed' ? page?.words : undefined,
    skipped: { counts: page?.skipped_counts, loadPage: candidates.loadSkippedPage },
    isLoading: status === 'pending' || candidates.hideDoneLoading,
    error: candidates.candidatesConfirmationError,
    retry: confirmFreshCandidates,
    // Can only say "round" or null: these modes have no completion of their own, and an empty list
    // shows only once the next session reads its words.
    async refresh() {
      // Today's target bounds them, and the last session has come closer to it.
      const queryKey = queryKeys.rageConfig(bookId, side)
      // Has to finish before the candidates are read. Without throwOnError the library would
      // swallow a failed refetch and the candidates would be confirmed against the old target; as
      // it is, refresh rejects, and usePracticeEnd turns that into null.
      if (mode === 'rage') await client.refetchQueries({ queryKey, type: 'active' }, { throwOnError: true })
      return (await confirmFreshCandidates()) ? 'round' : null
    },
    queue: undefined,
    rageConfig,
    hideDone,
  }
}
