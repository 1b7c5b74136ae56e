import { useMemo } from 'react'
import { useStore } from 'zustand'
import type { DaySession } from '@/shared/contracts/learning/days'
import { dayAttemptDriftTarget } from '@/ui/session/drift/resume-drift'
import { runningAttempt } from './attempt-state'
import { mergeSessionWords } from './session-words'
import { useAttemptDrift } from './use-attempt-drift'
import { type DayStartOptions, useDayStart } from './use-day-start'
import { useHandOver } from './use-hand-over'
import { type PlannedReceipt, usePlannedDayWrapup } from './use-planned-day-wrapup'
import { useWordsAhead } from './use-words-ahead'

interface PlannedDayAttemptOptions extends DayStartOptions {
  /** Takes each new state of the attempt: the first, and every one that was read again. */
  readonly onSessionReady: (session: DaySession) => void
  readonly onPlannedReceipt?: ((receipt: PlannedReceipt) => void) | undefined
}

/** Starts a planned Day as its screen opens, or goes on with it, and ends the visit when the screen goes. */
export function usePlannedDayAttempt(options: PlannedDayAttemptOptions) {
  const { answerKey, attempt, preview, previewRead, settings } = useDayStart(options)
  const { start, resync } = useStore(attempt.store)
  const resumeDrift = useAttemptDrift(answerKey, attempt, start)

  const session = start.status === 'ready' ? start.session : undefined
  const isHandedOver = useHandOver(session, options.onSessionReady)

  const sessionAttempt = runningAttempt(start)
  const visitId = start.status === 'ready' ? start.visitId : null
  const plannedWrapup = usePlannedDayWrapup({
    dayId: session && visitId !== null ? session.progress_id : null,
    attemptId: sessionAttempt?.id,
    visitId,
    onReceipt: options.onPlannedReceipt,
    onVisitEnded: attempt.visits.end,
  })

  const sessionWords = useMemo(() => mergeSessionWords(session, preview), [session, preview])
  const preloadWordsAndResources = useWordsAhead({
    scope: `learning-session:${options.mode}:${options.dayNumber}`,
    bookId: options.bookId,
    words: sessionWords,
    session,
  })

  const isStarting = start.status !== 'ready' && start.status !== 'failed' && !previewRead.error
  return {
    dayPreview: preview,
    initialData: session,
    sessionWords,
    sessionAttempt,
    plannedWrapup,
    /** Nothing is left but to end the Day. */
    isOver: start.status === 'ready' && start.isOver && isHandedOver,
    resumeDrift,
    /** Goes with marks made in the session, so that they don't count as changes made elsewhere. */
    markSessionHost: useMemo(
      () => (sessionAttempt ? dayAttemptDriftTarget(session?.session_entry) : null),
      [sessionAttempt, session],
    ),
    /** Goes with the session's judgments. */
    autoAddVocabulary: settings.autoAddVocabulary,
    isLoading: previewRead.isLoading || isStarting || !isHandedOver || resync.status === 'running',
    error:
      previewRead.error ??
      (start.status === 'failed' ? start.error : null) ??
      (resync.status === 'failed' ? resync.error : null),
    resynchronizeSession: attempt.resynchronize,
    retryCurrentVisit: attempt.retryVisit,
    startNewVisit: attempt.startNewVisit,
    readVisitId: attempt.visits.current,
    preloadWordsAndResources,
  }
}
