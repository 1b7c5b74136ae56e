import { useMutation, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import type { LeaveRequest } from '@/shared/contracts/calendar/leave'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import { isPlanRefusal, tellPlanRefusal } from '@/ui/books/day-actions/plan-refusals'
import { retryDelayMs, shouldRetryRequest } from '@/ui/core/api/retry-policy'
import { invalidateProgressViews } from '@/ui/core/cache/invalidation'
import { applyLeave, cancelLeave } from './leave-requests'

interface LeaveChange {
  readonly send: typeof applyLeave
  readonly request: LeaveRequest
}

/**
 * Takes a day off, or gives it back. An answer can get lost on its way: the call is then sent again under the same
 * id, by which the server knows it.
 */
export function useLeaveMutation() {
  const client = useQueryClient()
  const { mutate: refresh, isPending: isRefreshing } = useMutation({
    mutationFn: () => invalidateProgressViews(client),
  })
  const { mutateAsync, isPending } = useMutation({
    mutationFn: ({ send, request }: LeaveChange) => send(request),
    retry: shouldRetryRequest,
    retryDelay: retryDelayMs,
    meta: { silent: isPlanRefusal },
    onSettled(_result, error) {
      tellPlanRefusal(error)
      refresh()
    },
  })
  const change = useCallback(
    (send: LeaveChange['send'], date: string) =>
      mutateAsync({ send, request: { date, request_id: randomUuid() } }),
    [mutateAsync],
  )
  return {
    apply: useCallback((date: string) => change(applyLeave, date), [change]),
    cancel: useCallback((date: string) => change(cancelLeave, date), [change]),
    /** Also until the calendar shows what has changed: before that, nobody can tell what the next press would do. */
    isPending: isPending || isRefreshing,
  }
}
