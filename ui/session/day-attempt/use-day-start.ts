import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useState } from 'react'
import { toast } from 'sonner'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { refreshDayPreviews } from '@/ui/core/cache/invalidation'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { resumeDriftAnswerKey } from '@/ui/session/drift/answer-memo'
import { resumeDriftRestartMessages } from '@/ui/session/drift/resume-drift'
import { dayProgressRecoveryQuery, type PlannedDay, startDayAttempt } from '@/ui/session/endpoints/days'
import { isRestartedEntry } from '@/ui/session/plans/day-pass-methods'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { createAccountGuard } from '@/ui/session/wrapup/account-guard'
import { isDayAt, noteDayStage } from './day-stage'
import { type StartWishes, startConditions } from './start-plan'
import { useDayAttempt } from './use-day-attempt'
import { useDayPreview } from './use-day-preview'

export interface DayStartOptions extends PlannedDay, Omit<StartWishes, 'exclusions'> {
  /** The attempt on screen is over; the way back to the preview. */
  readonly onSessionInvalidated?: (() => void) | undefined
  readonly onDayPreviewReady: (preview: DayPreview) => void
}

/** Starts a Day as soon as its preview is there, and again when the learner wants to go through it otherwise. */
export function useDayStart(options: DayStartOptions) {
  const { bookId, mode, dayNumber, intent, reviewQueueOrder, passMethod } = options
  const day = { bookId, mode, dayNumber }
  const client = useQueryClient()
  const settings = useSessionExclusionSettings(mode === 'review' ? 'planned-review' : 'planned-study')
  const { preview, readAnew, ...previewRead } = useDayPreview(day, settings)

  // The plans follow the account: without this the Day would begin anew for whoever signs in next.
  const [account] = useState(() => createAccountGuard(activeAccountId))
  const answerKey = resumeDriftAnswerKey({ kind: 'planned', ...day })
  const wishes = { intent, reviewQueueOrder, passMethod, exclusions: exclusionFields(settings) }
  function leave(): void {
    // It may have ended on another device: the preview must not offer to go on with it.
    void refreshDayPreviews(client)
    options.onSessionInvalidated?.()
  }
  const attempt = useDayAttempt(answerKey, {
    wishes,
    mayBegin: (found) =>
      isDayAt(day, 'asked for again') || (!isRestartedEntry(found) && !isDayAt(day, 'over')),
    requests: {
      readPreview: readAnew,
      async start(...call) {
        const session = await account.ask(() => startDayAttempt(...call))
        noteDayStage(day, 'under way')
        void refreshDayPreviews(client)
        return session
      },
      readProgress: (dayId) =>
        client.fetchQuery({ ...dayProgressRecoveryQuery(dayId), meta: silentQueryMeta }),
    },
    onInvalidated: leave,
    onChangedElsewhere() {
      // A step back to a Day that ended in this window is no surprise.
      if (!isDayAt(day, 'over')) toast(resumeDriftRestartMessages.attempt)
      leave()
    },
  })

  // Without waiting for the preview, which a computer without a network never gets.
  const leaveIfOver = useEffectEvent(() => {
    if (isDayAt(day, 'over')) leave()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the end of a Day that was gone through here stays on screen
  useEffect(leaveIfOver, [answerKey])

  const announcePreview = useEffectEvent(options.onDayPreviewReady)
  useEffect(() => {
    if (preview) announcePreview(preview)
  }, [preview])
  const conditions = preview && startConditions(preview.day_id, wishes)
  // biome-ignore lint/correctness/useExhaustiveDependencies: other conditions start the Day again
  useEffect(() => {
    if (preview) void attempt.startFrom(preview)
  }, [attempt, preview, conditions])

  return { answerKey, attempt, preview, previewRead, settings }
}
