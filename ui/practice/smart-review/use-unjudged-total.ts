import { skipToken, useQuery } from '@tanstack/react-query'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchJudgmentListSummary } from '@/ui/session/list-judging/judgment-list-requests'

const SOURCE = 'smart_review_list'

/** How many words of the book were never judged. An empty id stands for no book. */
export function useUnjudgedTotal(bookId: string) {
  const { data, isFetched } = useQuery({
    queryKey: queryKeys.judgmentListSummary(bookId, SOURCE),
    queryFn: bookId ? () => fetchJudgmentListSummary(bookId, SOURCE) : skipToken,
    meta: silentQueryMeta,
  })
  // Once answered it stays so: a read that failed is tried again later, behind what is shown by then.
  return { total: data?.total, isAnswered: isFetched || bookId === '' }
}
