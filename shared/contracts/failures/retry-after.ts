import { APIError } from './api-error'

/** The longest wait a caller honours by itself. */
export const RETRY_AFTER_CEILING_MS = 60_000

/** How long the server asks us to wait, given in seconds or as a date; null when it does not say. */
export function retryAfterMs(error: unknown, now: number = Date.now()): number | null {
  const value = error instanceof APIError ? error.responseMeta?.['retry-after']?.trim() : undefined
  if (!value) return null
  const seconds = Number(value)
  const wait = Number.isFinite(seconds) ? Math.round(seconds * 1000) : Date.parse(value) - now
  return wait > 0 ? wait : null
}
