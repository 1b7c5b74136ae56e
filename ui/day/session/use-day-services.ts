import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import { invalidateDayPreview } from '@/ui/core/cache/invalidation'
import { isConnectionFailure } from '@/ui/core/connectivity/health-probe'
import { checkReachable } from '@/ui/core/connectivity/network-status'
import { parsePassConflict } from '@/ui/core/outbox/pass-conflict'
import { requestOutboxSync } from '@/ui/core/outbox/use-offline-sync'
import { waitingJudgments } from '@/ui/session/day-attempt/waiting-judgments'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import { postReviewCompletion } from '@/ui/session/endpoints/review-completion'
import type { DaySurroundings } from './day-run'

/**
 * Writes as the page's other writes, so that it shows their failures. That an attempt has moved on is no failure, and
 * of a lost connection the session tells by itself.
 */
function withFailuresShown<Answer>(client: QueryClient, write: () => Promise<Answer>): Promise<Answer> {
  const silent = (error: unknown) => parsePassConflict(error) !== undefined || isConnectionFailure(error)
  const meta = { silent, recoveryKey: ['day-step'] }
  return client.getMutationCache().build(client, { mutationFn: write, meta, gcTime: 0 }).execute(undefined)
}

/** What a Day's session needs of the page and the server beside its own engine. */
export function useDayServices(day: PlannedDay) {
  const client = useQueryClient()
  return useMemo(
    (): Pick<
      DaySurroundings,
      'waitingJudgments' | 'sendWaiting' | 'submitSeen' | 'withFailuresShown' | 'isReachable' | 'refreshDay'
    > => ({
      waitingJudgments,
      sendWaiting: requestOutboxSync,
      submitSeen: postReviewCompletion,
      withFailuresShown: (write) => withFailuresShown(client, write),
      isReachable: checkReachable,
      refreshDay: () => void invalidateDayPreview(client, day),
    }),
    [client, day],
  )
}
