/*
 * Turns the state of the queue query into what the start button may do: wait, retry, start with a
 * number of words, or explain why there is nothing to start. The checks run in a fixed order, and
 * the first that applies decides.
 */
import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { emptyStateForSkips, type SessionAvailability } from '@/ui/session/plans/availability'
import type { SkipFlags } from '@/ui/session/plans/session-plans'

interface ReadQueue {
  readonly queue: Pick<ReviewQueue, 'words' | 'skipped_total'> | undefined
  readonly isFetching: boolean
  readonly error: Error | null
  readonly refetch: () => unknown
}

/** What starting smart review now, or going on with it, would pass, or why it can't be started. */
export function fsrsPreviewAvailability(
  { queue, isFetching, error, refetch }: ReadQueue,
  skipFlags: Omit<SkipFlags, 'skipMarked'>,
  opening: SessionRecordPeek | null,
): SessionAvailability {
  // Comes before the error and the words, so a retry or a refetch shows as loading and not as the
  // old result.
  if (isFetching) return { state: 'loading' }
  if (error) {
    return { state: 'error', message: normalizeError(error).userMessage, retry: () => void refetch() }
  }
  if (!queue) return { state: 'loading' }
  const { words, skipped_total: skipped } = queue
  if (words.length > 0) {
    // A resumed session counts what is left of its own queue: 4 words at position 1 leave 3,
    // whatever today's queue holds.
    const begun = opening?.kind === 'resumable' ? opening.record : null
    return { state: 'ready', willPass: begun ? begun.queue_total - begun.position : words.length, skipped }
  }
  // Smart review never leaves out words for being known.
  const bySkips = skipped > 0 ? emptyStateForSkips({ ...skipFlags, skipKnown: false }) : null
  return bySkips ?? { state: 'empty', reason: '今天没有到期的词', adjustTarget: null }
}
