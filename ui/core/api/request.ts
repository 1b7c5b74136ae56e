import { APIError } from '@/shared/contracts/failures/api-error'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { classifyTransportFailure } from '@/shared/contracts/failures/transport-failures'
import { REQUEST_ID_KEY } from '@/shared/contracts/ids/feedback-id'
import { isRecord } from '@/shared/contracts/values/record'
import { invalidateBookScopeAfterStart } from '@/ui/core/cache/invalidation'
import { setAppVersionHeader } from '@/ui/core/desktop/app-version'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { resolveApiAddress, sessionRoleOf, startsStudySession } from './api-address'
import { sendViaDesktopBridge } from './bridge-transport'
import { sendDirectly } from './direct-transport'
import {
  type ApiAnswer,
  type ApiEnvelope,
  type ApiResponse,
  apiErrorFrom,
  envelopeFrom,
  isGood,
  responseFromEnvelope,
  responseWithoutEnvelope,
} from './envelope'
import { requestUpdateCheckForLatestVersion } from './latest-version'
import { isRetryableStatus, retryDelayMs, shouldRetryRequest } from './retry-policy'
import { sessionAdapter } from './session-adapter'
import { SessionClaim, type SessionTokens } from './session-claim'
import { type ResponseType, sleep, type Transmission } from './transmission'
import { recoverFromUnauthorized, type SentAnswer } from './unauthorized-recovery'
import { requireUpdate } from './update-gate'

export interface ApiRequestOptions extends SessionTokens {
  /** GET unless said otherwise. */
  readonly method?: string
  /** Travel only where the page sends the request itself; the host sets its own. */
  readonly headers?: HeadersInit
  /** JSON text, as a rule. With an `event_id` in it the request is sent again after a failure of the network. */
  readonly body?: string | FormData | null
  readonly signal?: AbortSignal
  readonly responseType?: ResponseType
  /** For calls without a session: a 401 then says something about the call, not about the token. */
  readonly skipSessionRefresh?: boolean
}

type Call = Omit<Transmission, 'headers'> & { readonly givenHeaders: HeadersInit | undefined }

/** Counts the renewals of the session, so that a refused call can tell whether its token was an old one. */
let refreshCount = 0

function prepareCall(endpoint: string, options: ApiRequestOptions): Call {
  const address = resolveApiAddress(endpoint)
  const method = (options.method ?? 'GET').toUpperCase()
  const role = sessionRoleOf(method, address.pathname)
  return {
    endpoint,
    address,
    method,
    givenHeaders: options.headers,
    body: method === 'GET' || method === 'HEAD' ? null : (options.body ?? null),
    responseType: options.responseType ?? 'json',
    signal: options.signal,
    role,
    claim: new SessionClaim(role, options),
  }
}

function buildHeaders({ givenHeaders, body }: Call): Headers {
  const headers = new Headers(givenHeaders)
  const isForm = body instanceof FormData
  if (!isForm && !headers.has('Content-Type')) headers.set('Content-Type', 'application/json')
  setAppVersionHeader(headers)
  return headers
}

function send(call: Call): Promise<ApiAnswer> {
  const transmission = { ...call, headers: buildHeaders(call) }
  const bridge = getDesktopBridge()
  const isText = call.body === null || typeof call.body === 'string'
  return isText && typeof bridge?.request === 'function'
    ? sendViaDesktopBridge(bridge, transmission)
    : sendDirectly(transmission)
}

/** The failure as the rest of the page knows it; what the caller aborted stays as it is. */
function failureOf(thrown: unknown, path: string): unknown {
  let failure = thrown
  if (thrown instanceof HttpClientError) {
    const detail = { [REQUEST_ID_KEY]: thrown.requestId }
    const invalidResponse = thrown.code === 'ERR_BAD_RESPONSE'
    const kind = invalidResponse ? 'unreachable' : classifyTransportFailure(thrown)
    if (kind) failure = createClientFailure(kind, { invalidResponse, detail })
  }
  if (failure instanceof APIError) failure.endpoint = path
  return failure
}

