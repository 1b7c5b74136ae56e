import type { QueryFailureContext } from '@/ui/core/cache/failure-dispatch'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'

/** `in-place`: the screen shows it where the data would stand. `blocked-surface`: it covers the page. */
type FailureRoute = 'silent' | 'in-place' | 'notice' | 'blocked-surface'

interface FailureFacts extends Pick<QueryFailureContext, 'scope' | 'silent' | 'isRenewal'> {
  readonly failure: Pick<NormalizedError, 'displayStrategy'>
}

/** What becomes of a failure that its caller has not kept to itself. */
export function routeFailure({ scope, silent, isRenewal, failure }: FailureFacts): FailureRoute {
  if (silent || failure.displayStrategy === 'silent') return 'silent'
  if (scope === 'secondary') return 'in-place'
  if (failure.displayStrategy !== 'dialog') return 'notice'
  return isRenewal ? 'silent' : 'blocked-surface'
}
