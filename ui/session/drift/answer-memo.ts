import type { Side } from '@/shared/contracts/learning/enumerations'
import type { DriftAnswerDecision } from './resume-drift'

type AskedBefore =
  | { readonly kind: 'planned'; readonly bookId: string; readonly mode: Side; readonly dayNumber: number }
  | { readonly kind: 'record'; readonly mode: string; readonly bookId: string; readonly side: Side }

export function resumeDriftAnswerKey(_asked: AskedBefore): string {
  throw new Error('NOT BUILT')
}

/** Keeps what the learner answered before the session's page opened. */
export function rememberResumeDriftAnswer(
  _key: string,
  _decision: DriftAnswerDecision,
  _now = Date.now(),
): void {
  throw new Error('NOT BUILT')
}

/** Gives it once, and only soon after. */
export function takeResumeDriftAnswer(_key: string, _now = Date.now()): DriftAnswerDecision | null {
  throw new Error('NOT BUILT')
}
