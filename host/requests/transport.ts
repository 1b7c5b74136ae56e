import {
  classifyNetworkFailure,
  type NetworkFailure,
  toDesktopError,
} from '@/shared/contracts/failures/desktop-errors'

/** The shell's network stack. Unlike Node's, it has a cache. */
export type Fetch = (
  address: string,
  init: RequestInit & { cache: 'no-store'; redirect: 'error' },
) => Promise<Response>

export interface Transmission {
  readonly address: URL
  readonly method: string
  readonly headers: Readonly<Record<string, string>>
  readonly body: string | null
  readonly timeoutMs: number
  readonly onNetworkFailure?: (failure: NetworkFailure) => void
}

export interface ApiAnswer {
  readonly status: number
  readonly statusText: string
  readonly headers: Headers
  readonly bytes: Uint8Array
  /** When the headers arrived. */
  readonly receivedAtMs: number
}

export type ApiTransport = (transmission: Transmission) => Promise<ApiAnswer>

function withCode(code: string, cause: unknown): Error {
  const message = cause instanceof Error ? cause.message : String(cause)
  return Object.assign(new Error(message, { cause }), { code })
}

/** A refused redirect has no code or name of its own, only words. */
function isRefusedRedirect(failure: unknown): boolean {
  if (!(failure instanceof Error)) return false
  return /redirect/i.test(failure.message) || isRefusedRedirect(failure.cause)
}

/** Gives the failure the code by which the shared rules recognise it; `fetch` itself gives none. */
function namedFailure(failure: unknown, headersArrived: boolean): unknown {
  if (headersArrived || isRefusedRedirect(failure)) return withCode('ERR_BAD_RESPONSE', failure)
  const lostConnection = failure instanceof TypeError && /fetch/i.test(failure.message)
  return lostConnection ? withCode('ERR_NETWORK', failure) : failure
}

/** Sends one request over the shell's network stack. Every HTTP status is an answer. */
export function createApiTransport(fetch: Fetch, nowMs: () => number = Date.now): ApiTransport {
  return async ({ address, method, headers, body, timeoutMs, onNetworkFailure }) => {
    const deadline = AbortSignal.timeout(timeoutMs)
    let headersArrived = false
    try {
      const response = await fetch(address.href, {
        method,
        headers,
        body,
        credentials: 'omit',
        cache: 'no-store',
        // A redirect would hand password, signature and token to whatever server it names.
        redirect: 'error',
        signal: deadline,
      })
      const receivedAtMs = nowMs()
      headersArrived = true
      const bytes = new Uint8Array(await response.arrayBuffer())
      const { status, statusText } = response
      return { status, statusText, headers: response.headers, bytes, receivedAtMs }
    } catch (cause) {
      const failure = namedFailure(deadline.aborted ? deadline.reason : cause, headersArrived)
      const networkFailure = classifyNetworkFailure(failure)
      if (networkFailure) {
        try {
          onNetworkFailure?.(networkFailure)
        } catch {
          // What counts is the request's own failure.
        }
      }
      throw toDesktopError(failure, 'api-request')
    }
  }
}
