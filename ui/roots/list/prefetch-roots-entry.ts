import type { QueryClient } from '@tanstack/react-query'
import { booksQueryOptions, getCachedActiveBook } from '@/ui/core/books/books-query'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { type PrefetchStage, prefetchRootFamily } from '@/ui/roots/family/root-family-queries'
import { readRootBrowserViewState } from './browser-view-state'
import { rootListQuery } from './root-list-query'

/** Reads the list that the page will show, and the root that will stand open beside it. */
export async function prefetchRootsEntry(
  client: QueryClient,
  rootId: string | undefined,
  stage: PrefetchStage['stage'],
): Promise<void> {
  // When the application opens here, nobody knows the book yet, and all of it would be read twice.
  await client.prefetchQuery(preloadQueryOptions(booksQueryOptions()))
  const bookId = getCachedActiveBook(client)?.id
  const { activeType: type, sort } = readRootBrowserViewState()
  const query = rootListQuery({ type, sort, bookId })
  // A random order is another one on every visit.
  const list =
    sort !== 'random' &&
    client.ensureInfiniteQueryData(stage === 'preload' ? preloadQueryOptions(query) : query)
  const target = rootId ?? ((await list) || undefined)?.pages[0]?.items[0]?.id
  await Promise.all([list, target && prefetchRootFamily(client, target, bookId, { stage })])
}
