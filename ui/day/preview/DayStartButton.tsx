/*
 * Joins the start button of a Day's preview with two dialogs that can hold a start back. The Day's
 * entry supplies the label, the attempt to go on with and the words that have drifted since. A
 * start turns the Day, the settings and the restart choice into a target with `dayStart` and hands
 * that to `open`. Where there is drift, the button passes its ways onward to this component, which
 * keeps them in state until the question is answered or cancelled. Notices about the book's scope
 * come from their own hook and take precedence over the Day's own availability.
 */
import { useState } from 'react'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { BookScopeNoticeDialog } from '@/ui/books/scope/BookScopeNoticeDialog'
import { useBookScopeNotices } from '@/ui/books/scope/use-book-scope-notices'
import { rememberResumeDriftAnswer, resumeDriftAnswerKey } from '@/ui/session/drift/answer-memo'
import { ResumeDriftDialog } from '@/ui/session/drift/ResumeDriftDialog'
import { buildResumeDriftDecision, parseResumeDrift } from '@/ui/session/drift/resume-drift'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import { dayPassMethods, isRestartedEntry } from '@/ui/session/plans/day-pass-methods'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import { type PreviewStartOptions, SessionPreviewCta } from '@/ui/session/preview-shell/SessionPreviewCta'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { toContinueAttempt } from '@/ui/session/start-dialog/continue-attempt'
import { dayPreviewAvailability } from './day-availability'
import type { PreviewedDayKind } from './day-kind'
import { dayStart } from './day-start'
import { dayExplainer } from './day-texts'
import { R5TimeLimitRow } from './R5TimeLimitRow'
import { sessionEntryOf } from './session-entry'
import type { DayPreviewData } from './use-day-preview-data'

interface DayStartButtonProps {
  readonly planned: PlannedDay
  /** Empty when the address names no real book. */
  readonly bookId: string
  readonly day: DayPreview
  readonly kind: PreviewedDayKind
  readonly data: Pick<DayPreviewData, 'settings' | 'isFetching' | 'refetch' | 'open'>
  readonly recordIntent: RecordIntent | undefined
  readonly settingsOpen: boolean
  readonly onSettingsOpenChange: (open: boolean) => void
  readonly onShowSkipped: () => void
}

/**
 * The two ways out of an intercepted resume: `proceed` runs once the drift is answered,
 * `backToStart` once the question is cancelled.
 */
interface ResumeWays {
  readonly proceed: () => void
  readonly backToStart: () => void
}

/** Begins the Day or goes on with it, once everything that stands in between is answered. */
export function DayStartButton({
  planned,
  bookId,
  day,
  kind,
  data: { settings, isFetching, refetch, open },
  recordIntent,
  settingsOpen,
  onSettingsOpenChange,
  onShowSkipped,
}: DayStartButtonProps) {
  const { mode } = planned
  const entry = day.session_entry
  const isReview = mode === 'review'
  const sessionEntry = sessionEntryOf(mode)
  // Used below only to word the reason when the settings leave no word to pass.
  const skipFlags = useSessionPlan(sessionEntry).effectiveConfig
  // A start that the hook reports as failed opens the settings dialog through the parent, which
  // owns its open state.
  const notices = useBookScopeNotices(bookId, { onStartFailed: () => onSettingsOpenChange(true) })
  const { drift } = parseResumeDrift(entry)
  // Null means that no question is open. The value is an object and not a function, so `setAsked`
  // can be handed over as a plain callback without React taking its argument for an updater.
  const [asked, setAsked] = useState<ResumeWays | null>(null)

  // Serves both `onStart` and `onBrowse`. With no options, or with the flag left out,
  // `restartWithNewSettings` counts as false.
  const begin = (options?: PreviewStartOptions) =>
    open(dayStart(day, settings, options?.restartWithNewSettings ?? false))
  const methods = dayPassMethods(day)
  // Browsing needs the method and at least one listed word, so a Day with an empty `words` gets no
  // browse action.
  const canBrowse = day.words.length > 0 && methods.includes('browse')
  // An attempt counts only under the status `continue`; otherwise `scopeResume` below stays
  // undefined.
  const attempt = entry.status === 'continue' ? entry.attempt : null
  return (
    <>
      <SessionPreviewCta
        mode={sessionEntry}
        ctaLabel={entry.action_label}
        explainer={dayExplainer(mode, kind)}
        availability={
          notices.scopeAvailability ??
          dayPreviewAvailability({ isFetching, entry, isReview, skipFlags, onRetry: () => void refetch() })
        }
        skippedReveal={{ count: day.skipped_total, onReveal: onShowSkipped }}
        spellingAvailable={methods.includes('spelling')}
        browseRecordsContact={!isReview && !isRestartedEntry(day)}
        renderPlanFields={
          day.words.some(({ round }) => round === 'R5') ? () => <R5TimeLimitRow /> : undefined
        }
        onStart={begin}
        onBrowse={canBrowse ? begin : undefined}
        settingsOpen={settingsOpen}
        onSettingsOpenChange={onSettingsOpenChange}
        completedDayRestart={entry.needs_confirmation}
        continueAttempt={toContinueAttempt(entry, isReview)}
        recordIntent={recordIntent}
        scopeResume={attempt ? { startedAt: attempt.started_at, sessionKey: attempt.id } : undefined}
        beforeScopeStart={notices.beforeStart}
        onResumeIntercept={drift ? setAsked : undefined}
      />
      <ResumeDriftDialog
        open={asked !== null}
        drift={drift}
        host="attempt"
        remainingWords={isReview ? null : (entry.scope?.will_pass ?? null)}
        onAnswer={(answer) => {
          // `drift` is null when nothing changed, and then there is no decision to build.
          if (!drift) return
          // The key comes from the book, side and Day number, so the session can find the answer
          // under the same identity. It has to be stored before `proceed` runs, because that leads
          // into the session which takes it.
          const key = resumeDriftAnswerKey({ kind: 'planned', ...planned })
          rememberResumeDriftAnswer(key, buildResumeDriftDecision(drift, answer))
          // Closes the dialog. `asked` on the next line is still the value this render captured,
          // so clearing the state first doesn't lose the callback.
          setAsked(null)
          asked?.proceed()
        }}
        onCancel={() => {
          // Nothing is remembered on a cancel, so the next try at going on asks again.
          setAsked(null)
          asked?.backToStart()
        }}
      />
      <BookScopeNoticeDialog notice={notices.pendingNotice} onAcknowledge={notices.acknowledge} />
    </>
  )
}
