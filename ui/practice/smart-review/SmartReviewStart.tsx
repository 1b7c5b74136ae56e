/*
 * Draws the start button of smart review with its settings dialog, plus the two dialogs that can
 * hold a start back. Two hooks supply those gates: the book's scope notices hand over
 * `beforeStart`, and the drift host takes over a resume through `continueWith`. A choice made in
 * the button's dialog becomes a record intent and goes out through `onStart`. The same `opening`
 * feeds the availability, the record preview and the drift check, so the three describe one
 * record.
 */
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { BookScopeNoticeDialog } from '@/ui/books/scope/BookScopeNoticeDialog'
import { useBookScopeNotices } from '@/ui/books/scope/use-book-scope-notices'
import { practiceModeCopy } from '@/ui/practice/entry-dialog/practice-mode-copy'
import { ResumeDriftDialog } from '@/ui/session/drift/ResumeDriftDialog'
import { useRecordDriftHost } from '@/ui/session/drift/use-record-drift-host'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import { SessionPreviewCta } from '@/ui/session/preview-shell/SessionPreviewCta'
import type { useFsrsReviewQueue } from '@/ui/session/queues/use-fsrs-review-queue'
import { type RecordIntent, recordOpenIntent } from '@/ui/session/records/record-intent'
import { fsrsPreviewAvailability } from './fsrs-preview-availability'

interface SmartReviewStartProps {
  readonly bookId: string
  readonly review: ReturnType<typeof useFsrsReviewQueue>
  /** What a start would do; null while unknown, and past today's target. */
  readonly opening: SessionRecordPeek | null
  readonly label: string
  /**
   * Also switches the drift check off.
   */
  readonly beyondTarget: boolean
  readonly recordIntent: RecordIntent | undefined
  readonly onStart: (intent: RecordIntent['intent']) => void
  readonly settingsOpen: boolean
  readonly onSettingsOpenChange: (open: boolean) => void
  readonly onShowSkipped: () => void
}

/** Begins smart review or goes on with it, once everything that stands in between is answered. */
export function SmartReviewStart({
  bookId,
  review,
  opening,
  label,
  beyondTarget,
  recordIntent,
  onStart,
  settingsOpen,
  onSettingsOpenChange,
  onShowSkipped,
}: SmartReviewStartProps) {
  // Needed to explain an empty queue: the availability reads these flags when no word is left but
  // some were skipped.
  const skipFlags = useSessionPlan('fsrs').effectiveConfig
  // A start that fails opens the settings dialog again, so the learner isn't left without a place
  // to act.
  const notices = useBookScopeNotices(bookId, { onStartFailed: () => onSettingsOpenChange(true) })
  const drift = useRecordDriftHost({
    mode: 'fsrs',
    bookId,
    side: 'review',
    preview: opening,
    enabled: !beyondTarget,
  })
  // An availability from the book's scope wins over that of the queue, which is computed when the
  // scope has nothing to say.
  return (
    <>
      <SessionPreviewCta
        mode="fsrs"
        ctaLabel={label}
        confirmLabel="开始复习"
        explainer={practiceModeCopy('fsrs', 'review').explainer}
        availability={notices.scopeAvailability ?? fsrsPreviewAvailability(review, skipFlags, opening)}
        skippedReveal={{ count: review.queue?.skipped_total ?? 0, onReveal: onShowSkipped }}
        onStart={(choice) => onStart(recordOpenIntent(choice))}
        settingsOpen={settingsOpen}
        onSettingsOpenChange={onSettingsOpenChange}
        recordPreview={opening}
        recordIntent={recordIntent}
        beforeScopeStart={notices.beforeStart}
        onResumeIntercept={({ proceed, backToStart }) => drift.continueWith(proceed, backToStart)}
      />
      <BookScopeNoticeDialog notice={notices.pendingNotice} onAcknowledge={notices.acknowledge} />
      <ResumeDriftDialog {...drift.dialog} />
    </>
  )
}
