import { REFRESH_ENDPOINT } from '@/shared/contracts/account/session-endpoints'
import { RefreshResult } from '@/shared/contracts/account/sign-in'
import { APIError } from '@/shared/contracts/failures/api-error'
import { SESSION_UNREADABLE_MESSAGE } from '@/shared/contracts/failures/desktop-errors'
import { apiData } from '@/ui/core/api/api-data'
import { isRetryableStatus } from '@/ui/core/api/retry-policy'
import type { SessionAdapter } from '@/ui/core/api/session-adapter'
import { captureSession, isSessionCurrent, type SessionGeneration } from '@/ui/core/api/session-generation'
import { sleep } from '@/ui/core/api/transmission'
import { isConnectionFailure } from '@/ui/core/connectivity/health-probe'
import { reportRequestFailure } from '@/ui/core/connectivity/network-status'
import { isAuthenticatedNow, isLearnerConfirmed, setAuth, setSessionExpiry } from './auth-store'
import { logoutToFreshPage } from './local-logout'
import { armRefreshTimer, cancelScheduledRefresh } from './refresh-timer'
import { normalizeRevocationReason, reportSessionRevoked } from './session-revocation'

const REFRESH_LEAD_MS = 300_000
const REFRESH_RETRY_DELAYS_MS = [2500, 8000]
const REFRESH_FALLBACK_DELAY_MS = 60_000
/**
 * After a refresh without an answer: the server may have changed the session's tokens all the same, and gives them once
 * more only for a minute.
 */
const UNANSWERED_REFRESH_DELAY_MS = 10_000
const LOST_TOKENS_KEPT_MS = 60_000
/** To a clock that runs ahead every fresh token looks expired; that must not lead to endless refreshing. */
const REFRESH_SPACING_MS = 60_000

export type RefreshTrigger = 'manual' | 'retry' | 'scheduler'

type AttemptResult =
  | { readonly kind: 'settled'; readonly refreshed: boolean }
  | { readonly kind: 'transient' | 'terminal'; readonly failure: unknown }

interface RunningRefresh {
  readonly session: SessionGeneration
  readonly promise: Promise<boolean>
}

let runningRefresh: RunningRefresh | null = null
let lastRefreshAt = 0
let lastUnansweredAt = Number.NEGATIVE_INFINITY

const refreshOnSchedule = () => void refreshToken('scheduler')

/** Plans the refresh that comes before the access token ends; without an end there is none. */
export function scheduleSessionRefresh(expiresAt: string | null): void {
  cancelScheduledRefresh()
  const untilLead = Date.parse(expiresAt ?? '') - Date.now() - REFRESH_LEAD_MS
  if (Number.isNaN(untilLead)) return
  const untilAllowed = Math.min(lastRefreshAt + REFRESH_SPACING_MS - Date.now(), REFRESH_SPACING_MS)
  armRefreshTimer(Math.max(0, untilLead, untilAllowed), refreshOnSchedule)
}

/** True when a fresh access token is in place. Whoever asks while a refresh runs shares it. */
export async function refreshToken(trigger: RefreshTrigger = 'manual'): Promise<boolean> {
  const session = captureSession()
  // Signed out there is nothing to renew, and a refusal would load the sign-in page over itself.
  if (session === null || !isAuthenticatedNow()) return false
  if (runningRefresh?.session === session) return runningRefresh.promise
  const refresh = { session, promise: refreshWithRetries(session, trigger) }
  runningRefresh = refresh
  try {
    return await refresh.promise
  } finally {
    if (runningRefresh === refresh) runningRefresh = null
  }
}

/** Has the server say who is signed in, unless it has done so since the page started. False when it did not. */
export async function confirmLearner(): Promise<boolean> {
  if (!isLearnerConfirmed()) await refreshToken()
  return isLearnerConfirmed()
}

async function refreshWithRetries(session: SessionGeneration, trigger: RefreshTrigger): Promise<boolean> {
  for (const [attempt, delay] of [...REFRESH_RETRY_DELAYS_MS, null].entries()) {
    const result = await attemptRefresh(session, trigger)
    if (result.kind === 'settled') return result.refreshed
    reportRequestFailure(result.failure)
    if (attempt > 0 && isSessionUnreadable(result.failure)) {
      await logoutToFreshPage()
      return false
    }
    if (isConnectionFailure(result.failure)) lastUnansweredAt = performance.now()
    if (result.kind === 'terminal' || delay === null) break
    await sleep(delay)
    if (!isSessionCurrent(session)) return false
  }
  // A server that refuses for the moment has not said yet what became of the tokens.
  const areTokensKept = performance.now() - lastUnansweredAt < LOST_TOKENS_KEPT_MS
  armRefreshTimer(areTokensKept ? UNANSWERED_REFRESH_DELAY_MS : REFRESH_FALLBACK_DELAY_MS, refreshOnSchedule)
  return false
}

/** The host holds a session that it can't read. Unless that passes at once, only a new sign-in helps. */
function isSessionUnreadable(failure: unknown): boolean {
  return failure instanceof Error && failure.message.includes(SESSION_UNREADABLE_MESSAGE)
}

async function attemptRefresh(session: SessionGeneration, trigger: RefreshTrigger): Promise<AttemptResult> {
  const superseded: AttemptResult = { kind: 'settled', refreshed: false }
  try {
    const renewed = await apiData(RefreshResult, '刷新登录', REFRESH_ENDPOINT, { method: 'POST', body: '{}' })
    if (!isSessionCurrent(session)) return superseded
    const { user } = renewed
    const sessionExpiresAt = renewed.session?.access_token_expires_at ?? null
    lastRefreshAt = Date.now()
    if (user) setAuth(user, sessionExpiresAt)
    else if (sessionExpiresAt) setSessionExpiry(sessionExpiresAt)
    scheduleSessionRefresh(sessionExpiresAt)
    return { kind: 'settled', refreshed: true }
  } catch (failure) {
    if (!isSessionCurrent(session)) return superseded
    logFailure(failure, trigger)
    if (failure instanceof APIError && failure.statusCode === 401) {
      await logoutToFreshPage()
      return superseded
    }
    const isPassing = !(failure instanceof APIError) || isRetryableStatus(failure.statusCode)
    return { kind: isPassing ? 'transient' : 'terminal', failure }
  }
}

function logFailure(failure: unknown, trigger: RefreshTrigger): void {
  console.error('Token刷新失败', {
    trigger,
    error_type: failure instanceof Error ? failure.name : 'unknown',
    ...(failure instanceof APIError && { status_code: failure.statusCode, error_code: failure.code }),
  })
}

/** What the API client is given at the start of the page. */
export const pageSessionAdapter: SessionAdapter = {
  refreshToken,
  scheduleSessionRefresh,
  cancelScheduledRefresh,
  setSessionExpiry,
  onAuthFailure: logoutToFreshPage,
  onSessionRevoked(reason) {
    cancelScheduledRefresh()
    reportSessionRevoked(normalizeRevocationReason(reason))
  },
}
