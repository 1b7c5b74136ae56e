import {
  type InfiniteData,
  infiniteQueryOptions,
  keepPreviousData,
  queryOptions,
  useInfiniteQuery,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query'
import { nextCursor } from '@/shared/contracts/content/paging'
import { VOCABULARY_LIST_PAGE_SIZE } from '@/shared/contracts/learning/limits'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { invalidateVocabulary } from '@/ui/core/cache/invalidation'
import { appendKey, queryKeys, SESSION_LIST } from '@/ui/core/cache/query-keys'
import type { VocabularyFilterParams, VocabularyViewParams } from './list-parameters'
import {
  fetchAllVocabulary,
  fetchVocabularyFilterCounts,
  fetchVocabularyPage,
  fetchVocabularyStats,
} from './list-requests'
import { normalizeVocabularyPage, type VocabularyListPage } from './vocabulary-item'

/** How long the notebook counts as fresh when nothing has changed it. */
const NOTEBOOK_FRESH_MS = 300_000

type LoadedPages = InfiniteData<VocabularyListPage, string | undefined>

/** The loaded pages as one list. */
function mergePages({ pages }: LoadedPages): VocabularyListPage {
  const last = pages.at(-1)
  return {
    items: pages.flatMap((page) => page.items),
    total: pages[0]?.total ?? 0,
    cursor: last?.cursor ?? null,
    hasMore: last?.hasMore ?? false,
  }
}

function infiniteListQuery(parameters: VocabularyViewParams) {
  return infiniteQueryOptions({
    queryKey: appendKey(queryKeys.vocabularyList(parameters), 'infinite'),
    queryFn: async ({ pageParam }) =>
      normalizeVocabularyPage(
        await fetchVocabularyPage({ ...parameters, cursor: pageParam, limit: VOCABULARY_LIST_PAGE_SIZE }),
      ),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (last, _pages, _cursor, asked) => nextCursor(last, asked),
    select: mergePages,
    staleTime: NOTEBOOK_FRESH_MS,
    // Another function each time, so that the list before is shown as it is by now, without what was removed meanwhile.
    placeholderData: (listBefore) => listBefore,
    meta: contentQueryMeta,
  })
}

/** The notebook's list, one page at a time; the list before stays on screen until the new one is there. */
export function useVocabularyInfiniteList(parameters: VocabularyViewParams) {
  const client = useQueryClient()
  const options = infiniteListQuery(parameters)
  const list = useInfiniteQuery(options)
  return { ...list, key: options.queryKey, invalidate: () => invalidateVocabulary(client) }
}

/** Every entry that fits, for what works on all of them. */
export function vocabularyFullListQuery(parameters: VocabularyViewParams) {
  return queryOptions({
    queryKey: appendKey(queryKeys.vocabularyList(parameters), 'all'),
    queryFn: async () => normalizeVocabularyPage(await fetchAllVocabulary(parameters)),
    staleTime: NOTEBOOK_FRESH_MS,
    meta: contentQueryMeta,
  })
}

export const useVocabularyFullList = (parameters: VocabularyViewParams) =>
  useQuery(vocabularyFullListQuery(parameters))

/**
 * The entries of a study session, as its preview has read them. They are read anew when something is added to the
 * notebook or taken out of it, and then without the filters that the session's judgments change: what it has judged is
 * still there.
 */
export function useVocabularySessionList(parameters: VocabularyViewParams, enabled: boolean) {
  const client = useQueryClient()
  return useQuery({
    queryKey: appendKey(queryKeys.vocabularyList(parameters), SESSION_LIST),
    queryFn: async () =>
      normalizeVocabularyPage(
        await fetchAllVocabulary({
          ...parameters,
          filter_unknown_count: undefined,
          filter_is_mastered: undefined,
          filter_reviewed: undefined,
        }),
      ),
    initialData() {
      const previewed = client.getQueryState(vocabularyFullListQuery(parameters).queryKey)
      return previewed?.isInvalidated ? undefined : previewed?.data
    },
    staleTime: NOTEBOOK_FRESH_MS,
    // The next session has a preview of its own.
    gcTime: 0,
    meta: contentQueryMeta,
    enabled,
  })
}

export function useVocabularyStats() {
  const client = useQueryClient()
  const key = queryKeys.vocabularyStats()
  const stats = useQuery({
    queryKey: key,
    queryFn: fetchVocabularyStats,
    staleTime: NOTEBOOK_FRESH_MS,
    meta: contentQueryMeta,
  })
  return { ...stats, key, invalidate: () => invalidateVocabulary(client) }
}

export const useVocabularyFilterCounts = (parameters: VocabularyFilterParams, enabled: boolean) =>
  useQuery({
    queryKey: queryKeys.vocabularyFilterCounts(parameters),
    queryFn: () => fetchVocabularyFilterCounts(parameters),
    placeholderData: keepPreviousData,
    meta: contentQueryMeta,
    enabled,
  })
