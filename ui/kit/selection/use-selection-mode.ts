/*
 * Holds the selection mode and the ticked ids as two states, and derives the selected items and
 * `allSelected` from them and the current list. When the list changes, a layout effect drops the
 * ids that went with their items, before the browser paints.
 */
import { useEffectEvent, useLayoutEffect, useMemo, useState } from 'react'
import { withIdSet, withoutMissingIds } from './selected-ids'

export interface SelectionMode<Item> {
  readonly isSelecting: boolean
  readonly selectedIds: ReadonlySet<string>
  /** In the order of the items. */
  readonly selectedItems: readonly Item[]
  /**
   * Compares counts, so it relies on ids being unique among the items; an empty list gives false.
   */
  readonly allSelected: boolean
  replaceSelection(ids: Iterable<string>): void
  toggleItem(id: string, on: boolean): void
  toggleAll(on: boolean): void
  clearSelection(): void
  enterSelection(): void
  exitSelection(): void
}

/** What is ticked in a list. An id leaves the selection with its item; all but `toggleAll` stay the same functions. */
export function useSelectionMode<Item>(
  items: readonly Item[],
  getId: (item: Item) => string,
): SelectionMode<Item> {
  const [isSelecting, setIsSelecting] = useState(false)
  const [selectedIds, setSelectedIds] = useState<ReadonlySet<string>>(() => new Set())

  // An effect event sees the latest `getId`, so a new function on each render does not run the
  // effect again.
  const dropMissing = useEffectEvent((left: readonly Item[]) =>
    setSelectedIds((ids) => withoutMissingIds(ids, left, getId)),
  )
  useLayoutEffect(() => dropMissing(items), [items])

  const selectedItems = useMemo(
    () => (selectedIds.size === 0 ? [] : items.filter((item) => selectedIds.has(getId(item)))),
    [items, selectedIds, getId],
  )
  const actions = useMemo(() => {
    // Handing back the same empty set lets React skip an update that would change nothing.
    const clearSelection = () => setSelectedIds((ids) => (ids.size === 0 ? ids : new Set()))
    return {
      // Copied, so that later changes to the caller's collection do not reach the state.
      replaceSelection: (ids: Iterable<string>) => setSelectedIds(new Set(ids)),
      toggleItem: (id: string, on: boolean) => setSelectedIds((ids) => withIdSet(ids, id, on)),
      clearSelection,
      enterSelection: () => setIsSelecting(true),
      exitSelection() {
        setIsSelecting(false)
        clearSelection()
      },
    }
  }, [])

  return {
    ...actions,
    isSelecting,
    selectedIds,
    selectedItems,
    allSelected: items.length > 0 && selectedIds.size === items.length,
    // Reads the current items, hence made anew on each render, unlike the actions above.
    toggleAll: (on) =>
      on ? actions.replaceSelection(items.map((item) => getId(item))) : actions.clearSelection(),
  }
}
