import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import type { BlockedState } from '@/ui/kit/blocked-states/blocked-state'
import { blockedStateForCode, TRANSIENT_BLOCK_CODES } from '@/ui/kit/blocked-states/blocked-states-by-code'

/** What replaces the one line above the form; a trouble that passes keeps the words of the sign-in screens. */
export function authBlockedState(
  { code, rawDetail: detail }: NormalizedError,
  lockSecondsRemaining?: number | null,
): BlockedState | null {
  return TRANSIENT_BLOCK_CODES.has(code) ? null : blockedStateForCode(code, { detail, lockSecondsRemaining })
}
