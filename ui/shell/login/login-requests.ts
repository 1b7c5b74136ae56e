import type { ApiResponse } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import type { ReplacementOwner } from '@/ui/core/api/session-generation'
import { withAnalyticsSessionId } from '@/ui/core/events/analytics-session'

export interface Credentials {
  readonly email: string
  readonly password: string
}

export function requestLogin(credentials: Credentials, owner: ReplacementOwner): Promise<ApiResponse> {
  return apiRequest('/api/v1/user/auth/login', {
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
): Promise<ApiResponse> {
  return apiRequest('/api/v1/user/auth/overseas-challenge', {
    method: 'POST',
    body: JSON.stringify(answer),
    skipSessionRefresh: true,
    sessionReplacementOwner: owner,
  })
}

export function resendOverseasChallengeCode(
  challenge: Pick<ChallengeAnswer, 'challenge_id'>,
): Promise<ApiResponse> {
  return apiRequest('/api/v1/user/auth/overseas-challenge/resend', {
    method: 'POST',
    body: JSON.stringify(challenge),
    skipSessionRefresh: true,
  })
}
