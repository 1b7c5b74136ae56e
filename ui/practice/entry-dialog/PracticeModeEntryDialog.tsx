/*
 * Puts the book scope notices between the start dialog and the actual start. Confirming closes the
 * dialog and asks beforeStart, which either lets the start through or holds it back behind a
 * notice; onStart is called from its callback alone. If a start fails, the dialog is opened again.
 */
import { useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { BookScopeNoticeDialog } from '@/ui/books/scope/BookScopeNoticeDialog'
import { useBookScopeNotices } from '@/ui/books/scope/use-book-scope-notices'
import { resumedSession } from '@/ui/session/preview-shell/start-flow'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { PracticeStartDialog } from './PracticeStartDialog'
import type { PagedPractice } from './paged-practice'

interface PracticeModeEntryDialogProps {
  /** Null while it is closed. */
  readonly mode: PagedPractice | null
  readonly bookId: string
  readonly side: Side
  readonly onOpenChange: (open: boolean) => void
  readonly onStart: (mode: PagedPractice, intent: RecordIntent['intent']) => void
  readonly recordIntent?: RecordIntent | undefined
  readonly startWordId?: string | undefined
  /**
   * True once a notice holds a start back, false when that start goes through or fails.
   */
  readonly onScopeNoticePendingChange?: ((pending: boolean) => void) | undefined
}

/** Starts rage or speed practice, once everything that stands in between is answered. */
export function PracticeModeEntryDialog({
  mode,
  bookId,
  onOpenChange,
  onStart,
  onScopeNoticePendingChange,
  ...practice
}: PracticeModeEntryDialogProps) {
  const notices = useBookScopeNotices(bookId, {
    onStartFailed() {
      onScopeNoticePendingChange?.(false)
      onOpenChange(true)
    },
  })
  // It stays while it fades out, and while a question is open that leads back to it.
  const [shownMode, setShownMode] = useState(mode)
  // Keeps the last mode that was not null, so the dialog still has its content when the mode turns
  // null.
  if (mode && mode !== shownMode) setShownMode(mode)

  function start(started: PagedPractice, intent: RecordIntent['intent'], preview: SessionRecordPeek | null) {
    onOpenChange(false)
    // Decides whether this start continues the session in the preview or begins a new one;
    // beforeStart is told which, with an empty session key for a new one.
    const resumed = resumedSession(intent === 'restart', undefined, preview)
    const isHeldBack = notices.beforeStart(
      resumed ? 'resume' : 'new',
      resumed?.startedAt,
      resumed?.sessionKey ?? '',
      () => {
        onScopeNoticePendingChange?.(false)
        onStart(started, intent)
      },
    )
    if (isHeldBack) onScopeNoticePendingChange?.(true)
  }

  // Nothing is mounted before the first mode arrives. After that, open follows the mode while the
  // content follows shownMode.
  return (
    <>
      {shownMode && (
        <PracticeStartDialog
          {...practice}
          open={mode !== null}
          mode={shownMode}
          bookId={bookId}
          scopeAvailability={notices.scopeAvailability}
          onOpenChange={onOpenChange}
          onStart={(intent, preview) => start(shownMode, intent, preview)}
        />
      )}
      <BookScopeNoticeDialog notice={notices.pendingNotice} onAcknowledge={notices.acknowledge} />
    </>
  )
}
