import type { Query, QueryClient } from '@tanstack/react-query'
import { queryFailureContext } from '@/ui/core/cache/failure-dispatch'
import { isUnanswered } from '@/ui/core/connectivity/unanswered-reads'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { routeFailure } from './failure-routing'

/** Whether the page stays covered because of this read: it got no answer, and its screen shows nothing without one. */
function isBlocked(query: Query): boolean {
  if (!isUnanswered(query)) return false
  const { error } = query.state
  try {
    return (
      routeFailure({ ...queryFailureContext(query, error), failure: normalizeError(error) }) ===
      'blocked-surface'
    )
  } catch {
    return true
  }
}

/** The failures of the reads that keep the page covered. */
export const blockingFailures = (client: QueryClient): readonly unknown[] =>
  client
    .getQueryCache()
    .findAll({ type: 'active', predicate: isBlocked })
    .map(({ state }) => state.error)

/** Reads once more what got no answer, also where a screen tells of it in its place. */
export const refetchUnanswered = (client: QueryClient): Promise<void> =>
  client.refetchQueries({ type: 'active', predicate: isUnanswered })
