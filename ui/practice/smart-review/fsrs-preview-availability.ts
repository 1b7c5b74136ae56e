import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { emptyStateForSkips, type SessionAvailability } from '@/ui/session/plans/availability'
import type { SkipFlags } from '@/ui/session/plans/session-plans'

interface ReadQueue {
  readonly queue: Pick<ReviewQueue, 'words' | 'skipped_total'> | undefined
  readonly isFetching: boolean
  readonly error: Error | null
  readonly refetch: () => unknown
}

/** What starting smart review now would pass, or why it can't be started. */
export function fsrsPreviewAvailability(
  { queue, isFetching, error, refetch }: ReadQueue,
  skipFlags: Omit<SkipFlags, 'skipMarked'>,
): SessionAvailability {
  if (isFetching) return { state: 'loading' }
  if (error) {
    return { state: 'error', message: normalizeError(error).userMessage, retry: () => void refetch() }
  }
  if (!queue) return { state: 'loading' }
  const { words, skipped_total: skipped } = queue
  if (words.length > 0) return { state: 'ready', willPass: words.length, skipped }
  // Smart review never leaves out words for being known.
  const bySkips = skipped > 0 ? emptyStateForSkips({ ...skipFlags, skipKnown: false }) : null
  return bySkips ?? { state: 'empty', reason: '今天没有到期的词', adjustTarget: null }
}
