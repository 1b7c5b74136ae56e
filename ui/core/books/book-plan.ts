import { queryOptions, skipToken } from '@tanstack/react-query'
import { PlanAlignPrompt } from '@/shared/contracts/calendar/plan'
import { z } from '@/shared/contracts/content/schema'
import { DAY_PROGRESS_STATUSES, SIDES, type Side } from '@/shared/contracts/learning/enumerations'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { bookPath } from './book-requests'
import { BOOK_DATA_FRESH_MS } from './books-query'

export const PlanDay = z.object({
  /** The learner's record of this Day; null until it was begun. */
  day_progress_id: z.string().nullable(),
  day_number: z.number(),
  /** A review day may stand on the study side. */
  day_type: z.enum(SIDES),
  mode: z.enum(SIDES),
  total_words: z.number(),
  status: z.enum(DAY_PROGRESS_STATUSES),
  completion_percentage: z.number(),
  completed_words: z.number(),
  /** Words that other books cover already. */
  exempt_words: z.number().default(0),
  /** The Day that the plan places today. */
  is_current_day: z.boolean(),
})
export type PlanDay = Readonly<z.infer<typeof PlanDay>>

export const BookPlan = z.object({
  days: z.array(PlanDay),
  plan_align_prompt: PlanAlignPrompt.nullish(),
})
export type BookPlan = Readonly<z.infer<typeof BookPlan>>

export async function fetchBookPlan(bookId: string, mode: Side = 'study'): Promise<BookPlan> {
  const answer = await apiRequest(`${bookPath(bookId)}/plan?${new URLSearchParams({ mode })}`)
  return BookPlan.parse(unwrapEnvelopeData(answer, '获取词书学习计划'))
}

export function bookPlanQueryOptions(bookId: string | null | undefined, mode: Side = 'study') {
  return queryOptions({
    queryKey: queryKeys.bookPlanDetail(bookId, mode),
    queryFn: bookId ? () => fetchBookPlan(bookId, mode) : skipToken,
    staleTime: BOOK_DATA_FRESH_MS,
    gcTime: 600_000,
  })
}
