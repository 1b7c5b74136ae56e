import { getQueryClient } from '@/ui/core/cache/query-client'
import { isConnectionFailure } from '@/ui/core/connectivity/health-probe'
import { parsePassConflict } from '@/ui/core/outbox/pass-conflict'

/**
 * Writes as the page's other writes, so that it shows their failures. That an attempt has moved on is no failure, and
 * of a lost connection the session tells by itself.
 */
export function withFailuresShown<Answer>(write: () => Promise<Answer>): Promise<Answer> {
  const client = getQueryClient()
  if (!client) return write()
  const silent = (error: unknown) => parsePassConflict(error) !== undefined || isConnectionFailure(error)
  const meta = { silent, recoveryKey: ['day-step'] }
  return client.getMutationCache().build(client, { mutationFn: write, meta, gcTime: 0 }).execute(undefined)
}
