/*
 * Reads candidates in cursor order until the asked page is there, and reports that page with its
 * loading and failure state. A cursor comes from the page before it, so a jump to page 2 loads 0,
 * 1 and 2 in turn: each finished read rerenders the hook, which computes the next missing page and
 * lets the effect fetch it.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { nextCursor } from '@/shared/contracts/content/paging'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { normalizeExclusionFlags } from '@/shared/contracts/learning/exclusions'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import type { PagedPractice } from '@/ui/practice/entry-dialog/paged-practice'
import { fetchCandidates } from '@/ui/session/endpoints/practice'
import type { PreviewWord } from '@/ui/session/preview-shell/preview-word'
import { usePracticeFilterParams } from '@/ui/session/queues/use-practice-filters'

/**
 * Serves as the request limit and as the divisor for the page count; the two must agree for an
 * index to match a page.
 */
const PAGE_SIZE = 100
/** The list shows every word; only the session skips some. */
const noExclusions = exclusionFields(normalizeExclusionFlags({}))

interface AskedPage {
  readonly bookId: string
  readonly mode: PagedPractice
  readonly side: Side
  /** From 0. */
  readonly page: number
}

/** One page of the words that a practice can draw on. The pages before it are read first. */
export function usePracticePreviewPages({ bookId, mode, side, page }: AskedPage) {
  const { isLoading: isPreferenceLoading, filterParams } = usePracticeFilterParams(mode)
  const { hide_done, order } = filterParams
  // hide_done and order are part of the key, so each combination is cached as a list of its own.
  // Until the preferences are loaded the query is disabled and counts as pending.
  const query = useInfiniteQuery({
    queryKey: appendKey(
      queryKeys.learningCandidates(),
      'practice-preview',
      bookId,
      mode,
      side,
      hide_done,
      order,
    ),
    queryFn: ({ pageParam: cursor, signal }) =>
      fetchCandidates(
        { book_id: bookId, side, hide_done, order, ...noExclusions, limit: PAGE_SIZE, cursor },
        { signal },
      ),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (last, _pages, _cursor, asked) => nextCursor(last, asked),
    enabled: !isPreferenceLoading,
    staleTime: 60_000,
    meta: contentQueryMeta,
  })
  const { data, isPending, isFetching, hasNextPage, isFetchNextPageError, fetchNextPage, refetch } = query

  const read = data?.pages ?? []
  const shown = read[page]
  // Waits for a running fetch, since fetchNextPage would by default cancel a refetch under way.
  const canReadOn = !shown && hasNextPage && !isFetching
  // A failed read is not repeated here, or the effect would send requests without end; refetch
  // below is the way on.
  const nextPage = canReadOn && !isFetchNextPageError ? read.length : null
  useEffect(() => {
    if (nextPage !== null) void fetchNextPage()
  }, [nextPage, fetchNextPage])

  // A failure counts only when the asked page is missing. If a background refetch fails, the words
  // already read stay on screen.
  const hasFailed = !shown && !isFetching && (query.isLoadingError || isFetchNextPageError)
  // Taken from the first page, and 0 before it arrives. 201 words make ceil(2.01) = 3 pages, none
  // still makes 1.
  const total = read[0]?.total_candidates ?? 0
  return {
    words: useMemo(() => shown?.words.map(previewWordOf) ?? [], [shown]),
    total,
    pageCount: Math.max(1, Math.ceil(total / PAGE_SIZE)),
    /** Another one with every other list of words. */
    chainKey: `${hide_done}:${order}`,
    /** Words that were done before are left out. */
    hidesDone: hide_done,
    isLoading: !shown && !hasFailed && (isPending || hasNextPage),
    error: hasFailed ? query.error : null,
    // After a failed next page the ones already read are kept and reading goes on from there;
    // otherwise the whole query is read again.
    refetch: () => void (isFetchNextPageError ? fetchNextPage() : refetch()),
  }
}

function previewWordOf({
  word_id: id,
  spelling,
  pronunciation,
  definition_cn,
}: Awaited<ReturnType<typeof fetchCandidates>>['words'][number]): PreviewWord {
  return { id, spelling, pronunciation, definition_cn }
}
