import { useInfiniteQuery } from '@tanstack/react-query'
import { nextCursor } from '@/shared/contracts/content/paging'
import type { SearchIntent } from '@/shared/contracts/content/search'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { searchFailureText } from './search-failure'
import { fetchSearchResults, type SearchedType, type SearchResult } from './search-requests'

/** Every search of the page; what is below narrows it to results, a query and a type. */
export const SEARCH_KEY = ['search'] as const
export const SEARCH_RESULTS_KEY = [...SEARCH_KEY, 'results'] as const

const PAGE_SIZE = 10

export interface SearchColumn {
  readonly items: readonly SearchResult[]
  readonly hasMore: boolean
  readonly isLoading: boolean
  readonly isLoadingMore: boolean
  readonly failure: string | null
  readonly intent: SearchIntent | undefined
  readonly loadMore: () => void
  readonly retry: () => void
}

interface SearchColumnRequest {
  readonly type: SearchedType
  /** Empty when there is nothing to search for, null while the learner still types. */
  readonly query: string | null
  readonly enabled: boolean
}

/** One type of results, as far as they were read. */
export function useSearchColumn({ type, query, enabled }: SearchColumnRequest): SearchColumn {
  const pages = useInfiniteQuery({
    queryKey: [...SEARCH_RESULTS_KEY, query, type],
    queryFn: ({ pageParam: cursor, signal }) =>
      fetchSearchResults(query ?? '', { type, cursor, limit: PAGE_SIZE, signal }),
    initialPageParam: '',
    getNextPageParam: (last, _pages, _cursor, asked) => nextCursor(last, asked),
    select: ({ pages }) => ({
      intent: pages[0]?.intent,
      items: withoutRepeats(pages.flatMap(({ items }) => items)),
    }),
    enabled: enabled && Boolean(query),
    meta: silentQueryMeta,
  })
  return {
    items: pages.data?.items ?? [],
    hasMore: pages.hasNextPage,
    isLoading: query !== '' && pages.isPending,
    isLoadingMore: pages.isFetchingNextPage,
    failure: pages.error && searchFailureText(pages.error),
    intent: pages.data?.intent,
    loadMore: () => void pages.fetchNextPage(),
    retry: () => void (pages.data ? pages.fetchNextPage() : pages.refetch()),
  }
}

/** The list may have moved between two pages. */
function withoutRepeats(results: readonly SearchResult[]): readonly SearchResult[] {
  const seen = new Set<string>()
  return results.filter(({ id }) => !seen.has(id) && seen.add(id))
}
