/*
 * Reads and updates which review rounds an account has seen guidance for.
 */
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { Account } from '../data/account'

export function guidance(account: Account) {
  return { guide_version: 1, ...account.guidance }
}

export function acknowledgeRound(account: Account, round: ReviewRound, suppressFuture: boolean) {
  const { seen_rounds, suppressed } = account.guidance
  // Neither part goes back: a round is added once, and suppressed stays true once set.
  account.guidance = {
    seen_rounds: seen_rounds.includes(round) ? seen_rounds : [...seen_rounds, round],
    suppressed: suppressed || suppressFuture,
  }
  return guidance(account)
}
