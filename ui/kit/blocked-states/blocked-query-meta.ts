import type { FailureMeta } from '@/ui/core/cache/failure-dispatch'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { isBlockedStateCode } from './blocked-states-by-code'

/** For reads whose screen shows by itself what blocks it; every other failure the page shows as usual. */
export const blockedQueryMeta: FailureMeta = {
  silent: (error) => isBlockedStateCode(normalizeError(error).code),
}
