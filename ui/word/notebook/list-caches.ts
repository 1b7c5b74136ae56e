/*
 * Rewrites the notebook lists in the cache after entries were removed or changed, then marks them
 * stale. Cached data is treated as unknown: a value with `pages` is changed page by page, and any
 * other is handled as a single page. Whatever holds none of the entries is returned as the same
 * object, and the steps above it rely on that identity to tell whether anything changed.
 */
import type { QueryClient } from '@tanstack/react-query'
import { isRecord } from '@/shared/contracts/values/record'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { VocabularyItem } from './vocabulary-item'

/**
 * A patch is laid over the entry field by field, so fields it doesn't name keep their values.
 */
export type ListChange =
  { readonly kind: 'remove' } | { readonly kind: 'patch'; readonly patch: Partial<VocabularyItem> }

interface ListPage {
  readonly items: readonly unknown[]
  readonly total?: unknown
}

const isListPage = (value: unknown): value is ListPage => isRecord(value) && Array.isArray(value.items)

type IsChanged = (item: unknown) => boolean

/**
 * Must return `page` itself when nothing matches, since `changedPages` compares by reference.
 */
function changedPage(page: unknown, isChanged: IsChanged, change: ListChange): unknown {
  if (!isListPage(page) || !page.items.some(isChanged)) return page
  const items =
    change.kind === 'remove'
      ? page.items.filter((item) => !isChanged(item))
      : page.items.map((item) => (isRecord(item) && isChanged(item) ? { ...item, ...change.patch } : item))
  return { ...page, items }
}

const itemCountOf = (pages: readonly unknown[]) =>
  pages.reduce<number>((count, page) => count + (isListPage(page) ? page.items.length : 0), 0)

/** Every page of a list says how many entries the whole list has. */
function withFewer(page: unknown, fewer: number): unknown {
  if (!isListPage(page) || typeof page.total !== 'number') return page
  return { ...page, total: Math.max(0, page.total - fewer) }
}

/** The same pages when none of them holds one of the entries. */
function changedPages(
  pages: readonly unknown[],
  isChanged: IsChanged,
  change: ListChange,
): readonly unknown[] {
  const changed = pages.map((page) => changedPage(page, isChanged, change))
  if (changed.every((page, index) => page === pages[index])) return pages
  // Counted over all loaded pages and then taken off each `total`. With pages of 2 and 1 entries,
  // both with a total of 3, removing one entry gives 3 - 2 = 1 fewer, so both say 2. A patch
  // removes nothing and leaves the totals alone.
  const fewer = itemCountOf(pages) - itemCountOf(changed)
  return fewer > 0 ? changed.map((page) => withFewer(page, fewer)) : changed
}

function changedList(data: unknown, isChanged: IsChanged, change: ListChange): unknown {
  // Data of an unknown shape passes through unchanged.
  if (!isRecord(data) || !Array.isArray(data.pages)) return changedPages([data], isChanged, change)[0]
  const pages = changedPages(data.pages, isChanged, change)
  return pages === data.pages ? data : { ...data, pages }
}

/** Shows a change of entries at once in every list of the notebook that the cache holds. */
export function patchVocabularyListCaches(
  client: QueryClient,
  entryIds: readonly string[],
  change: ListChange,
): void {
  const lists = queryKeys.vocabularyListPrefix()
  const ids = new Set<unknown>(entryIds)
  const isChanged = (item: unknown) => isRecord(item) && ids.has(item.id)
  client.setQueriesData({ queryKey: lists }, (data: unknown) => changedList(data, isChanged, change))
  // This has to follow the patch, because setting data clears the stale mark. With `none`, lists
  // on screen keep the patched data instead of being read again at once.
  void client.invalidateQueries({ queryKey: lists, refetchType: 'none' })
  // An answer from before the change would take it back.
  void client.refetchQueries({ queryKey: lists, fetchStatus: 'fetching' })
  // The figures aren't patched, so they are read again where they are in use.
  void client.invalidateQueries({ queryKey: queryKeys.vocabularyStats() })
}
