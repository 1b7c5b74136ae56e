/*
 * Collects the figures for the screen before a practice, either rage amounts or the daily review
 * limit, depending on the mode. Both hooks are called each time, as React requires, and `enabled`
 * holds back the one that doesn't apply.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useFsrsReviewQueue } from './use-fsrs-review-queue'
import { useRageConfig } from './use-rage-config'

interface ModeFiguresOptions {
  readonly bookId: string
  readonly mode: PracticeMode
  readonly side: Side
}

/** What a learner is told of a practice before it starts. */
export function usePracticeModeFigures({ bookId, mode, side }: ModeFiguresOptions) {
  const isRage = mode === 'rage'
  const { config, isFetching, isSaving, error, setDailyTarget } = useRageConfig({
    bookId,
    side,
    enabled: isRage,
  })
  const { queue } = useFsrsReviewQueue({ bookId, enabled: mode === 'fsrs' })
  // Amounts are null until the config is there, while a real 0 stays 0. Speed gets null for both
  // parts. A target being saved counts as fetching too.
  return {
    rage: isRage
      ? {
          baseline: config?.baseline ?? null,
          dailyTarget: config?.daily_target ?? null,
          remainingCandidates: config?.remaining_candidates ?? null,
          remainingDays: config?.remaining_days ?? null,
          doneToday: config?.done_today ?? null,
          remainingToday: config?.remaining_today ?? null,
          isFetching: isFetching || isSaving,
          error,
          setDailyTarget,
        }
      : null,
    fsrsDailyLimit: mode === 'fsrs' ? (queue?.daily_limit ?? null) : null,
  }
}
