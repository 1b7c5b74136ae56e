/*
 * Decides whether a round is due for an introduction, and makes the record that follows once it
 * was seen. Both count the rounds of another guide version as unseen.
 */
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { FiveStepGuidance } from '@/shared/contracts/learning/guidance'
import { GUIDE_VERSION } from './guidance-requests'

/** What was read of an older guide doesn't count. */
const seenRounds = ({ guide_version, seen_rounds }: FiveStepGuidance) =>
  guide_version === GUIDE_VERSION ? seen_rounds : []

export function needsIntroduction(guidance: FiveStepGuidance, round: ReviewRound): boolean {
  return !guidance.suppressed && !seenRounds(guidance).includes(round)
}

export function withRoundSeen(
  guidance: FiveStepGuidance,
  round: ReviewRound,
  suppress: boolean,
): FiveStepGuidance {
  // A round seen twice is listed once, and a suppression already set stays set.
  return {
    guide_version: GUIDE_VERSION,
    seen_rounds: [...new Set([...seenRounds(guidance), round])],
    suppressed: guidance.suppressed || suppress,
  }
}
