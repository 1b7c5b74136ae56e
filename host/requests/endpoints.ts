import { REFRESH_ENDPOINT, SIGN_IN_ENDPOINTS } from '@/shared/contracts/account/session-endpoints'

const PING_ENDPOINT = '/api/health/ping'
const SUPPORT_CONTACT_ENDPOINT = '/api/v1/user/identity/support-contact'

export const UNSUPPORTED_ENDPOINT = 'Unsupported desktop API endpoint'

/**
 * The path that the server will recognise, however the address is spelled: without query, dots, escapes and
 * superfluous slashes.
 */
function endpointPath(endpoint: string): string {
  const placeholder = 'https://api.invalid'
  if (!URL.canParse(endpoint, placeholder)) return ''
  const { pathname } = new URL(endpoint, placeholder)
  try {
    return decodeURIComponent(pathname).replace(/\/+/g, '/').replace(/\/$/, '')
  } catch {
    return pathname
  }
}

export function isRefreshEndpoint(endpoint: string): boolean {
  return endpointPath(endpoint) === REFRESH_ENDPOINT
}

/** Whether a successful answer begins a new session. */
export function isLoginTypeEndpoint(endpoint: string): boolean {
  return SIGN_IN_ENDPOINTS.includes(endpointPath(endpoint))
}

export function isTokenIssuingEndpoint(endpoint: string): boolean {
  return isLoginTypeEndpoint(endpoint) || isRefreshEndpoint(endpoint)
}

/** A learner whose computer cannot sign requests must still be able to reach support. */
export function isSignedEndpoint(endpoint: string): boolean {
  return endpointPath(endpoint) !== SUPPORT_CONTACT_ENDPOINT
}

export function endpointTimeoutMs(endpoint: string): number {
  if (endpoint === REFRESH_ENDPOINT) return 8_000
  if (endpoint === PING_ENDPOINT) return 5_000
  return 60_000
}

/** Fails for every address that is not under the API's own origin and path. */
export function resolveEndpointUrl(endpoint: string, origin: string): URL {
  if (!/^https?:\/\//.test(origin)) throw new Error('Unsupported desktop API base URL')
  const base = new URL(`${origin}/`)
  if (!URL.canParse(endpoint, base.href)) throw new Error(UNSUPPORTED_ENDPOINT)
  const address = new URL(endpoint, base)
  if (address.origin !== base.origin || !address.pathname.startsWith('/api/')) {
    throw new Error(UNSUPPORTED_ENDPOINT)
  }
  return address
}
