import { toast } from 'sonner'
import { createStore } from 'zustand'
import type { DaySession } from '@/shared/contracts/learning/days'
import {
  type AttemptRef,
  attemptRef,
  classifyPassConflict,
  PASS_ENDED_ELSEWHERE_MESSAGE,
  PASS_SYNCED_ELSEWHERE_MESSAGE,
} from '@/ui/core/outbox/pass-conflict'
import { matchesReceiptScope, type ReplayReceipt } from '@/ui/core/outbox/replay-receipts'
import { waitingJudgments } from '@/ui/session/day-attempt/waiting-judgments'
import type { SubmitJudgment } from '@/ui/session/judgments/judgment-input'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import type { JudgmentMeta } from '@/ui/session/judgments/response-timer'
import { HandledPassError } from '@/ui/session/reading/browse-walker'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import { readingJudgment } from '@/ui/session/reading/reading-judgment'

export interface ReadingSurroundings {
  readonly dayId: string | null
  readonly totalWords: number
  readonly submit: SubmitJudgment
  readonly getJudgmentMeta: () => JudgmentMeta
  /** Leads the learner to another place of the attempt. */
  readonly moveTo: (index: number) => void
  readonly returnToPreview: () => void
}

/** How far an attempt has been read. */
interface AttemptReading {
  readonly attempt: AttemptRef | undefined
  /** The words before this place need not be written down again: the server has them, or will get them. */
  readonly passedThrough: number
}

const nothingRead: AttemptReading = { attempt: undefined, passedThrough: 0 }

/**
 * Writes down each word that is read in an attempt, and follows the attempt where it moves on elsewhere. Without
 * surroundings the learner has left, and must not be led back.
 */
export function createAttemptReading(surroundings: () => ReadingSurroundings | null) {
  const store = createStore<AttemptReading>(() => nothingRead)
  const passThrough = (place: number) =>
    store.setState(({ passedThrough }) => ({ passedThrough: Math.max(passedThrough, place) }))

  function adopt(attempt: AttemptRef | null | undefined): void {
    const known = store.getState().attempt
    if (attempt && attempt.id === known?.id && attempt.position > known.position) {
      store.setState({ attempt: attemptRef(attempt) })
      passThrough(attempt.position)
    }
  }

  function moveOnWith(attempt: AttemptRef): void {
    store.setState({ attempt, passedThrough: attempt.position })
    surroundings()?.moveTo(attempt.position)
    toast(PASS_SYNCED_ELSEWHERE_MESSAGE)
  }

  /** The last word of an attempt that is over by now needs nothing more. */
  function follow(error: unknown, index: number): void {
    const { attempt } = store.getState()
    const here = surroundings()
    const conflict =
      here && classifyPassConflict(error, { attempt, finalTask: index === here.totalWords - 1 })
    if (!conflict) throw error
    if (conflict.kind === 'pass-finished') return
    if (conflict.kind === 'position-stale') moveOnWith(conflict.attempt)
    else {
      toast(PASS_ENDED_ELSEWHERE_MESSAGE)
      here.returnToPreview()
    }
    throw new HandledPassError(conflict.kind)
  }

  return {
    store,

    /** Begins where the attempt stands, behind words that are still to be sent. Gives the place. */
    open({ session_entry, current_index }: DaySession): number {
      const attempt = attemptRef(session_entry.attempt)
      const waiting = waitingJudgments(attempt?.id).map(({ judgment_order = -1 }) => judgment_order + 1)
      const passedThrough = Math.max(attempt?.position ?? 0, ...waiting)
      store.setState({ attempt, passedThrough })
      return Math.max(current_index, passedThrough)
    },

    async passWord(word: BrowseWord, index: number): Promise<void> {
      const here = surroundings()
      if (!here || here.dayId === null) return
      const { dayId, submit, getJudgmentMeta } = here
      const { attempt } = store.getState()
      try {
        const result = await submit(
          {
            ...readingJudgment(word, index, getJudgmentMeta()),
            dayId,
            attempt: attempt && { id: attempt.id, position: index },
          },
          { resilience: 'offline-queue' },
        )
        if (result.status === 'submitted') adopt(result.response.attempt)
        if (!isSubmissionAccepted(result)) throw new Error('这个词没有被记下')
      } catch (error) {
        follow(error, index)
      }
      passThrough(index + 1)
    },

    /** Takes in what the server said to a word that had waited. */
    takeReceipt(userId: string | null, receipt: ReplayReceipt): void {
      const { attempt } = store.getState()
      if (!attempt || !matchesReceiptScope({ userId, attemptId: attempt.id }, receipt, 'position')) return
      if (receipt.kind === 'accepted') adopt(receipt.response.attempt)
      else if (receipt.notify) moveOnWith({ id: attempt.id, position: receipt.serverPosition })
    },
  }
}
