import type { QueryClient } from '@tanstack/react-query'
import { isRecord } from '@/shared/contracts/values/record'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { VocabularyItem } from './vocabulary-item'

export type ListChange =
  { readonly kind: 'remove' } | { readonly kind: 'patch'; readonly patch: Partial<VocabularyItem> }

interface ListPage {
  readonly items: readonly unknown[]
  readonly total?: unknown
}

const isListPage = (value: unknown): value is ListPage => isRecord(value) && Array.isArray(value.items)

function changedPage(page: unknown, entryId: string, change: ListChange): unknown {
  if (!isListPage(page)) return page
  const isEntry = (item: unknown) => isRecord(item) && item.id === entryId
  if (!page.items.some(isEntry)) return page
  const items =
    change.kind === 'remove'
      ? page.items.filter((item) => !isEntry(item))
      : page.items.map((item) => (isRecord(item) && isEntry(item) ? { ...item, ...change.patch } : item))
  return { ...page, items }
}

/** Every page of a list says how many entries the whole list has. */
function withOneLess(page: unknown): unknown {
  if (!isListPage(page) || typeof page.total !== 'number') return page
  return { ...page, total: Math.max(0, page.total - 1) }
}

/** The same pages when none of them holds the entry. */
function changedPages(pages: readonly unknown[], entryId: string, change: ListChange): readonly unknown[] {
  const changed = pages.map((page) => changedPage(page, entryId, change))
  if (changed.every((page, index) => page === pages[index])) return pages
  return change.kind === 'remove' ? changed.map(withOneLess) : changed
}

function changedList(data: unknown, entryId: string, change: ListChange): unknown {
  if (!isRecord(data) || !Array.isArray(data.pages)) return changedPages([data], entryId, change)[0]
  const pages = changedPages(data.pages, entryId, change)
  return pages === data.pages ? data : { ...data, pages }
}

/** Shows a change of one entry at once in every list of the notebook that the cache holds. */
export function patchVocabularyListCaches(client: QueryClient, entryId: string, change: ListChange): void {
  const lists = queryKeys.vocabularyListPrefix()
  client.setQueriesData({ queryKey: lists }, (data: unknown) => changedList(data, entryId, change))
  void client.invalidateQueries({ queryKey: lists, refetchType: 'none' })
  // An answer from before the change would take it back.
  void client.refetchQueries({ queryKey: lists, fetchStatus: 'fetching' })
  void client.invalidateQueries({ queryKey: queryKeys.vocabularyStats() })
}
