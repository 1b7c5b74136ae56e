/*
 * Reads how far the latest judgments have come, cached per book though the request itself names
 * none.
 */
import { useQuery } from '@tanstack/react-query'
import { LatestJudgmentProgress } from '@/shared/contracts/books/progress'
import { apiData } from '@/ui/core/api/api-data'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { activeBookScopedQuery } from './active-book-scope'
import { BOOK_DATA_FRESH_MS } from './books-query'

export const fetchLatestJudgmentProgress = (): Promise<LatestJudgmentProgress> =>
  apiData(LatestJudgmentProgress, '获取最近判断进度', '/api/v1/user/data-center/latest-judgment')

/**
 * Since the answer depends on the server's active book, the read goes through
 * `activeBookScopedQuery`. Unlike `userProgressQueryOptions`, it passes no function that takes a
 * book id from the answer.
 */
export function useLatestJudgmentProgress(bookId: string | null | undefined) {
  return useQuery({
    queryKey: appendKey(queryKeys.dataCenterLatestJudgment(), bookId),
    ...activeBookScopedQuery(bookId, fetchLatestJudgmentProgress),
    staleTime: BOOK_DATA_FRESH_MS,
    meta: contentQueryMeta,
  })
}
