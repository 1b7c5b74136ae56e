/*
 * Carries a request of the page to the API and brings the answer back without its refresh token.
 * proxyApiRequest validates the request, takes a session generation if the endpoint issues tokens,
 * and freezes the rest in a Call; attemptInServerTime, attempt and transmit then send it, in that
 * order of nesting. The clock, the vault and the generations are shared between requests, so an
 * offset learned by one serves the next, and a sign-in can outdate a refresh that is still under
 * way.
 */
import { createHash } from 'node:crypto'
import type { ProxiedRequest, ProxiedResponse } from '@/shared/contracts/bridge/requests'
import {
  DESKTOP_NETWORK_CODES,
  parseDesktopErrorCode,
  SESSION_SUPERSEDED_MESSAGE,
  toDesktopError,
} from '@/shared/contracts/failures/desktop-errors'
import { makeFeedbackId } from '@/shared/contracts/ids/feedback-id'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { SignatureInput } from '../signer/canonical-text'
import type { RequestSignature } from '../signer/request-signer'
import type { TokenGenerationGuard } from '../tokens/generation-guard'
import type { SessionTokenVault } from '../tokens/session-token-vault'
import { filterResponseHeaders, stripRefreshTokens } from './answers'
import {
  endpointTimeoutMs,
  isLoginTypeEndpoint,
  isRefreshEndpoint,
  isSignedEndpoint,
  isTokenIssuingEndpoint,
  resolveEndpointUrl,
} from './endpoints'
import type { NetworkFailureReporter } from './network-failures'
import { validateProxiedRequest } from './proxied-request'
import {
  computeClockOffset,
  isTimestampExpired401,
  MAX_CLOCK_OFFSET_MS,
  type ServerClock,
} from './server-clock'
import type { ApiAnswer, ApiTransport } from './transport'

export interface ProxyDependencies {
  /**
   * Asked again for every request, so an origin set later takes effect without a new proxy.
   */
  readonly apiOrigin: () => string | null
  readonly appVersion: () => string
  readonly send: ApiTransport
  readonly hardwareId: () => Promise<string>
  readonly sign: (input: SignatureInput) => RequestSignature
  readonly clock: ServerClock
  readonly vault: Pick<SessionTokenVault, 'readSessionTokens' | 'commitSessionTokens'>
  readonly generations: TokenGenerationGuard
  readonly reportNetworkFailure: NetworkFailureReporter
  readonly logError: (message: string, failure: unknown) => void
}

/** One request of the page. A resend repeats it under the same id, and in the same learner's name. */
interface Call {
  readonly request: ProxiedRequest
  readonly requestId: string
  /** As it was when the page asked: somebody else may have signed in before the request is repeated. */
  readonly accessToken: string | undefined
  /**
   * The resolved URL is both signed and sent, so the signature covers the path as it is on the
   * wire, not as the page spelled it.
   */
  readonly address: URL
  readonly body: string | null
  readonly bodySha256: string
}

interface AttemptedAnswer extends ApiAnswer {
  /**
   * The local time just before sending. Together with the time of arrival it brackets the moment
   * to which the server's Date belongs.
   */
  readonly sentAtMs: number
}

