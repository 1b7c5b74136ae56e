import type { Query, QueryClient } from '@tanstack/react-query'
import { queryFailureContext } from '@/ui/core/cache/failure-dispatch'
import { classifyProbeFailure } from '@/ui/core/connectivity/health-probe'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { routeQueryFailure } from './failure-routing'

/** Whether the page stays covered because of this read: it got no answer, and its screen shows nothing without one. */
function isBlocked(query: Query): boolean {
  const { status, error } = query.state
  if (status !== 'error') return false
  try {
    if (classifyProbeFailure(error) === 'ignored') return false
    return routeQueryFailure(queryFailureContext(query, error), normalizeError(error)) === 'blocked-surface'
  } catch {
    return true
  }
}

/** Reads once more what got no answer; gives the failures of those that still get none. */
export async function refetchBlockedQueries(client: QueryClient): Promise<readonly unknown[]> {
  const blocked = { type: 'active', predicate: isBlocked } as const
  await client.refetchQueries(blocked)
  return client
    .getQueryCache()
    .findAll(blocked)
    .map(({ state }) => state.error)
}
