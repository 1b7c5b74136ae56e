/*
 * Ties one pass of reading to the server. A times object, made at the first render and kept,
 * supplies the session id and the bodies of the start and end requests, which `begin` and
 * `prepare` hand to the shared wrap-up. The effect opens the session once `enabled` is true. From
 * then on the screen reports its words through `recordInteraction`, which passes them to the
 * times, then to the record's position, then to the study clock.
 */
import { useEffect, useState } from 'react'
import type { RebrowsePosition } from '@/shared/contracts/learning/learning-sessions'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { endLearningSession, startLearningSession } from '@/ui/session/endpoints/learning-sessions'
import type { AdvanceStep } from '@/ui/session/wrapup/session-walk'
import { useSessionWrapup } from '@/ui/session/wrapup/use-session-wrapup'
import type { ShownSessionOptions } from '@/ui/session/wrapup/wrapup-binding'
import { type BrowsedSession, createBrowseTimes } from './browse-times'

interface BrowseSessionRecordOptions
  extends BrowsedSession,
    Pick<ShownSessionOptions<StudyTimes>, 'record' | 'onRecordRefused' | 'rosterTakeover' | 'leave'> {
  readonly enabled: boolean
  /** Where reading a finished Day again is left. */
  readonly position?: (() => RebrowsePosition) | undefined
  readonly sessionClock?: StudyClock | undefined
}

/** Keeps the server informed of one pass of reading: its time, its record, and that it has ended. */
export function useBrowseSessionRecord(options: BrowseSessionRecordOptions) {
  const { enabled, mode, position, sessionClock, record, onRecordRefused, rosterTakeover, leave } = options
  // The initialiser counts at the first render only, so a `mode` that changes later doesn't reach
  // these times.
  const [times] = useState(() => createBrowseTimes(mode, Date.now))
  const { sessionId } = times
  const { open, ...wrapup } = useSessionWrapup<StudyTimes>({
    sessionKey: sessionId,
    async begin() {
      const answer = await startLearningSession(times.startBody(options, sessionId))
      sessionClock?.applySessionTime(answer)
    },
    prepare({ endedAt }) {
      // The clock is settled before the body is built. The body is built here and not in the
      // returned function, so calling that function again sends the same end time and position.
      sessionClock?.settleSessionTime()
      const body = times.endBody(endedAt, position?.())
      return () => endLearningSession(sessionId, body)
    },
    onReceipt: sessionClock?.settleSessionTime,
    judgments: { sessionId },
    record,
    onRecordRefused,
    rosterTakeover,
    leave,
  })
  useEffect(() => {
    if (enabled) open()
  }, [enabled, open])

  return {
    ...wrapup,
    sessionId,
    /** A word is on screen; with a position, the record has come that far. */
    recordInteraction(wordId: string, place?: number, step: AdvanceStep = { walkedWordId: undefined }): void {
      // A word that the times turn down moves neither the record nor the clock.
      if (!enabled || !times.record(wordId)) return
      // Compared with undefined because 0 is a valid place and would fail a plain truth test.
      if (place !== undefined) wrapup.advance(place, step)
      sessionClock?.recordStudyAction()
    },
  }
}
