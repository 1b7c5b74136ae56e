/*
 * Listens to both caches of a query client for failures that say reviewing is locked. The caller
 * has to run the returned function to end both subscriptions.
 */
import { hashKey, type QueryClient } from '@tanstack/react-query'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import type { CacheKey } from '@/ui/core/cache/query-keys'
import { hasErrorCode, normalizeError } from '@/ui/core/failures/normalize-error'

export const saysReviewLocked = (error: unknown): boolean =>
  hasErrorCode(normalizeError(error), ERROR_CODES.REVIEW_MODE_LOCKED)

/** Calls back when anything but the read of the access itself is refused because reviewing is locked. */
export function watchReviewLocked(
  client: QueryClient,
  accessKey: CacheKey,
  onLocked: () => void,
): () => void {
  // The callback may read the access again; if that read's own refusal counted, each would start
  // the next.
  const accessHash = hashKey(accessKey)
  const stopReads = client.getQueryCache().subscribe((event) => {
    // An attempt that will be retried is reported as 'failed', so only the final error gets
    // through.
    if (event.type !== 'updated' || event.action.type !== 'error') return
    if (event.query.queryHash !== accessHash && saysReviewLocked(event.action.error)) onLocked()
  })
  const stopWrites = client.getMutationCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'error') return
    if (saysReviewLocked(event.action.error)) onLocked()
  })
  return () => {
    stopReads()
    stopWrites()
  }
}
