import { queryOptions } from '@tanstack/react-query'
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { PlanAlignPrompt } from '@/shared/contracts/calendar/plan'
import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { activeBookScopedQuery } from './active-book-scope'
import { BOOK_DATA_FRESH_MS } from './books-query'

/** `maintenance`: the plan is done, and smart review has taken over. */
export const STUDY_PERIODS = ['study', 'review', 'maintenance'] as const
export type StudyPeriod = (typeof STUDY_PERIODS)[number]

const figure = z
  .number()
  .nullish()
  .transform((value) => value ?? 0)

/** Where the active book stands, and what today asks of the learner. */
export const UserProgress = z.object({
  current_period: z.enum(STUDY_PERIODS),
  today_task: z
    .object({
      day_number: z.number().nullish(),
      day_type: z.string().nullish(),
      total: figure,
      completed: figure,
    })
    .nullish(),
  today_focus: z.object({ focus_time_seconds: figure }).nullish(),
  fsrs_due_today: figure,
  fsrs_reviewed_today: figure,
  consecutive_days_all_books: figure,
  book_progress: z
    .object({
      book_id: z.string(),
      total_words_learned: figure,
      study_mode_completed_days: figure,
      unfinished_study_days: z
        .array(z.number())
        .nullish()
        .transform((days) => days ?? []),
    })
    .nullish(),
  latest_judgment_stats: z.object({ unjudged: figure }).nullish(),
  plan_align_prompt: PlanAlignPrompt.nullish(),
})
export type UserProgress = Readonly<z.infer<typeof UserProgress>>

export async function fetchUserProgress(): Promise<UserProgress> {
  const answer = await apiRequest('/api/v1/user/progress')
  return UserProgress.parse(unwrapEnvelopeData(answer, '获取用户进度'))
}

/** Yesterday's figures are never fresh, however young they are. */
function progressStaleTime({ state }: { readonly state: { readonly dataUpdatedAt: number } }): number {
  return state.dataUpdatedAt < businessDayStartOf() ? 0 : BOOK_DATA_FRESH_MS
}

export function userProgressQueryOptions(bookId: string | null | undefined) {
  return queryOptions({
    queryKey: appendKey(queryKeys.dashboardStats(), bookId),
    ...activeBookScopedQuery(bookId, fetchUserProgress, ({ book_progress }) => book_progress?.book_id),
    staleTime: progressStaleTime,
    gcTime: 600_000,
  })
}
