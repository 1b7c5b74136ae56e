/*
 * Turns ticks, ranges, select-all and Escape into new sets of ids for the caller. The ids
 * themselves are not stored here; a ref remembers the last toggled row, from which a Shift toggle
 * takes its range. Without a selection the share is `none` and no change is reported.
 */
import { type KeyboardEvent, useMemo, useRef } from 'react'
import { canFirePageShortcut } from '@/ui/core/keys/key-guards'
import { type SelectedShare, selectedShare, toggleRows, withRows } from './row-selection'
import type { OrderedItem, WordTableSelection } from './word-table'

interface RowSelection {
  readonly share: SelectedShare
  toggleSelected(id: string, checked: boolean, withShift: boolean): void
  toggleAll(checked: boolean): void
  /** The next toggle with Shift takes its own row only. */
  dropAnchor(): void
  /** Escape unselects everything. */
  clearOnEscape(event: KeyboardEvent<HTMLElement>): void
}

/** Ticks rows in the selection that the caller holds; only the start of a range is the table's own. */
export function useRowSelection(
  selection: WordTableSelection | undefined,
  allItems: readonly OrderedItem<unknown>[],
): RowSelection {
  const anchorId = useRef<string | null>(null)
  const selectedIds = selection?.selectedIds
  const canSelect = selection?.canSelect
  // Rows that `canSelect` refuses drop out here, before the share is counted and before ranges and
  // select-all are worked out.
  const items = useMemo(
    () => (canSelect ? allItems.filter(({ id }) => canSelect(id)) : allItems),
    [allItems, canSelect],
  )
  const share = useMemo(
    () => (selectedIds ? selectedShare(selectedIds, items) : 'none'),
    [selectedIds, items],
  )

  const dropAnchor = () => {
    anchorId.current = null
  }

  return {
    share,
    toggleSelected(id, checked, withShift) {
      // The anchor has to be read before the next line moves it: after a toggle of row 2, Shift on
      // row 5 passes 2 as the start and leaves 5 for the next.
      const toggle = { id, checked, anchorId: withShift ? anchorId.current : null }
      anchorId.current = id
      selection?.onSelectedIdsChange(toggleRows(selection.selectedIds, items, toggle))
    },
    dropAnchor,
    toggleAll(checked) {
      dropAnchor()
      selection?.onSelectedIdsChange(withRows(selection.selectedIds, items, checked))
    },
    clearOnEscape(event) {
      // With nothing selected, Escape goes on to whatever else listens for it.
      if (event.key !== 'Escape' || !selection || selection.selectedIds.size === 0) return
      if (!canFirePageShortcut(event.nativeEvent, { owner: event.currentTarget })) return
      event.preventDefault()
      event.stopPropagation()
      selection.onSelectedIdsChange(new Set())
    },
  }
}
