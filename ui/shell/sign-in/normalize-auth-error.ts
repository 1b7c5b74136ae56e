import type { ErrorMessageTable } from '@/shared/contracts/failures/error-messages'
import { retryAfterMs } from '@/shared/contracts/failures/retry-after'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { formatWait } from '@/ui/core/phrases/durations'
import { authErrorMessages } from './auth-error-messages'

/** What a sign-in screen was doing when a call failed. */
export interface AuthErrorContext {
  readonly action:
    | 'login'
    | 'register'
    | 'send-verification-code'
    | 'request-password-reset'
    | 'reset-password'
}

const COUNTDOWN = '{countdown}'

/** A suggestion that speaks of a wait needs one: the server may name it only in the answer's headers, or not at all. */
function suggestionWithWait(suggestion: string | undefined, error: unknown): string | undefined {
  if (!suggestion?.includes(COUNTDOWN)) return suggestion
  const wait = retryAfterMs(error)
  return wait === null ? undefined : suggestion.replace(COUNTDOWN, formatWait(Math.ceil(wait / 1000)))
}

/** The failure in the words of the sign-in screens, or in the screen's own where it gives some. */
export function normalizeAuthError(
  error: unknown,
  context: AuthErrorContext,
  overrides?: ErrorMessageTable,
): NormalizedError {
  const failure = normalizeError(error, context, { messageMap: { ...authErrorMessages, ...overrides } })
  return { ...failure, suggestion: suggestionWithWait(failure.suggestion, error) }
}
