import { useMutation, useQueryClient } from '@tanstack/react-query'
import { PlanAnchor } from '@/shared/contracts/calendar/plan'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { bookPath } from '@/ui/core/books/book-requests'
import { invalidateProgressViews } from '@/ui/core/cache/invalidation'

async function alignPlan(bookId: string, dayNumber: number): Promise<PlanAnchor> {
  const answer = await apiRequest(`${bookPath(bookId)}/plan-anchor`, {
    method: 'PUT',
    body: JSON.stringify({ day_number: dayNumber }),
  })
  return PlanAnchor.parse(unwrapEnvelopeData(answer, '调整学习计划'))
}

/** Makes a Day of the plan the one for today. */
export function usePlanAnchorMutation(bookId: string) {
  const client = useQueryClient()
  return useMutation({
    mutationFn: (dayNumber: number) => alignPlan(bookId, dayNumber),
    onSuccess: () => void invalidateProgressViews(client),
  })
}
