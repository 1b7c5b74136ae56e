/*
 * Sends an API call with fetch and sorts what goes wrong on the way into the codes of
 * HttpClientError. sendDirectly first adds the host's headers, then fetchAnswer runs the request
 * under both the caller's signal and a timeout of its own. Calls with a session role go through
 * runSessionMutation, the others are sent directly. An HTTP error status is no exception here but
 * part of the answer.
 */
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { makeFeedbackId, REQUEST_ID_HEADER } from '@/shared/contracts/ids/feedback-id'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import type { ApiAnswer } from './envelope'
import { readJsonBody } from './json-body'
import { runSessionMutation } from './session-generation'
import type { Transmission } from './transmission'

const TIMEOUT_MS = 30_000

/** What the host would add, for a body that it cannot carry. */
async function attachClientHeaders({ headers, claim }: Transmission): Promise<void> {
  const bridge = getDesktopBridge()
  if (!bridge) return
  headers.set('X-QV-Client', 'desktop')
  if (typeof bridge.getAccessToken !== 'function') return
  const token = await claim.keep(bridge.getAccessToken())
  if (token) headers.set('Authorization', `Bearer ${token}`)
}

async function readAnswer(response: Response, { responseType }: Transmission, requestId: string) {
  // Iterating over Headers gives the names in lower case, as ApiAnswer demands.
  const headers = Object.fromEntries(response.headers)
  const { status, statusText } = response
  const body =
    responseType === 'blob'
      ? await response.blob()
      : readJsonBody({ status, headers, requestId, text: await response.text() })
  return { status, statusText, headers, body, requestId }
}

async function fetchAnswer(transmission: Transmission): Promise<ApiAnswer> {
  const { address, method, headers, body, signal } = transmission
  const requestId = makeFeedbackId()
  headers.set(REQUEST_ID_HEADER, requestId)

  const timeout = new AbortController()
  const timer = setTimeout(() => timeout.abort(), TIMEOUT_MS)
  let headersArrived = false
  try {
    const response = await fetch(address, {
      method,
      headers,
      body,
      credentials: 'include',
      // Another server must get neither password nor token.
      redirect: 'manual',
      signal: signal ? AbortSignal.any([signal, timeout.signal]) : timeout.signal,
    })
    headersArrived = true
    // The browser hides the redirect's status and headers behind this type. Thrown after
    // headersArrived is set, the error ends up as ERR_BAD_RESPONSE.
    if (response.type === 'opaqueredirect') throw new Error('The server redirects')
    // The await keeps a body that breaks off inside this try, and keeps the timer running until
    // the body is read.
    return await readAnswer(response, transmission, requestId)
  } catch (error) {
    // The caller's abort is checked first, so that a cancelled call isn't reported as a network
    // failure.
    if (signal?.aborted) throw signal.reason
    if (error instanceof HttpClientError) throw error
    const facts = { url: address.href, requestId, cause: error }
    // From the first header on, nobody can say that the request was not carried out.
    if (headersArrived)
      throw new HttpClientError('The answer broke off', { code: 'ERR_BAD_RESPONSE', ...facts })
    // Reached only without headers: a timeout while the body is being read has already become
    // ERR_BAD_RESPONSE above.
    if (timeout.signal.aborted)
      throw new HttpClientError('The request timed out', { code: 'ETIMEDOUT', ...facts })
    throw new HttpClientError('The request got no answer', { code: 'ERR_NETWORK', ...facts })
  } finally {
    clearTimeout(timer)
  }
}

/** Sends the request from the page itself: outside the desktop application, or with a body that is no text. */
export async function sendDirectly(transmission: Transmission): Promise<ApiAnswer> {
  await attachClientHeaders(transmission)
  // Nothing is sent until this is called, so runSessionMutation can be handed the request before
  // it starts.
  const send = () => fetchAnswer(transmission)
  return transmission.role === 'none' ? send() : runSessionMutation(transmission.claim.isHeld, send)
}
