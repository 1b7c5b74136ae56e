/*
 * Gathers the learner's settings into the body that a practice record is opened with. The hooks
 * run for every mode, as hooks must, and the branch on `mode` picks whose loading state counts:
 * the daily limits for `fsrs`, the hide-done preference otherwise. `useSessionRecordSource` uses
 * the result both to peek for a record and to open one.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useHideDonePreference } from '@/ui/session/queues/hide-done'
import { useFsrsDailyLimits } from '@/ui/session/review-settings/daily-limits'
import { useSkipOtherModesToday } from '@/ui/session/review-settings/local-flags'
import { useRecordSettings } from './use-record-settings'

interface PracticeRecordOptions {
  readonly mode: PracticeMode
  readonly bookId: string
  readonly side: Side
  readonly intent?: 'continue' | 'restart'
  readonly startWordId?: string | undefined
}

/** What the record of a practice session is opened with; null as long as the learner's settings load. */
export function usePracticeSessionRecordRequest({
  mode,
  bookId,
  side,
  intent = 'continue',
  startWordId,
}: PracticeRecordOptions): SessionRecordStartBody | null {
  const hiding = useHideDonePreference(mode)
  const limits = useFsrsDailyLimits(mode === 'fsrs', bookId)
  const skipOtherModesToday = useSkipOtherModesToday().value
  const planned = useRecordSettings(mode, { hideDone: hiding.hideDone })
  // Without a chosen word the key is left out, not set to undefined.
  const settings = { ...planned, ...(startWordId !== undefined && { start_word_id: startWordId }) }

  if (mode !== 'fsrs') {
    if (hiding.isLoading) return null
    return { source: { mode, book_id: bookId, day_number: null }, side, settings, intent }
  }
  // Limits that failed to load end here too; `useResumePeek` tells that case apart and reports the
  // peek as failed.
  if (limits.status !== 'ready') return null
  return {
    source: { mode, book_id: bookId },
    side: 'review',
    settings,
    fsrs_targets: {
      daily_review_limit: limits.dailyReviewLimit,
      new_words_daily_limit: limits.newWordsDailyLimit,
      ...(skipOtherModesToday !== null && { skip_other_modes_today: skipOtherModesToday }),
    },
    intent,
  }
}
