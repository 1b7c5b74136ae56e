/*
 * Sends the requests of a sign-in with a password: the login itself, the answer to a challenge,
 * and the wish for another code. Each is a POST with a JSON body that skips the session refresh
 * and hands apiData the contract of its answer. The two that give an AuthResult also pass on the
 * owner of the session replacement, while the resend gives only another challenge and has no owner
 * to name.
 */
import { AuthResult, OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import { apiData } from '@/ui/core/api/api-data'
import type { ReplacementOwner } from '@/ui/core/api/session-generation'
import { withAnalyticsSessionId } from '@/ui/core/events/analytics-session'

export interface Credentials {
  readonly email: string
  readonly password: string
}

export function requestLogin(credentials: Credentials, owner: ReplacementOwner): Promise<AuthResult> {
  // Only this request takes its body through withAnalyticsSessionId; the two for a challenge send
  // theirs as it is.
  return apiData(AuthResult, '登录', '/api/v1/user/auth/login', {
    method: 'POST',
    body: JSON.stringify(withAnalyticsSessionId(credentials)),
    skipSessionRefresh: true,
    sessionReplacementOwner: owner,
  })
}

interface ChallengeAnswer {
  readonly challenge_id: string
  readonly verification_code: string
}

export function verifyOverseasChallenge(
  answer: ChallengeAnswer,
  owner: ReplacementOwner,
): Promise<AuthResult> {
  return apiData(AuthResult, '验证登录', '/api/v1/user/auth/overseas-challenge', {
    method: 'POST',
    body: JSON.stringify(answer),
    skipSessionRefresh: true,
    sessionReplacementOwner: owner,
  })
}

/** Gives the challenge that takes the old one's place. */
export function resendOverseasChallengeCode(
  challenge: Pick<ChallengeAnswer, 'challenge_id'>,
): Promise<OverseasLoginChallenge> {
  return apiData(OverseasLoginChallenge, '发送登录验证码', '/api/v1/user/auth/overseas-challenge/resend', {
    method: 'POST',
    body: JSON.stringify(challenge),
    skipSessionRefresh: true,
  })
}