/** Sends the page's requests to the API: checks and signs each one, and takes the refresh token out of its answer. */
export function createApiProxy(dependencies: ProxyDependencies) {
  const { clock, generations, vault } = dependencies

  async function signatureHeaders(call: Call, appVersion: string): Promise<Record<string, string>> {
    const deviceId = await dependencies.hardwareId()
    // Whole seconds of the corrected clock. This is read at each transmission, so a repeat picks
    // up an offset stored in between.
    const timestamp = String(Math.floor(clock.correctedNowMs() / 1000))
    const nonce = randomUuid()
    const { signature, signature_version } = dependencies.sign({
      method: call.request.method,
      path: call.address.pathname,
      queryString: call.address.search.slice(1),
      bodySha256: call.bodySha256,
      timestamp,
      nonce,
      deviceId,
      appVersion,
    })
    return {
      'X-QV-Timestamp': timestamp,
      'X-QV-Nonce': nonce,
      'X-QV-Device-Id': deviceId,
      'X-QV-Body-SHA256': call.bodySha256,
      'X-QV-Signature': signature,
      'X-QV-Signature-Version': signature_version,
    }
  }

  async function transmit(call: Call): Promise<AttemptedAnswer> {
    const { address, requestId, accessToken, body, request } = call
    const appVersion = dependencies.appVersion()
    // For an unsigned endpoint the hardware id is not even asked for, so a failure there cannot
    // block the request.
    const signature = isSignedEndpoint(request.endpoint) ? await signatureHeaders(call, appVersion) : {}
    const headers = {
      'Content-Type': 'application/json',
      'X-QV-Client': 'desktop',
      'X-Request-ID': requestId,
      ...signature,
      ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
      'X-App-Version': appVersion,
      'X-Learning-Queue-Sync': '1',
    }
    // Taken from the uncorrected clock, since the offset is measured against it, and after
    // signing, so that waiting for the hardware id does not count as travel time.
    const sentAtMs = clock.localNowMs()
    const answer = await dependencies.send({
      address,
      method: request.method,
      headers,
      body,
      timeoutMs: endpointTimeoutMs(request.endpoint),
      onNetworkFailure: (failure) =>
        dependencies.reportNetworkFailure(failure, {
          method: request.method,
          address,
          requestId,
          appVersion,
        }),
    })
    return { ...answer, sentAtMs }
  }

  async function attempt(call: Call): Promise<AttemptedAnswer> {
    try {
      return await transmit(call)
    } catch (failure) {
      // Converted first, because the code that decides about logging is read from the converted
      // message.
      const desktopError = toDesktopError(failure, 'api-request', call.requestId)
      const code = parseDesktopErrorCode(desktopError.message)
      // Network failures have been logged already, by their reporter.
      if (!DESKTOP_NETWORK_CODES.some((networkCode) => networkCode === code)) {
        dependencies.logError('桌面 API 请求失败', desktopError)
      }
      throw desktopError
    }
  }

  /** Sends the request, and repeats it with a corrected time stamp when the server found the first too old. */
  async function attemptInServerTime(call: Call): Promise<AttemptedAnswer> {
    const answer = await attempt(call)
    // The status is tested first, so that only the body of a 401 is decoded here.
    if (answer.status !== 401 || !isTimestampExpired401(answer.status, textOf(answer))) return answer
    const offsetMs = computeClockOffset(answer.sentAtMs, answer.receivedAtMs, answer.headers.get('date'))
    // Without an offset a repeat would fare no better, so the page gets the 401 itself.
    if (offsetMs === null) return answer
    // Assigned before its size is checked, so the clock also learns of an offset that is too large
    // to go on with.
    clock.offsetMs = offsetMs
    if (Math.abs(offsetMs) > MAX_CLOCK_OFFSET_MS) {
      throw toDesktopError(
        new Error('QV_DESKTOP_ERROR:LOCAL_CLOCK_SKEW_EXCESSIVE'),
        'api-request',
        call.requestId,
      )
    }
    // Calls attempt and not this function again, which limits the repeats to one; a second 401
    // goes back to the page.
    return attempt(call)
  }

  function takeGeneration(endpoint: string): number | null {
    // A sign-in starts a new generation and so outdates the earlier ones, while a refresh only
    // notes the current one and loses to whatever replaces it.
    if (isLoginTypeEndpoint(endpoint)) return generations.beginReplacement()
    return isRefreshEndpoint(endpoint) ? generations.capture() : null
  }

  async function proxyApiRequest(value: unknown, allowRefresh = false): Promise<ProxiedResponse> {
    // Comes first, so that a malformed request cannot outdate a session. The refresh endpoint
    // needs allowRefresh, which is false unless the caller says otherwise.
    const request = validateProxiedRequest(value, allowRefresh)
    const requestId = makeFeedbackId()
    // Taken before the first await, so generations follow the order in which requests were made,
    // not the order of their answers.
    const generation = takeGeneration(request.endpoint)
    const origin = dependencies.apiOrigin()
    if (!origin) throw new Error('Desktop API base URL is unavailable')
    const body = request.method === 'GET' || request.method === 'HEAD' ? null : request.body
    const answer = await attemptInServerTime({
      request,
      requestId,
      accessToken: vault.readSessionTokens().tokens.access_token,
      address: resolveEndpointUrl(request.endpoint, origin),
      body,
      bodySha256: createHash('sha256')
        .update(body ?? '')
        .digest('hex'),
    })

    // The filtered headers are spread last, so a request id from the server replaces the host's
    // own.
    const head = {
      status: answer.status,
      status_text: answer.statusText,
      headers: { 'x-request-id': requestId, ...filterResponseHeaders(answer.headers) },
    }
    const isGoodSignIn =
      answer.status >= 200 && answer.status < 300 && isTokenIssuingEndpoint(request.endpoint)
    const sent = textOf(answer)
    // Refresh tokens are removed from any answer; the flag only decides whether they are also
    // captured for the vault.
    const { text, captured } = stripRefreshTokens(sent, isGoodSignIn)
    if (captured) {
      // The vault is written inside commit, which runs the callback only while the generation is
      // still current.
      const kept =
        generation !== null && generations.commit(generation, () => vault.commitSessionTokens(captured))
      // The whole answer is withheld, because it would give the page an access token of a session
      // that the host did not keep.
      if (!kept) throw toDesktopError(new Error(SESSION_SUPERSEDED_MESSAGE), 'api-request', requestId)
    }
    if (request.response_type === 'json') return { ...head, body: text }
    // Untouched answers return their original bytes: decoding replaces invalid UTF-8, so encoding
    // the text again would damage an image or other binary data.
    return { ...head, body: text === sent ? answer.bytes : new TextEncoder().encode(text) }
  }

  return proxyApiRequest
}

function textOf(answer: ApiAnswer): string {
  return new TextDecoder().decode(answer.bytes)
}
