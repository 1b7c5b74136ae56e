import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { isRecord } from '@/shared/contracts/values/record'
import type { ApiAnswer, ApiEnvelope } from './envelope'
import { refreshSessionNow, sessionAdapter } from './session-adapter'
import type { SessionClaim } from './session-claim'
import { sleep } from './transmission'

/** A 401 without a reason may come from a server that has not heard of the token yet. */
const PLAIN_401_RETRY_DELAYS = [300, 800]
const MAX_REFRESHES = 3

const AUTH_CODES: readonly unknown[] = [ERROR_CODES.UNAUTHORIZED, ERROR_CODES.SESSION_EXPIRED]

type Refusal = 'none' | 'signature-invalid' | 'revoked' | 'auth-code' | 'plain'

function refusalOf({ status, body }: ApiAnswer): Refusal {
  if (status !== 401) return 'none'
  const code = isRecord(body) ? body.code : undefined
  if (code === ERROR_CODES.REQUEST_SIGNATURE_INVALID) return 'signature-invalid'
  if (code === ERROR_CODES.SESSION_REVOKED) return 'revoked'
  return AUTH_CODES.includes(code) ? 'auth-code' : 'plain'
}

/** An answer, and whether the session was renewed after its request had left. */
export interface SentAnswer extends ApiAnswer {
  readonly isOutdated: () => boolean
}

export interface RefusedCall {
  readonly method: string
  readonly claim: SessionClaim
  /** Whether a fresh token may help; it cannot where the call itself is about tokens. */
  readonly mayRefresh: boolean
  readonly resend: () => Promise<SentAnswer>
  /** Null where it is not the API that answers, which then says nothing about the session. */
  readonly envelopeOf: (answer: ApiAnswer) => ApiEnvelope | null
}

/** Tries to get a call through after its token was refused. Gives the last answer. */
export async function recoverFromUnauthorized(first: SentAnswer, call: RefusedCall): Promise<ApiAnswer> {
  const { claim, resend } = call
  let answer = first
  const isRefused = () => ['auth-code', 'plain'].includes(refusalOf(answer)) && claim.isOfStableSession()

  if (call.mayRefresh && call.method === 'GET') {
    for (const delay of PLAIN_401_RETRY_DELAYS) {
      if (refusalOf(answer) !== 'plain' || !claim.isOfStableSession()) break
      await claim.keep(sleep(delay))
      answer = await resend()
    }
  }

  // Another call has renewed the session while this one was under way: its token is all that was wrong.
  if (call.mayRefresh && isRefused() && answer.isOutdated()) answer = await resend()

  let refreshes = 0
  while (call.mayRefresh && isRefused() && refreshes < MAX_REFRESHES) {
    refreshes += 1
    if (!(await claim.keep(refreshSessionNow('retry')))) return answer
    answer = await resend()
    const envelope = call.envelopeOf(answer)
    if (!envelope || envelope.code === 0) break
  }

  if (refusalOf(answer) === 'revoked' && claim.isOfStableSession()) {
    sessionAdapter().onSessionRevoked(null)
    claim.assertHeld()
  } else if (refreshes === MAX_REFRESHES && isRefused()) {
    console.error('Token刷新失败: 超过最大重试次数')
    await claim.keep(sessionAdapter().onAuthFailure())
  }
  return answer
}
