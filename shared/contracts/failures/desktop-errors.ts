import { isValidRequestId } from '../ids/feedback-id'

/**
 * The codes under which a failure of the host reaches the page. Only the message of an error survives the
 * crossing, so code and request id travel inside it.
 */
export const DESKTOP_ERROR_CODES = [
  'DEVICE_ID_UNAVAILABLE',
  'SIGNATURE_MODULE_UNAVAILABLE',
  'LOCAL_CLOCK_SKEW_EXCESSIVE',
  'OPERATION_SUPERSEDED',
  'UNKNOWN_ERROR',
  'NETWORK_TIMEOUT',
  'SERVER_UNREACHABLE',
  'ERR_BAD_RESPONSE',
] as const
export type DesktopErrorCode = (typeof DESKTOP_ERROR_CODES)[number]

/** The codes that speak of the network, not of this computer. */
export const DESKTOP_NETWORK_CODES = ['NETWORK_TIMEOUT', 'SERVER_UNREACHABLE', 'ERR_BAD_RESPONSE'] as const
export type DesktopNetworkCode = (typeof DESKTOP_NETWORK_CODES)[number]

export type DesktopFailureContext = 'api-request' | 'hardware-id'

/** The messages by which the host's own failures are told apart. */
export const SESSION_SUPERSEDED_MESSAGE = 'Desktop session response superseded'
export const SESSION_UNREADABLE_MESSAGE = 'Desktop refresh token is unavailable'
export const SIGNER_UNAVAILABLE_MESSAGE = 'Native request signer is unavailable'

const PREFIX = 'QV_DESKTOP_ERROR:'
const MAX_CAUSES = 8

const TIMEOUT_NET_ERRORS = ['net::ERR_TIMED_OUT', 'net::ERR_CONNECTION_TIMED_OUT', 'net::ERR_DNS_TIMED_OUT']
const TIMEOUT_CODES = ['ETIMEDOUT', 'ERR_TIMED_OUT']
const UNREACHABLE_CODES = [
  'ERR_NETWORK',
  'ECONNREFUSED',
  'ENOTFOUND',
  'ECONNRESET',
  'ENETUNREACH',
  'EHOSTUNREACH',
  'EAI_AGAIN',
]
const UNREACHABLE_MESSAGES = [
  'err_connection',
  'err_name_not_resolved',
  'err_internet_disconnected',
  'err_address_unreachable',
  'err_network_changed',
  'net::err_',
]

function textField(failure: unknown, field: 'name' | 'message' | 'code'): string {
  if (typeof failure !== 'object' || failure === null) {
    return field === 'message' && typeof failure === 'string' ? failure : ''
  }
  const value: unknown = Reflect.get(failure, field)
  return typeof value === 'string' ? value : ''
}

/** The failure and its causes, outermost first. */
function failureChain(failure: unknown): readonly unknown[] {
  const chain: unknown[] = []
  let next = failure
  while (next !== undefined && next !== null && chain.length < MAX_CAUSES && !chain.includes(next)) {
    chain.push(next)
    next = typeof next === 'object' && 'cause' in next ? next.cause : undefined
  }
  return chain
}

/** The network stack's own name for what happened, or "unknown". */
export function netErrorName(failure: unknown): string {
  const chain = failureChain(failure)
  for (const link of chain) {
    const found = /net::ERR_[A-Z0-9_]+/.exec(textField(link, 'message'))
    if (found) return found[0]
  }
  const codes = chain.map((link) => textField(link, 'code'))
  return codes.findLast((code) => /^(?:E[A-Z0-9]+|ERR_[A-Z0-9_]+)$/.test(code)) ?? 'unknown'
}

export function isTimeoutError(failure: unknown): boolean {
  const message = textField(failure, 'message').toLowerCase()
  return (
    textField(failure, 'name') === 'TimeoutError' ||
    TIMEOUT_NET_ERRORS.includes(netErrorName(failure)) ||
    TIMEOUT_CODES.includes(textField(failure, 'code')) ||
    message.includes('timeout') ||
    message.includes('timed out')
  )
}

export function isUnreachableError(failure: unknown): boolean {
  const message = textField(failure, 'message')
  return (
    UNREACHABLE_CODES.includes(textField(failure, 'code')) ||
    message === 'Failed to fetch' ||
    UNREACHABLE_MESSAGES.some((part) => message.toLowerCase().includes(part))
  )
}

export function desktopFailureCode(failure: unknown, context: DesktopFailureContext): DesktopErrorCode {
  if (context === 'hardware-id') return 'DEVICE_ID_UNAVAILABLE'
  if (textField(failure, 'message') === SESSION_SUPERSEDED_MESSAGE) return 'OPERATION_SUPERSEDED'
  if (failureChain(failure).some((link) => textField(link, 'message').includes(SIGNER_UNAVAILABLE_MESSAGE))) {
    return 'SIGNATURE_MODULE_UNAVAILABLE'
  }
  if (textField(failure, 'code') === 'ERR_BAD_RESPONSE') return 'ERR_BAD_RESPONSE'
  if (isTimeoutError(failure)) return 'NETWORK_TIMEOUT'
  if (isUnreachableError(failure)) return 'SERVER_UNREACHABLE'
  return 'UNKNOWN_ERROR'
}

export interface NetworkFailure {
  readonly code: DesktopNetworkCode
  readonly errorName: string
}

/** Names a failure of the network; null for every other failure. */
export function classifyNetworkFailure(failure: unknown): NetworkFailure | null {
  const failureCode = desktopFailureCode(failure, 'api-request')
  const code = DESKTOP_NETWORK_CODES.find((networkCode) => networkCode === failureCode)
  return code ? { code, errorName: netErrorName(failure) } : null
}

/** The first code in the message, when it is one of ours; the shell puts words of its own in front. */
export function parseDesktopErrorCode(message: string): DesktopErrorCode | null {
  const found = new RegExp(`${PREFIX}([A-Z_]+)`).exec(message)?.[1]
  return DESKTOP_ERROR_CODES.find((code) => code === found) ?? null
}

export function requestIdFromDesktopError(message: string): string | null {
  const found = / request_id=([0-9A-Z]+)/.exec(message)?.[1]
  return isValidRequestId(found) ? found : null
}

/** The failure as the page can decode it. A failure that is already in that form keeps its code and id. */
export function toDesktopError(
  failure: unknown,
  context: DesktopFailureContext,
  requestId: string | null = null,
): Error {
  const message = textField(failure, 'message')
  const carriedCode = context === 'api-request' ? parseDesktopErrorCode(message) : null
  const code = carriedCode ?? desktopFailureCode(failure, context)
  const id = requestIdFromDesktopError(message) ?? (isValidRequestId(requestId) ? requestId : null)
  return new Error(`${PREFIX}${code}${id ? ` request_id=${id}` : ''}`, { cause: failure })
}
