/*
 * Builds the paged query for a list of roots, so that callers with the same type, order, book and
 * seed share one cache entry. Each answer is checked against RootsPageAnswer, and its cursor leads
 * to the request for the next page.
 */
import { infiniteQueryOptions } from '@tanstack/react-query'
import { nextCursor } from '@/shared/contracts/content/paging'
import { RootsPageAnswer } from '@/shared/contracts/content/root-family'
import { apiData } from '@/ui/core/api/api-data'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { CONTENT_VERSION_POLL_MS, queryKeys } from '@/ui/core/cache/query-keys'
import type { RootType } from '@/ui/word/labels/root-type'
import type { RootSort } from './browser-view-state'

export interface ListedRoots {
  readonly type: RootType
  readonly sort: RootSort
  /** Counts the words of this book only. */
  readonly bookId: string | null | undefined
  /** The same seed gives the same random order, on every page. */
  readonly shuffleSeed?: string | undefined
}

function fetchRoots({ type, sort, bookId, shuffleSeed }: ListedRoots, cursor: string | null) {
  const asked = new URLSearchParams({ type })
  if (sort !== 'default') asked.set('sort_by', sort)
  if (sort === 'random' && shuffleSeed) asked.set('shuffle_seed', shuffleSeed)
  // With a book, roots that have no word in it are asked for too. Without one, both parameters
  // stay away.
  if (bookId) {
    asked.set('book_id', bookId)
    asked.set('include_zero', 'true')
  }
  if (cursor) asked.set('cursor', cursor)
  return apiData(RootsPageAnswer, '获取词根列表', `/api/v1/user/roots?${asked}`)
}

export function rootListQuery(list: ListedRoots) {
  return infiniteQueryOptions({
    queryKey: queryKeys.rootList(list.type, list.sort, list.bookId, list.shuffleSeed),
    queryFn: ({ pageParam }) => fetchRoots(list, pageParam),
    initialPageParam: null as string | null,
    // The answer has no flag for more pages, so hasMore is a constant and the cursor decides. The
    // cursors already used go along as well.
    getNextPageParam: ({ cursor }, _pages, _cursor, asked) => nextCursor({ cursor, hasMore: true }, asked),
    staleTime: CONTENT_VERSION_POLL_MS,
    meta: contentQueryMeta,
  })
}
