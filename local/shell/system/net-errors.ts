/**
 * Translates failures of Node's `fetch` into errors that read like Chromium's. `netError` follows
 * the chain of causes and takes the first code that the table or the `HPE_` rule knows; a chain
 * without one ends as `net::ERR_FAILED`.
 */
const NAMES: Readonly<Record<string, string>> = {
  ECONNREFUSED: 'ERR_CONNECTION_REFUSED',
  ECONNRESET: 'ERR_CONNECTION_RESET',
  EPIPE: 'ERR_CONNECTION_CLOSED',
  UND_ERR_SOCKET: 'ERR_EMPTY_RESPONSE',
  ENOTFOUND: 'ERR_NAME_NOT_RESOLVED',
  EAI_AGAIN: 'ERR_INTERNET_DISCONNECTED',
  ENETUNREACH: 'ERR_INTERNET_DISCONNECTED',
  ENETDOWN: 'ERR_INTERNET_DISCONNECTED',
  EHOSTUNREACH: 'ERR_ADDRESS_UNREACHABLE',
  ETIMEDOUT: 'ERR_CONNECTION_TIMED_OUT',
  UND_ERR_CONNECT_TIMEOUT: 'ERR_CONNECTION_TIMED_OUT',
  UND_ERR_HEADERS_TIMEOUT: 'ERR_TIMED_OUT',
  UND_ERR_BODY_TIMEOUT: 'ERR_TIMED_OUT',
  CERT_HAS_EXPIRED: 'ERR_CERT_DATE_INVALID',
  CERT_NOT_YET_VALID: 'ERR_CERT_DATE_INVALID',
  ERR_TLS_CERT_ALTNAME_INVALID: 'ERR_CERT_COMMON_NAME_INVALID',
  DEPTH_ZERO_SELF_SIGNED_CERT: 'ERR_CERT_AUTHORITY_INVALID',
  SELF_SIGNED_CERT_IN_CHAIN: 'ERR_CERT_AUTHORITY_INVALID',
  UNABLE_TO_VERIFY_LEAF_SIGNATURE: 'ERR_CERT_AUTHORITY_INVALID',
}

/** Chromium's name for a failure that Node's network stack has reported. */
export function netError(failure: unknown): Error {
  // `fetch` wraps the socket's error: a `TypeError` without a code comes first, then its cause
  // with `ECONNREFUSED`, which gives `net::ERR_CONNECTION_REFUSED`.
  for (let cause = failure; cause instanceof Error; cause = cause.cause) {
    // This failure is known by its message, and its answer carries no `net::` prefix.
    if (cause.message === 'unexpected redirect') {
      return new Error("Attempted to redirect, but redirect policy was 'error'")
    }
    const code = 'code' in cause ? String(cause.code) : ''
    // `HPE_` begins the codes of Node's HTTP parser.
    const name = NAMES[code] ?? (code.startsWith('HPE_') ? 'ERR_INVALID_HTTP_RESPONSE' : null)
    if (name) return new Error(`net::${name}`)
  }
  return new Error('net::ERR_FAILED')
}
