/*
 * Reads from the result of a wrap-up how a planned Day ended. `completionOf` takes the settlement
 * response out of it, and `outcomeOfCompletion` turns that response into an outcome; neither of
 * them yields `pending`.
 */
import type { SettlementFacts, SettlementResponse } from '@/shared/contracts/learning/settlement'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import type { PlannedReceipt } from './use-planned-day-wrapup'

/** How a planned Day ended: finished, with words of it left, or not known yet. */
export type PlannedOutcome =
  | { readonly kind: 'completed' | 'attempt_ended'; readonly settlement: SettlementFacts }
  | { readonly kind: 'pending' }

export function completionOf(outcome: WrapupOutcome<PlannedReceipt> | null): SettlementResponse | null {
  const receipt = outcome?.status === 'settled' ? outcome.receipt : null
  // A visit that was merely left settles with an `exit` receipt, which has no response, so it
  // gives null too.
  return receipt?.kind === 'complete' ? receipt.response : null
}

export function outcomeOfCompletion({ dayProgress, settlement }: SettlementResponse): PlannedOutcome {
  return { kind: dayProgress.status === 'completed' ? 'completed' : 'attempt_ended', settlement }
}
