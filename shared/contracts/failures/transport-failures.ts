import { APIError } from './api-error'
import { type ClientFailureKind, dispositionForCode } from './client-failure-kinds'
import { HttpClientError } from './http-client-error'

const KIND_OF_TRANSPORT_CODE: ReadonlyMap<string, ClientFailureKind> = new Map([
  ['ERR_NETWORK', 'unreachable'],
  ['ERR_BAD_RESPONSE', 'unreachable'],
  ['ETIMEDOUT', 'timeout'],
  ['ECONNABORTED', 'timeout'],
  ['ERR_CANCELED', 'timeout'],
])

/** Whether the web view itself says that there is no network. False where there is no web view. */
export function isReportedOffline(): boolean {
  const navigator: unknown = Reflect.get(globalThis, 'navigator')
  return (
    typeof navigator === 'object' && navigator !== null && 'onLine' in navigator && navigator.onLine === false
  )
}

/** What the web view throws when a fetch got no answer. */
export function isFetchFailure(error: unknown): boolean {
  return error instanceof TypeError && error.message === 'Failed to fetch'
}

export function isAbortError(error: unknown): boolean {
  return error instanceof Error && error.name === 'AbortError'
}

/** An answer whose body was no JSON: its headers came, but nobody can tell what it said. */
function isUnreadableAnswer(error: HttpClientError): boolean {
  return error.code === 'ERR_BAD_RESPONSE' && error.cause instanceof SyntaxError
}

function kindOfHttpFailure(error: HttpClientError): ClientFailureKind | null {
  if (error.answer && !isUnreadableAnswer(error)) return null
  if (error.code !== undefined) return KIND_OF_TRANSPORT_CODE.get(error.code) ?? null
  return error.message.toLowerCase().includes('timeout') ? 'timeout' : 'unreachable'
}

/** The kind of a failure that kept a request from its answer; null for everything else. */
export function classifyTransportFailure(
  error: unknown,
  offline: boolean = isReportedOffline(),
): ClientFailureKind | null {
  if (error instanceof APIError) {
    return error.statusCode === undefined ? (dispositionForCode(error.code)?.kind ?? null) : null
  }
  let kind: ClientFailureKind | null = null
  if (error instanceof HttpClientError) kind = kindOfHttpFailure(error)
  else if (isAbortError(error)) kind = 'timeout'
  else if (isFetchFailure(error)) kind = 'unreachable'
  return kind && offline ? 'offline' : kind
}
