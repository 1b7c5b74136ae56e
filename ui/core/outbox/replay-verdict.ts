import { APIError, InvalidResponseError } from '@/shared/contracts/failures/api-error'
import { dispositionForCode, type OfflineQueuePolicy } from '@/shared/contracts/failures/client-failure-kinds'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { messageEntryFor } from '@/shared/contracts/failures/error-messages'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { normalizeError } from '@/ui/core/failures/normalize-error'

/**
 * What a failure means for a judgment: "replay" sends it again later, "fail" gives it up, "discard" forgets this
 * attempt and leaves it as it was.
 */
export type ReplayVerdict = OfflineQueuePolicy

/** Statuses that speak of the sign-in session, the version or the server, and not of the judgment. */
const PASSING_STATUSES = [401, 408, 426, 429]

export function classifyReplayFailure(error: unknown, eventId?: string): ReplayVerdict {
  // It may have arrived. Sent again, the server recognises it by its event id, whatever was wrong with the answer.
  if (error instanceof InvalidResponseError && eventId) return 'replay'
  if (error instanceof APIError) {
    const local = dispositionForCode(error.code)
    if (local) return local.offlineQueue
    if (error.code === ERROR_CODES.REQUEST_SIGNATURE_INVALID) return 'fail'
    const ofCode = messageEntryFor(error.code)?.offlineReplay
    if (ofCode) return ofCode
  }
  const status = httpStatusOf(error)
  if (status !== undefined) return PASSING_STATUSES.includes(status) || status >= 500 ? 'replay' : 'fail'
  return normalizeError(error).retryable ? 'replay' : 'fail'
}
