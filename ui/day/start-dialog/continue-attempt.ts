import type { DayEntry } from '@/shared/contracts/learning/days'
import type { SessionPlanConfig } from '@/ui/session/plans/session-plans'

/** An attempt at a Day that can be gone on with. */
export interface ContinueAttempt {
  readonly frozenConfig: Omit<SessionPlanConfig, 'autoAddVocabulary'>
  readonly passed: number
  readonly attemptTotal: number
  /** How many words starting over would pass, when that is known. */
  readonly restartTotal: number | null
}

export function toContinueAttempt(
  _entry: Pick<DayEntry, 'status' | 'attempt' | 'scope'>,
  _isReview: boolean,
): ContinueAttempt | null {
  return null
}
