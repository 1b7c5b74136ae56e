/*
 * Sends an API call through the desktop host and turns the host's reply into the same ApiAnswer
 * that a direct fetch gives. sendViaDesktopBridge wraps askHost so that host failures are decoded
 * first, then runs it under the caller's abort signal. Only a reply that has arrived reaches
 * readReply, which builds a blob or has the JSON parsed. The HTTP status is passed on without
 * being judged here.
 */
import { REFRESH_ENDPOINT } from '@/shared/contracts/account/session-endpoints'
import type { DesktopBridge } from '@/shared/contracts/bridge/desktop'
import { PROXIED_METHODS, type ProxiedResponse } from '@/shared/contracts/bridge/requests'
import { APIError } from '@/shared/contracts/failures/api-error'
import { clientFailureForCode } from '@/shared/contracts/failures/client-failures'
import {
  type DesktopErrorCode,
  parseDesktopErrorCode,
  requestIdFromDesktopError,
} from '@/shared/contracts/failures/desktop-errors'
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { REQUEST_ID_KEY } from '@/shared/contracts/ids/feedback-id'
import { isRecord } from '@/shared/contracts/values/record'
import { APP_VERSION_HEADER } from '@/ui/core/desktop/app-version'
import type { ApiAnswer } from './envelope'
import { readJsonBody } from './json-body'
import { noticeSilence, readUntilAnswered } from './silent-calls'
import { type Transmission, untilAborted } from './transmission'

/** A network failure looks the same to the page whichever process ran into it. */
const NETWORK_CAUSES: Partial<Record<DesktopErrorCode, string>> = {
  ERR_BAD_RESPONSE: 'ERR_BAD_RESPONSE',
  NETWORK_TIMEOUT: 'ETIMEDOUT',
  SERVER_UNREACHABLE: 'ERR_NETWORK',
}

/** Only the message of a host's failure reaches the page, so it carries the code and the request id. */
function decodeHostFailure(failure: unknown): unknown {
  const message = isRecord(failure) && typeof failure.message === 'string' ? failure.message : ''
  const code = parseDesktopErrorCode(message)
  // A failure whose message yields no code is handed back as it came.
  if (!code) return failure
  const requestId = requestIdFromDesktopError(message) ?? undefined
  // NETWORK_TIMEOUT becomes ETIMEDOUT, for example, the code that the direct transport gives for
  // its own timeout, so callers need only one check.
  const networkCause = NETWORK_CAUSES[code]
  if (networkCause) return new HttpClientError(message, { code: networkCause, requestId, cause: failure })
  // A code without a ready client failure becomes a plain APIError, whose details hold the request
  // id only when there is one.
  const error =
    clientFailureForCode(code, message, requestId) ??
    new APIError(message, code, undefined, requestId && { [REQUEST_ID_KEY]: requestId })
  error.failureOrigin = 'desktop-main'
  return error
}

function askHost(bridge: DesktopBridge, transmission: Transmission): Promise<ProxiedResponse> {
  const { endpoint, method, headers, body, responseType } = transmission
  // Refreshing has a bridge call of its own, which takes nothing from the transmission.
  if (endpoint === REFRESH_ENDPOINT) return bridge.refreshSession()
  return bridge.request({
    endpoint,
    method: PROXIED_METHODS.find((proxied) => proxied === method) ?? 'GET',
    body: typeof body === 'string' ? body : null,
    response_type: responseType,
    app_version: headers.get(APP_VERSION_HEADER),
  })
}

function readReply(reply: ProxiedResponse, { responseType }: Transmission): ApiAnswer {
  const { status, status_text: statusText, headers, body } = reply
  const requestId = headers['x-request-id']
  if (responseType === 'blob') {
    const bytes = typeof body === 'string' ? body : new Uint8Array(body)
    const blob = new Blob([bytes], { type: headers['content-type'] ?? '' })
    return { status, statusText, headers, body: blob, requestId }
  }
  // Bytes are decoded as UTF-8, the default of TextDecoder.
  const text = typeof body === 'string' ? body : new TextDecoder().decode(body)
  return { status, statusText, headers, body: readJsonBody({ status, headers, requestId, text }), requestId }
}

/** Has the host send the request, which signs it and adds the learner's token. */
export async function sendViaDesktopBridge(
  bridge: DesktopBridge,
  transmission: Transmission,
): Promise<ApiAnswer> {
  const { method, responseType, signal } = transmission
  const ask = () =>
    askHost(bridge, transmission).catch((failure: unknown) => {
      // Decoding sits inside ask, so readUntilAnswered also sees the decoded failure and not the
      // host's raw one.
      throw decodeHostFailure(failure)
    })
  // Only JSON reads go through readUntilAnswered. Calls with another method, and blobs, go
  // straight to ask.
  const isRead = method === 'GET' && responseType === 'json'
  const answer = untilAborted(signal, isRead ? () => readUntilAnswered(transmission, ask) : ask)
  const reply = await noticeSilence(answer)
  return readReply(reply, transmission)
}