async function transmit(call: Call): Promise<SentAnswer> {
  const refreshCountWhenSent = refreshCount
  try {
    call.claim.assertHeld()
    const answer = withoutGatewaysWord(await call.claim.keep(send(call)), call)
    return { ...answer, isOutdated: () => refreshCount !== refreshCountWhenSent }
  } catch (thrown) {
    throw failureOf(thrown, call.address.pathname)
  }
}

/** The server knows a write by its `event_id`: sent twice, it still counts once. */
function isRepeatable({ method, body }: Call): boolean {
  if (method === 'GET' || method === 'HEAD' || typeof body !== 'string') return false
  try {
    const content: unknown = JSON.parse(body)
    return isRecord(content) && typeof content.event_id === 'string' && content.event_id !== ''
  } catch {
    return false
  }
}

async function transmitWithResends(call: Call): Promise<SentAnswer> {
  const repeatable = isRepeatable(call)
  for (let resends = 0; ; resends += 1) {
    try {
      return await transmit(call)
    } catch (failure) {
      if (!repeatable || !shouldRetryRequest(resends, failure)) throw failure
      await call.claim.keep(sleep(retryDelayMs(resends, failure), call.signal))
    }
  }
}

const expectsEnvelope = ({ address, responseType }: Call): boolean =>
  responseType === 'json' && address.pathname.startsWith('/api/v1/')

const envelopeOf = (answer: ApiAnswer, call: Call): ApiEnvelope | null =>
  expectsEnvelope(call) ? envelopeFrom(answer) : null

/**
 * A gateway may answer in the API's place. Where it calls that a success, nobody knows what became of the call. What it
 * refuses, the API has not refused: that is the gateway's own trouble, and passes.
 */
function withoutGatewaysWord(answer: ApiAnswer, call: Call): ApiAnswer {
  if (!expectsEnvelope(call) || envelopeOf(answer, call)) return answer
  const { status, requestId } = answer
  if (isGood(answer)) {
    throw new HttpClientError('The answer is not of the API', { code: 'ERR_BAD_RESPONSE', requestId })
  }
  // It may be the gateway that checks tokens: then a new one helps.
  const mayBeToken = status === 401 && call.role === 'none'
  return mayBeToken || isRetryableStatus(status) ? answer : { ...answer, status: 502, body: null }
}

function takeSessionExpiry(data: unknown, { claim }: Call): void {
  const session = isRecord(data) ? data.session : undefined
  const expiresAt = isRecord(session) ? session.access_token_expires_at : undefined
  if (typeof expiresAt !== 'string') return
  claim.assertHeld()
  sessionAdapter().scheduleSessionRefresh(expiresAt)
  sessionAdapter().setSessionExpiry(expiresAt)
}

/**
 * Every call of the API. Fails with an `APIError` on any refusal and any failure to get through, and always when the
 * session it was made in has ended meanwhile: what belongs to one learner never reaches another.
 *
 * Whoever reads the answer calls `apiData`. This alone is right where the answer only says that the call went well.
 */
export async function apiRequest(endpoint: string, options: ApiRequestOptions = {}): Promise<ApiResponse> {
  const call = prepareCall(endpoint, options)
  const answer = await recoverFromUnauthorized(await transmitWithResends(call), {
    method: call.method,
    claim: call.claim,
    mayRefresh: !options.skipSessionRefresh && !/\/auth\/(?:refresh|logout)/.test(endpoint),
    resend: () => transmit(call),
    envelopeOf: (received) => envelopeOf(received, call),
  })
  requestUpdateCheckForLatestVersion(answer.headers)

  const envelope = envelopeOf(answer, call)
  if (!isGood(answer) || (envelope && envelope.code !== 0)) {
    const error = apiErrorFrom(answer, envelope, call.address.pathname)
    if (answer.status === 426 && error.code === ERROR_CODES.APP_VERSION_UNSUPPORTED) requireUpdate()
    throw error
  }
  if (!envelope) return responseWithoutEnvelope(answer, call.address.pathname)

  if (call.role === 'refresh') refreshCount += 1
  if (startsStudySession(call.method, call.address.pathname)) {
    if (envelope.data !== undefined) void invalidateBookScopeAfterStart()
  }
  takeSessionExpiry(envelope.data, call)
  return responseFromEnvelope(answer, envelope, call.address.pathname)
}
