interface ListedRow {
  readonly id: string
}

export interface RowToggle {
  readonly id: string
  readonly checked: boolean
  /** The row toggled before, when the toggle is to reach from there to this row. */
  readonly anchorId: string | null
}

/** The rows from the anchor to this one take its new state; without an anchor in the list only this one does. */
export function toggleRows(
  selectedIds: ReadonlySet<string>,
  items: readonly ListedRow[],
  { id, checked, anchorId }: RowToggle,
): ReadonlySet<string> {
  const anchor = anchorId === null ? -1 : items.findIndex((item) => item.id === anchorId)
  const index = anchor === -1 ? -1 : items.findIndex((item) => item.id === id)
  const range = index === -1 ? [{ id }] : items.slice(Math.min(anchor, index), Math.max(anchor, index) + 1)
  return withRows(selectedIds, range, checked)
}

/** Selects or unselects the rows, and leaves every other id as it is. */
export function withRows(
  selectedIds: ReadonlySet<string>,
  items: readonly ListedRow[],
  checked: boolean,
): ReadonlySet<string> {
  const next = new Set(selectedIds)
  for (const { id } of items) {
    if (checked) next.add(id)
    else next.delete(id)
  }
  return next
}

export type SelectedShare = 'none' | 'some' | 'all'

export function selectedShare(selectedIds: ReadonlySet<string>, items: readonly ListedRow[]): SelectedShare {
  if (selectedIds.size === 0) return 'none'
  return items.length > 0 && items.every(({ id }) => selectedIds.has(id)) ? 'all' : 'some'
}
