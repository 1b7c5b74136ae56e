import { REFRESH_ENDPOINT, SIGN_IN_ENDPOINTS } from '@/shared/contracts/account/session-endpoints'
import { APIError } from '@/shared/contracts/failures/api-error'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'

/** Written into the page when it is built. */
declare const __API_ORIGIN__: string | undefined

const DEVELOPMENT_ORIGIN = 'http://127.0.0.1:8000'
const API_ORIGIN = (typeof __API_ORIGIN__ === 'string' && __API_ORIGIN__) || DEVELOPMENT_ORIGIN

/** An id may come from outside. One that is "." or ".." would lead to another endpoint, and can't be encoded. */
const hasDotStep = (endpoint: string) => /^[^?#]*\/\.{1,2}(?:[/?#]|$)/.test(endpoint)

/** The full address of an endpoint. Another server must never get a request that carries the learner's token. */
export function resolveApiAddress(endpoint: string, origin: string = API_ORIGIN): URL {
  if (hasDotStep(endpoint)) throw new APIError('没有这样的地址', ERROR_CODES.NOT_FOUND)
  const address = new URL(endpoint, origin)
  if (address.origin !== new URL(origin).origin) {
    throw new Error(`The API client sends nothing to ${address.origin}`)
  }
  return address
}

export const LOGOUT_ENDPOINT = '/api/v1/user/auth/logout'

/** What a call does to the sign-in session: `replacement` signs somebody in. */
export type SessionRole = 'none' | 'replacement' | 'logout' | 'refresh'

export function sessionRoleOf(method: string, path: string): SessionRole {
  if (method !== 'POST') return 'none'
  if (SIGN_IN_ENDPOINTS.includes(path)) return 'replacement'
  if (path === LOGOUT_ENDPOINT) return 'logout'
  return path === REFRESH_ENDPOINT ? 'refresh' : 'none'
}

const SESSION_STARTS =
  /^\/api\/v1\/user\/(?:session-records\/start|learning-sessions\/start|learning\/day\/[^/]+\/start)$/

/** Whether the call begins a study session, after which other words may count as covered. */
export function startsStudySession(method: string, path: string): boolean {
  return method === 'POST' && SESSION_STARTS.test(path)
}
