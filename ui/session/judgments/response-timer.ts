import type { ResponseTimeStatus } from '@/shared/contracts/learning/enumerations'
import { clampResponseTime } from '@/shared/contracts/learning/response-time'

export interface JudgmentMeta {
  readonly response_time_ms?: number
  readonly response_time_status: ResponseTimeStatus
}

export interface ResponseTimer {
  /** A word has come onto the screen. */
  readonly startTimer: (alreadyJudged: boolean) => void
  /** The learner has turned away from the page. */
  readonly noteAbsence: () => void
  /** How long the learner took to answer, were the answer given now. */
  readonly getJudgmentMeta: () => JudgmentMeta
}

/** The timer of the word on screen. */
export interface WordResponseTimer extends Pick<ResponseTimer, 'getJudgmentMeta'> {
  /** The word has been judged and shows its answer: who judges it again has nothing to think about. */
  readonly markRevisionJudgment: () => void
}

/** Times the first answer to a word. Who judges a word again has seen its answer: that time says nothing. */
export function createResponseTimer(now: () => number, isAttentive: () => boolean): ResponseTimer {
  let measured: { readonly since: number; wasAway: boolean } | null = null

  return {
    startTimer(alreadyJudged) {
      measured = alreadyJudged ? null : { since: now(), wasAway: !isAttentive() }
    },

    noteAbsence() {
      if (measured) measured.wasAway = true
    },

    getJudgmentMeta() {
      if (!measured) return { response_time_status: 'unmeasured' }
      const elapsedMs = clampResponseTime(Math.round(now() - measured.since))
      if (elapsedMs === null) return { response_time_status: 'suspended' }
      return {
        response_time_ms: elapsedMs,
        response_time_status: measured.wasAway ? 'suspended' : 'measured',
      }
    },
  }
}
