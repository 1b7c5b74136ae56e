import { APIError } from '@/shared/contracts/failures/api-error'
import { dispositionForCode, isClientNetworkCode } from '@/shared/contracts/failures/client-failure-kinds'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { messageEntryFor } from '@/shared/contracts/failures/error-messages'
import { RETRY_AFTER_CEILING_MS, retryAfterMs } from '@/shared/contracts/failures/retry-after'
import {
  isAbortError,
  isFetchFailure,
  isReportedOffline,
} from '@/shared/contracts/failures/transport-failures'

/** Statuses that usually pass by themselves. */
export const RETRYABLE_STATUSES: readonly number[] = [408, 429, 500, 502, 503, 504]

const MAX_RESENDS = 3
const FIRST_DELAY_MS = 1000
const LONGEST_DELAY_MS = 30_000

export function isRetryableStatus(status: number | undefined): boolean {
  return status !== undefined && RETRYABLE_STATUSES.includes(status)
}

function isFinal(error: unknown): boolean {
  if (isAbortError(error) || isReportedOffline()) return true
  if ((retryAfterMs(error) ?? 0) > RETRY_AFTER_CEILING_MS) return true
  if (!(error instanceof APIError)) return false
  // Without "retryable" the learner is offered no retry, but the automatic one stays.
  return (
    error.code === ERROR_CODES.CONTENT_EXPORT_RATE_LIMITED || messageEntryFor(error.code)?.retryable === false
  )
}

/** Whether to send again by itself. `resends` counts those already made. */
export function shouldRetryRequest(resends: number, error: unknown): boolean {
  if (isFinal(error)) return false
  if (error instanceof APIError) {
    if (isClientNetworkCode(error.code)) return resends === 0
    const disposition = dispositionForCode(error.code)
    if (disposition) return disposition.retryable && resends === 0
  }
  if (resends >= MAX_RESENDS) return false
  return error instanceof APIError ? isRetryableStatus(error.statusCode) : isFetchFailure(error)
}

/** How long to wait before that, spread out so that a server that just came back isn't hit by everybody at once. */
export function retryDelayMs(resends: number, error: unknown, random: () => number = Math.random): number {
  const base = Math.min(FIRST_DELAY_MS * 2 ** resends, LONGEST_DELAY_MS)
  const isGateway = error instanceof APIError && (error.statusCode === 502 || error.statusCode === 503)
  const asked = retryAfterMs(error)
  if (asked !== null) {
    const wait = isGateway ? Math.max(asked, base) : asked
    return Math.min(wait + random() * 1000, RETRY_AFTER_CEILING_MS)
  }
  return isGateway ? Math.min(base * (1 + random()), LONGEST_DELAY_MS) : base
}
