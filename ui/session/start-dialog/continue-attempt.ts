import type { DayEntry } from '@/shared/contracts/learning/days'
import type { SessionPlanConfig } from '@/ui/session/plans/session-plans'

/** An attempt at a Day that can be gone on with. */
export interface ContinueAttempt {
  /** What it was begun with; it keeps that to its end. */
  readonly frozenConfig: Omit<SessionPlanConfig, 'autoAddVocabulary'>
  readonly passed: number
  readonly attemptTotal: number
  /** How many words starting over would pass, when that is known. */
  readonly restartTotal: number | null
}

export function toContinueAttempt(
  { status, attempt, scope }: Pick<DayEntry, 'status' | 'attempt' | 'scope'>,
  isReview: boolean,
): ContinueAttempt | null {
  if (status !== 'continue' || !attempt) return null
  const reviewOrder = attempt.review_queue_order === 'random' ? 'random' : 'day_order'
  return {
    frozenConfig: {
      passMethod: attempt.pass_method,
      wordOrder: isReview ? reviewOrder : null,
      skipKnown: attempt.exclude_known,
      skipJudged: attempt.exclude_judged,
      skipFuzzy: attempt.exclude_fuzzy,
      skipUnknown: attempt.exclude_unknown,
      skipMarked: attempt.exclude_analysis_marked && attempt.exclude_mnemonic_marked,
      skipAnalysisMarked: attempt.exclude_analysis_marked,
      skipMnemonicMarked: attempt.exclude_mnemonic_marked,
    },
    passed: attempt.position,
    attemptTotal: scope?.queue_total ?? attempt.queue_total,
    restartTotal: scope?.restart_will_pass ?? null,
  }
}
