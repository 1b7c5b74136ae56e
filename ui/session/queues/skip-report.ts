/*
 * Tells how many words a practice leaves out and for which reasons, and loads those words by
 * reason. `useSkipReport` takes the filters of the mode and passes the same book, side and filters
 * to the cached count and to the loader, so that both speak of the same words.
 */
import { queryOptions, useQuery } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { fetchCandidates } from '@/ui/session/endpoints/practice'
import type { LoadSkippedPage } from '@/ui/session/skipped/skipped-list'
import { type PracticeFilterParams, usePracticeFilterParams } from './use-practice-filters'

interface AskedCandidates {
  readonly bookId: string
  readonly side: Side
  readonly filterParams: PracticeFilterParams
}

export const candidateParams = ({ bookId, side, filterParams }: AskedCandidates) => ({
  book_id: bookId,
  side,
  ...filterParams,
})

/** Skipped words come with any page, so that the smallest one will do. */
const SMALLEST_PAGE = 1

/** How many words a practice would leave out, and why. */
export function skipReportQuery(asked: AskedCandidates) {
  const { bookId, side, filterParams } = asked
  // Book, side and filters are all part of the key, so another choice gets its own count and never
  // shows the one before.
  return queryOptions({
    queryKey: appendKey(queryKeys.learningCandidates(), 'skip-report', bookId, side, filterParams),
    async queryFn({ signal }) {
      const page = await fetchCandidates({ ...candidateParams(asked), limit: SMALLEST_PAGE }, { signal })
      return { total: page.skipped_total, counts: page.skipped_counts }
    },
    staleTime: 60_000,
    meta: contentQueryMeta,
  })
}

/**
 * Here the offset moves through the skipped words of one reason; the limit of 1 applies to the
 * practice words that come along. Pages go straight to the server and are not cached here.
 */
export function skippedCandidates(asked: AskedCandidates): LoadSkippedPage {
  return (skipped_reason, skipped_offset) =>
    fetchCandidates({ ...candidateParams(asked), limit: SMALLEST_PAGE, skipped_reason, skipped_offset })
}

interface SkipReportOptions {
  readonly bookId: string
  readonly mode: 'rage' | 'speed'
  readonly side: Side
}

export function useSkipReport({ bookId, mode, side }: SkipReportOptions) {
  const { filterParams, isLoading } = usePracticeFilterParams(mode)
  const asked = { bookId, side, filterParams }
  // The count waits until the filters are loaded; otherwise it would be read first with filters
  // that may not be the learner's.
  return {
    report: useQuery({ ...skipReportQuery(asked), enabled: !isLoading }),
    loadSkippedPage: skippedCandidates(asked),
  }
}
