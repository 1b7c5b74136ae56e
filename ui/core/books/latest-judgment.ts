import { useQuery } from '@tanstack/react-query'
import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { activeBookScopedQuery } from './active-book-scope'
import { BOOK_DATA_FRESH_MS } from './books-query'

/** How the words of the active book were judged last, on each side. */
export const LatestJudgmentProgress = z.object({
  /** False while the book has nothing to show yet. */
  available: z.boolean(),
  recognized: z.number().optional(),
  fuzzy: z.number().optional(),
  unknown: z.number().optional(),
  unjudged: z.number().optional(),
  studied: z.number().optional(),
  total: z.number().optional(),
  /** These two exist once the review side has been open. */
  planned_review_words: z
    .object({ finished: z.number(), in_progress: z.number(), not_started: z.number() })
    .nullish(),
  review: z
    .object({ recognized: z.number(), fuzzy: z.number(), unknown: z.number(), reviewed: z.number() })
    .nullish(),
})
export type LatestJudgmentProgress = Readonly<z.infer<typeof LatestJudgmentProgress>>

export async function fetchLatestJudgmentProgress(): Promise<LatestJudgmentProgress> {
  const answer = await apiRequest('/api/v1/user/data-center/latest-judgment')
  return LatestJudgmentProgress.parse(unwrapEnvelopeData(answer, '获取最近判断进度'))
}

export function useLatestJudgmentProgress(bookId: string | null | undefined) {
  return useQuery({
    queryKey: appendKey(queryKeys.dataCenterLatestJudgment(), bookId),
    ...activeBookScopedQuery(bookId, fetchLatestJudgmentProgress),
    staleTime: BOOK_DATA_FRESH_MS,
  })
}
