import { createStore } from 'zustand'
import type { DaySession } from '@/shared/contracts/learning/days'
import type { ReplayReceipt } from '@/ui/core/outbox/replay-receipts'
import { noteDayStage } from '@/ui/session/day-attempt/day-stage'
import type { usePlannedDayAttempt } from '@/ui/session/day-attempt/use-planned-day-attempt'
import { waitingJudgments } from '@/ui/session/day-attempt/waiting-judgments'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import { beforeDay, type DayWalk, isDayBusy, openWalk, withServerPosition } from './day-walk'

type PlannedDayAttempt = ReturnType<typeof usePlannedDayAttempt>
export type DayWords = PlannedDayAttempt['sessionWords']

interface ShownDay {
  readonly day: PlannedDay
  readonly attempt: Pick<
    PlannedDayAttempt,
    'sessionWords' | 'readVisitId' | 'resynchronizeSession' | 'preloadWordsAndResources'
  >
  readonly returnToPreview: () => void
}

type AcceptedReceipt = Extract<ReplayReceipt, { readonly kind: 'accepted' }>

export type DayRun = ReturnType<typeof createDayRun>

/**
 * One screen's way through a Day. While a step waits for the server, the attempt can be read again: what the step does
 * after that goes by the Day as it is shown then.
 */
export function createDayRun(shown: () => ShownDay) {
  const store = createStore<DayWalk>(() => beforeDay)
  /** Since the Day was last opened: what is read of it meanwhile may be older than these. */
  let sent: readonly AcceptedReceipt[] = []
  let settling: Promise<AdvanceAnswer> | null = null

  const change = (next: (walk: DayWalk) => DayWalk) => store.setState(next, true)
  const words = () => shown().attempt.sessionWords

  // With its last word the Day is done, though the learner may leave without ending it, and before the server has it.
  store.subscribe(({ passed }, before) => {
    if (passed === before.passed || passed.size === 0 || passed.size < words().length) return
    noteDayStage(shown().day, 'over')
  })

  return {
    store,
    shown,
    words,
    change,
    /** The learner has gone elsewhere: an answer that comes only now must not lead them back. */
    isLeft: false,
    /** The word on screen, if the learner may act on it now. */
    wordAtHand() {
      const walk = store.getState()
      const word = words()[walk.index]
      return word && walk.dayId !== null && !isDayBusy(walk) ? { dayId: walk.dayId, word } : null
    },
    open(session: DaySession): void {
      const attemptId = session.session_entry.attempt?.id
      const known = new Set(session.judgment_history.map(({ judgment_order }) => judgment_order))
      const sentMeanwhile = sent.filter(
        ({ item }) => item.attempt_id === attemptId && !known.has(item.judgment_order),
      )
      sent = []
      const waiting = waitingJudgments(attemptId)
      const walk = openWalk(session, [...sentMeanwhile.map(({ item }) => item), ...waiting])
      const confirmed = sentMeanwhile.map(({ response }) => response.attempt)
      store.setState(confirmed.reduce(withServerPosition, walk), true)
    },
    /** A judgment that had waited has reached the server. */
    takeSent(receipt: AcceptedReceipt): void {
      sent = [...sent, receipt]
      change((walk) => withServerPosition(walk, receipt.response.attempt))
    },
    /** Whoever wants to end the Day while its end is on the way waits for the same answer. */
    settleOnce(settle: () => Promise<AdvanceAnswer>): Promise<AdvanceAnswer> {
      if (settling) return settling
      change((walk) => ({ ...walk, isSettling: true }))
      settling = settle().finally(() => {
        settling = null
        change((walk) => ({ ...walk, isSettling: false }))
      })
      return settling
    },
  }
}
