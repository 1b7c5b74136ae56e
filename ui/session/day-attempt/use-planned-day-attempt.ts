import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useMemo } from 'react'
import { toast } from 'sonner'
import { useStore } from 'zustand'
import type { DayPreview, DaySession } from '@/shared/contracts/learning/days'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { resumeDriftAnswerKey } from '@/ui/session/drift/answer-memo'
import { dayAttemptDriftTarget, resumeDriftRestartMessages } from '@/ui/session/drift/resume-drift'
import { dayProgressRecoveryQuery, type PlannedDay, startDayAttempt } from '@/ui/session/endpoints/days'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { runningAttempt } from './attempt-state'
import { mergeSessionWords } from './session-words'
import { type StartWishes, startConditions } from './start-plan'
import { useAttemptDrift } from './use-attempt-drift'
import { useDayAttempt } from './use-day-attempt'
import { useDayPreview } from './use-day-preview'
import { useHandOver } from './use-hand-over'
import { type PlannedReceipt, usePlannedDayWrapup } from './use-planned-day-wrapup'
import { useWordsAhead } from './use-words-ahead'

interface PlannedDayAttemptOptions extends PlannedDay, Omit<StartWishes, 'exclusions'> {
  /** Takes each new state of the attempt: the first, and every one that was read again. */
  readonly onSessionReady: (session: DaySession) => void
  /** The attempt on screen is over; the way back to the preview. */
  readonly onSessionInvalidated?: (() => void) | undefined
  readonly onDayPreviewReady: (preview: DayPreview) => void
  readonly onPlannedReceipt?: ((receipt: PlannedReceipt) => void) | undefined
}

/** Starts a planned Day as its screen opens, or goes on with it, and ends the visit when the screen goes. */
export function usePlannedDayAttempt(options: PlannedDayAttemptOptions) {
  const { bookId, mode, dayNumber, intent, reviewQueueOrder, passMethod } = options
  const client = useQueryClient()
  const settings = useSessionExclusionSettings(mode === 'review' ? 'planned-review' : 'planned-study')
  const { preview, readAnew, ...previewRead } = useDayPreview({ bookId, mode, dayNumber }, settings)

  const answerKey = resumeDriftAnswerKey({ kind: 'planned', bookId, mode, dayNumber })
  const wishes = { intent, reviewQueueOrder, passMethod, exclusions: exclusionFields(settings) }
  const attempt = useDayAttempt(answerKey, {
    wishes,
    requests: {
      readPreview: readAnew,
      start: startDayAttempt,
      readProgress: (dayId) =>
        client.fetchQuery({ ...dayProgressRecoveryQuery(dayId), meta: silentQueryMeta }),
    },
    onInvalidated: () => options.onSessionInvalidated?.(),
    onChangedElsewhere() {
      toast(resumeDriftRestartMessages.attempt)
      options.onSessionInvalidated?.()
    },
  })
  const { start, resync } = useStore(attempt.store)
  const resumeDrift = useAttemptDrift(answerKey, attempt, start)

  const announcePreview = useEffectEvent(options.onDayPreviewReady)
  useEffect(() => {
    if (preview) announcePreview(preview)
  }, [preview])
  const conditions = preview && startConditions(preview.day_id, wishes)
  // biome-ignore lint/correctness/useExhaustiveDependencies: other conditions start the Day again
  useEffect(() => {
    if (preview) void attempt.startFrom(preview)
  }, [attempt, preview, conditions])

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
    scope: `learning-session:${mode}:${dayNumber}`,
    bookId,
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
