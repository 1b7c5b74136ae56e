/*
 * Asks the learner to confirm a rage or speed session and tells beforehand what it would pass. The
 * book, mode and side are gathered once and feed the hooks for the record, the figures and the
 * skipped words; their results meet in practiceAvailability, which decides what the dialog says of
 * the start. A start leaves through onStart as either "continue" or "restart", together with the
 * preview that was on screen. Confirming passes through the question about changed words first,
 * while restarting goes straight to onStart.
 */
import { useQueryClient } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { invalidateRagePractice } from '@/ui/core/cache/invalidation'
import { ResumeDriftDialog } from '@/ui/session/drift/ResumeDriftDialog'
import { useRecordDriftHost } from '@/ui/session/drift/use-record-drift-host'
import { freshQueueTotal, useSessionRecordPeek } from '@/ui/session/endpoints/session-record-queries'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import { useSkipReport } from '@/ui/session/queues/skip-report'
import { usePracticeModeFigures } from '@/ui/session/queues/use-practice-mode-figures'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { usePracticeSessionRecordRequest } from '@/ui/session/records/use-practice-record-request'
import { useRecordAlignment } from '@/ui/session/records/use-record-alignment'
import { useSessionOpening } from '@/ui/session/records/use-session-opening'
import { SessionStartDialog } from '@/ui/session/start-dialog/SessionStartDialog'
import { DailyTargetRow } from './DailyTargetRow'
import { PracticeSkipSummary } from './PracticeSkipSummary'
import type { PagedPractice } from './paged-practice'
import { practiceAvailability } from './practice-availability'
import { practiceModeCopy } from './practice-mode-copy'

interface PracticeStartDialogProps {
  readonly open: boolean
  readonly mode: PagedPractice
  readonly bookId: string
  readonly side: Side
  /**
   * The session opening takes this along with the request and the means to align the settings; the
   * buttons below send intents of their own.
   */
  readonly recordIntent?: RecordIntent | undefined
  readonly startWordId?: string | undefined
  /**
   * When this isn't null it is shown as it stands, because practiceAvailability checks it before
   * the figures, the skips and the record.
   */
  readonly scopeAvailability: SessionAvailability | null
  readonly onOpenChange: (open: boolean) => void
  /** With what the start would do, as it was shown. */
  readonly onStart: (intent: RecordIntent['intent'], preview: SessionRecordPeek | null) => void
}

/** What the practice will pass, its settings, and what of the last session can be gone on with. */
export function PracticeStartDialog({
  open,
  mode,
  bookId,
  side,
  recordIntent,
  startWordId,
  scopeAvailability,
  onOpenChange,
  onStart,
}: PracticeStartDialogProps) {
  const client = useQueryClient()
  // One object for all the hooks and for the skip summary, so that they speak of the same book,
  // mode and side.
  const practice = { bookId, mode, side }
  const { align, aligning } = useRecordAlignment(mode)
  const settledRequest = usePracticeSessionRecordRequest({ ...practice, startWordId })
  // While the settings are being brought in line with a record, a request built from them would
  // soon be out of date. Null holds back both the opening and the peek until that is over.
  const request = aligning ? null : settledRequest
  const preview = useSessionOpening(request, recordIntent, align)
  const { isPending: isPeeking } = useSessionRecordPeek(request)
  const drift = useRecordDriftHost({ ...practice, preview, enabled: true })
  const { rage } = usePracticeModeFigures(practice)
  // The skip summary below reads the same report and tells of its failure. Here a report without
  // data just counts as 0 skipped words and doesn't hold up the start.
  const { report } = useSkipReport(practice)
  const skipFlags = useSessionPlan(mode).effectiveConfig

  const { title, explainer, scopeNote } = practiceModeCopy(mode, side)
  return (
    <>
      <SessionStartDialog
        open={open}
        onOpenChange={onOpenChange}
        mode={mode}
        modeLabel={title}
        explainer={explainer}
        confirmLabel={side === 'review' ? '开始复习' : '开始学习'}
        availability={practiceAvailability({
          scope: scopeAvailability,
          aligning,
          rage,
          isPeeking,
          freshTotal: freshQueueTotal(preview),
          skipped: report.data?.total ?? 0,
          skipFlags,
          // The retry marks the rage data of this book and side as stale, so that the figures are
          // read again; the promise isn't waited for.
          onRetry: () => void invalidateRagePractice(client, { bookId, side }),
        })}
        scopeNote={scopeNote}
        scopeDetail={<PracticeSkipSummary {...practice} />}
        browseAvailable
        browseRecordsContact={side === 'study'}
        renderPlanFields={rage ? () => <DailyTargetRow figures={rage} /> : undefined}
        recordOpening={preview && { preview, onRestart: () => onStart('restart', preview) }}
        onConfirm={() => {
          // The dialog closes before the drift question may open, so the two don't stand on top of
          // each other. The first callback starts the session, the second brings this dialog back
          // when the learner turns away from the question.
          onOpenChange(false)
          drift.continueWith(
            () => onStart('continue', preview),
            () => onOpenChange(true),
          )
        }}
      />
      <ResumeDriftDialog {...drift.dialog} />
    </>
  )
}
