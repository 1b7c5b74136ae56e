import { createStore, type StoreApi } from 'zustand'
import type { ReviewCompletionRequest } from '@/shared/contracts/learning/day-bodies'
import type { DaySession } from '@/shared/contracts/learning/days'
import type { JudgeResponse } from '@/shared/contracts/learning/judgments'
import type { OutboxItem } from '@/ui/core/outbox/outbox-item'
import type { ReplayReceipt } from '@/ui/core/outbox/replay-receipts'
import type { SessionTimes } from '@/ui/session/clock/session-times'
import type { mergeSessionWords } from '@/ui/session/day-attempt/session-words'
import type { SubmitJudgment } from '@/ui/session/judgments/judgment-input'
import type { WordResponseTimer } from '@/ui/session/judgments/response-timer'
import { beforeDay, type DayWalk, isDayBusy, openWalk, withServerPosition } from './day-walk'

export type DayWords = ReturnType<typeof mergeSessionWords>

/** What the session of a Day stands on, as its screen has it now. */
export interface DaySurroundings extends WordResponseTimer {
  readonly words: DayWords
  readonly submit: SubmitJudgment
  readonly submitSeen: (request: ReviewCompletionRequest) => Promise<JudgeResponse>
  /** Lets the page show why something could not be written. */
  readonly withFailuresShown: <Answer>(write: () => Promise<Answer>) => Promise<Answer>
  /** Looks whether the server is there. That it is not, the screen itself shows. */
  readonly isReachable: () => Promise<boolean>
  readonly readVisitId: () => string | null
  readonly onSessionTime: (times: SessionTimes) => void
  /** Judgments of the attempt that the server does not have yet. */
  readonly waitingJudgments: (attemptId: string | undefined) => readonly OutboxItem[]
  readonly sendWaiting: () => Promise<void>
  readonly resynchronizeSession: () => Promise<DaySession | null>
  /** Has the content of words fetched ahead. */
  readonly preload: (start: number, count: number) => void
  readonly settle: () => Promise<unknown>
  readonly refreshDay: () => void
  readonly returnToPreview: () => void
}

type AcceptedReceipt = Extract<ReplayReceipt, { readonly kind: 'accepted' }>

/** One screen's way through a Day. */
export interface DayRun {
  /** The screen says with every drawing what it has now. */
  readonly surround: (surroundings: DaySurroundings) => void
  readonly store: StoreApi<DayWalk>
  readonly surroundings: () => DaySurroundings
  readonly change: (next: (walk: DayWalk) => DayWalk) => void
  /** The word on screen, if the learner may act on it now. */
  readonly wordAtHand: () => { readonly dayId: string; readonly word: DayWords[number] } | null
  readonly open: (session: DaySession) => void
  /** A judgment that had waited has reached the server. */
  readonly takeSent: (receipt: AcceptedReceipt) => void
}

export function createDayRun(): DayRun {
  const store = createStore<DayWalk>(() => beforeDay)
  let latest: DaySurroundings | null = null
  /** Since the Day was last opened: what is read of it meanwhile may be older than these. */
  let sent: readonly AcceptedReceipt[] = []
  function surroundings(): DaySurroundings {
    if (!latest) throw new Error('The Day is not drawn yet')
    return latest
  }
  return {
    surround(next) {
      latest = next
    },
    store,
    surroundings,
    change: (next) => store.setState(next, true),
    wordAtHand() {
      const walk = store.getState()
      const word = surroundings().words[walk.index]
      return word && walk.dayId !== null && !isDayBusy(walk) ? { dayId: walk.dayId, word } : null
    },
    open(session) {
      const attemptId = session.session_entry.attempt?.id
      const known = new Set(session.judgment_history.map(({ judgment_order }) => judgment_order))
      const sentMeanwhile = sent.filter(
        ({ item }) => item.attempt_id === attemptId && !known.has(item.judgment_order),
      )
      sent = []
      const waiting = surroundings().waitingJudgments(attemptId)
      const walk = openWalk(session, [...sentMeanwhile.map(({ item }) => item), ...waiting])
      const confirmed = sentMeanwhile.map(({ response }) => response.attempt)
      store.setState(confirmed.reduce(withServerPosition, walk), true)
    },
    takeSent(receipt) {
      sent = [...sent, receipt]
      store.setState((walk) => withServerPosition(walk, receipt.response.attempt), true)
    },
  }
}
