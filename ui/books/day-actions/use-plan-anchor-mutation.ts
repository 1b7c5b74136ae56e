/*
 * Sends a chosen Day number as the new anchor of a book's plan, then deals with how that ended: a
 * success renews the progress views and takes away a refusal still on screen, while a refusal by
 * the plan's rules is shown as a toast.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query'
import { PlanAnchor } from '@/shared/contracts/calendar/plan'
import { apiData } from '@/ui/core/api/api-data'
import { bookPath } from '@/ui/core/books/book-requests'
import { invalidateProgressViews } from '@/ui/core/cache/invalidation'
import { isPlanRefusal, tellPlanRefusal } from './plan-refusals'

const alignPlan = (bookId: string, dayNumber: number) =>
  apiData(PlanAnchor, '调整学习计划', `${bookPath(bookId)}/plan-anchor`, {
    method: 'PUT',
    body: JSON.stringify({ day_number: dayNumber }),
  })

/** Makes a Day of the plan the one for today. */
export function usePlanAnchorMutation(bookId: string) {
  const client = useQueryClient()
  return useMutation({
    mutationFn: (dayNumber: number) => alignPlan(bookId, dayNumber),
    meta: { silent: isPlanRefusal },
    // Not awaited, so the mutation settles without waiting for the views to be read again.
    onSuccess: () => void invalidateProgressViews(client),
    onSettled: (_anchor, error) => tellPlanRefusal(error),
  })
}
