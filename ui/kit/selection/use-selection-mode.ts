export interface SelectionMode<Item> {
  readonly isSelecting: boolean
  readonly selectedIds: ReadonlySet<string>
  /** In the order of the items. */
  readonly selectedItems: readonly Item[]
  readonly allSelected: boolean
  replaceSelection(ids: Iterable<string>): void
  toggleItem(id: string, on: boolean): void
  toggleAll(on: boolean): void
  clearSelection(): void
  enterSelection(): void
  exitSelection(): void
}

export function useSelectionMode<Item>(
  _items: readonly Item[],
  _getId: (item: Item) => string,
): SelectionMode<Item> {
  throw new Error('NOT BUILT')
}
