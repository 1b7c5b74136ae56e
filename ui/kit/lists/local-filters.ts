import type { ListFilterExecution } from './list-filters'

/** Filters a list that is held in memory. */
export function localFilterExecution<Item>(
  _items: readonly Item[],
  _options: { readonly searchMatch?: (item: Item, searchText: string) => boolean } = {},
): ListFilterExecution<Item, readonly Item[]> {
  throw new Error('NOT BUILT')
}
