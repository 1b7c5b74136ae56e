/*
 * Reads one skipped group page by page through an infinite query, using the offsets that the list
 * itself returns, and hands the pages on as one flat array.
 */
import { useInfiniteQuery } from '@tanstack/react-query'
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { SkippedList, SkippedListWord } from './skipped-list'

/**
 * One shared array, so the result keeps its identity between renders while nothing is loaded.
 */
const NO_WORDS: readonly SkippedListWord[] = []

type SkippedPage = Awaited<ReturnType<SkippedList['loadWords']>>

/**
 * Kept outside the hook, because the query runs select again whenever it gets a new function.
 */
const joinPages = ({ pages }: { readonly pages: readonly SkippedPage[] }) =>
  pages.flatMap(({ words }) => words)

/** The words of one group, as far as they are read. They are forgotten as soon as no list shows them. */
export function useSkippedGroup(listId: string, list: SkippedList, reason: ExclusionReason) {
  // The key holds listId and not the list, so another list needs another id; otherwise it would
  // share the pages already read.
  const query = useInfiniteQuery({
    queryKey: queryKeys.skippedWords(listId, reason),
    queryFn: ({ pageParam }) => list.loadWords(reason, pageParam),
    initialPageParam: 0,
    // Null means there is no further page. The offset can't be derived from the words shown, as a
    // page may have been filtered down to none.
    getNextPageParam: ({ nextOffset }: SkippedPage) => nextOffset,
    select: joinPages,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    retry: false,
    meta: contentQueryMeta,
  })
  return { ...query, words: query.data ?? NO_WORDS }
}
