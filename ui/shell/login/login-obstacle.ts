/*
 * Picks out of a failed login the two cases that change the screen, a challenge to answer and a
 * lock to wait out. Null stands for any other failure.
 */
import type { OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { hasErrorCode, type NormalizedError } from '@/ui/core/failures/normalize-error'
import { readLockSeconds } from './lockout'
import { readOverseasChallenge } from './overseas-challenge'

/** What stands between the learner and signing in, where the screen can do more than name it. */
type LoginObstacle =
  | { readonly kind: 'challenge'; readonly challenge: OverseasLoginChallenge }
  | { readonly kind: 'lock'; readonly seconds: number; readonly message: string }

export function loginObstacle(failure: NormalizedError): LoginObstacle | null {
  const { rawDetail, userMessage } = failure
  if (hasErrorCode(failure, ERROR_CODES.OVERSEAS_LOGIN_CHALLENGE_REQUIRED)) {
    const challenge = readOverseasChallenge(rawDetail)
    // A challenge that can't be read gives null, as if there were no obstacle.
    return challenge && { kind: 'challenge', challenge }
  }
  if (!hasErrorCode(failure, ERROR_CODES.ACCOUNT_LOCKED, ERROR_CODES.INVALID_CREDENTIALS)) return null
  // Wrong credentials count as a lock only when their detail names time left; no end, or one
  // already past, comes to 0.
  const seconds = readLockSeconds(rawDetail) ?? 0
  return seconds > 0 ? { kind: 'lock', seconds, message: userMessage } : null
}
