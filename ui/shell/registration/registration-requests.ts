/*
 * Sends the two requests of a registration: one for the mailed code, and one that creates the
 * account and gives a sign-in result. Only the second names a session replacement owner, as its
 * answer signs the learner in.
 */
import { AuthResult } from '@/shared/contracts/account/sign-in'
import { apiData } from '@/ui/core/api/api-data'
import type { ApiResponse } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import type { ReplacementOwner } from '@/ui/core/api/session-generation'
import { withAnalyticsSessionId } from '@/ui/core/events/analytics-session'

export interface Registration {
  readonly email: string
  readonly phone: string
  readonly nickname: string
  readonly password: string
  readonly verification_code: string
}

export function sendRegisterCode(email: string): Promise<ApiResponse> {
  return apiRequest('/api/v1/user/auth/send-code', {
    method: 'POST',
    body: JSON.stringify({ email, scene: 'register' }),
    skipSessionRefresh: true,
  })
}

/**
 * `owner` has to be that of the running sign-in attempt, the same one that `attemptSignIn` is
 * given.
 */
export function requestRegistration(
  registration: Registration,
  owner: ReplacementOwner,
): Promise<AuthResult> {
  return apiData(AuthResult, '注册', '/api/v1/user/auth/register', {
    method: 'POST',
    body: JSON.stringify(withAnalyticsSessionId(registration)),
    skipSessionRefresh: true,
    sessionReplacementOwner: owner,
  })
}
