import { hashKey } from '@tanstack/react-query'
import { isClientNetworkCode } from '@/shared/contracts/failures/client-failure-kinds'
import type { QueryFailureContext } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'

/** `in-place`: the screen shows it where the data would stand. `blocked-surface`: it covers the page. */
type FailureRoute = 'silent' | 'in-place' | 'notice' | 'blocked-surface'

interface FailureFacts {
  readonly scope: QueryFailureContext['scope']
  /** The caller asked for silence. */
  readonly silent: boolean
  /** The learner has the data already, and it was only to be renewed. */
  readonly backgroundRefresh: boolean
  readonly failure: Pick<NormalizedError, 'displayStrategy'>
}

/** What becomes of a failure that its caller has not kept to itself. */
export function routeFailure({ scope, silent, backgroundRefresh, failure }: FailureFacts): FailureRoute {
  if (silent || failure.displayStrategy === 'silent') return 'silent'
  if (scope === 'secondary') return 'in-place'
  if (failure.displayStrategy !== 'dialog') return 'notice'
  return backgroundRefresh ? 'silent' : 'blocked-surface'
}

/** These are asked for again and again by themselves: without a connection, the next time will do. */
const refreshedInBackground = new Set([hashKey(queryKeys.unreadCount())])

export function routeQueryFailure(
  { scope, silent, queryKey, hasCachedData }: QueryFailureContext,
  failure: NormalizedError,
): FailureRoute {
  const backgroundRefresh =
    hasCachedData && refreshedInBackground.has(hashKey(queryKey)) && isClientNetworkCode(failure.code)
  return routeFailure({ scope, silent, backgroundRefresh, failure })
}
