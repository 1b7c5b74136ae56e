/*
 * Grades a finished session for its celebration: null, an ordinary session or a milestone.
 */
import type { SettlementOutcome, SettlementSnapshot } from './settlement-state'

type CelebrationKind = 'milestone' | 'session'

function didNothing(outcome: SettlementOutcome): boolean {
  if (outcome.kind === 'judged') return outcome.recognized + outcome.fuzzy + outcome.unknown === 0
  return outcome.kind === 'browsed' && outcome.flipped === 0
}

/** A Day, today's review or today's rage target is more than one session among others. */
export function celebrationKind({
  outcome,
  completion,
  rageDaily,
}: Pick<SettlementSnapshot, 'outcome' | 'completion' | 'rageDaily'>): CelebrationKind | null {
  // Checked first, so even a completed Day earns nothing if no word was judged.
  if (didNothing(outcome)) return null
  if (completion.kind !== 'session') return 'milestone'
  // With a target of 50, going from 40 to 55 counts; starting at 50 does not.
  const reachedTarget =
    rageDaily && rageDaily.startDone < rageDaily.target && rageDaily.done >= rageDaily.target
  return reachedTarget ? 'milestone' : 'session'
}
