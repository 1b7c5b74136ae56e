interface TrailingRoom {
  readonly availableWidth: number
  readonly gap: number
  readonly trailingWidth: number
  /** What must stay free beside the trailing element. */
  readonly reservedWidth: number
  readonly endReserve?: number
}

/** Whether what ends a row may stand there without crowding the rest. */
export function overflowTabsTrailingFits({
  availableWidth,
  gap,
  trailingWidth,
  reservedWidth,
  endReserve = 0,
}: TrailingRoom): boolean {
  return trailingWidth + endReserve + gap + reservedWidth <= availableWidth
}

export interface OverflowTabsMeasures {
  readonly itemWidths: readonly number[]
  readonly availableWidth: number
  readonly gap: number
  readonly moreWidth: number
  /** The selected tab joined to the more button. */
  readonly currentMoreWidth: number
  readonly trailingWidth?: number
  /** The room that tabs keep beside the trailing element. */
  readonly trailingTabsBudget?: number
  readonly endReserve?: number
}

export interface OverflowTabsInput<Item> extends OverflowTabsMeasures {
  readonly items: readonly Item[]
  readonly selectedIndex: number
}

/** A row of tabs with the rest in a menu, or one menu for all of them. */
export type OverflowTabsPlan<Item> =
  | {
      readonly kind: 'row'
      readonly tiled: readonly Item[]
      readonly overflow: readonly Item[]
      readonly showTrailing: boolean
    }
  | { readonly kind: 'menu'; readonly showTrailing: boolean }

export function planOverflowTabs<Item>({
  items,
  itemWidths,
  availableWidth,
  gap,
  moreWidth,
  currentMoreWidth,
  selectedIndex,
  trailingWidth = 0,
  trailingTabsBudget = 0,
  endReserve = 0,
}: OverflowTabsInput<Item>): OverflowTabsPlan<Item> {
  const hasTrailing = trailingWidth > 0
  const row = (count: number, showTrailing: boolean): OverflowTabsPlan<Item> => ({
    kind: 'row',
    tiled: items.slice(0, count),
    overflow: items.slice(count),
    showTrailing,
  })
  if (availableWidth <= 0) return row(items.length, hasTrailing)

  const trailingFits =
    hasTrailing &&
    overflowTabsTrailingFits({
      availableWidth,
      gap,
      trailingWidth,
      reservedWidth: trailingTabsBudget,
      endReserve,
    })
  const budget = availableWidth - endReserve - (trailingFits ? trailingWidth + gap : 0)
  const widthOf = (count: number) =>
    itemWidths.slice(0, count).reduce((sum, width) => sum + width, 0) + gap * Math.max(count - 1, 0)
  if (items.length <= 1 || widthOf(items.length) <= budget) return row(items.length, trailingFits)

  /** How many leading tabs fit before a button of the given width. */
  const cutBefore = (buttonWidth: number): number | undefined => {
    for (let count = items.length - 1; count >= 0; count -= 1) {
      const tabs = count === 0 ? 0 : widthOf(count) + gap
      if (tabs + buttonWidth <= budget) return count
    }
    return undefined
  }
  const plainCut = cutBefore(moreWidth)
  const showsSelected = plainCut !== undefined && selectedIndex < plainCut
  const cut = showsSelected ? plainCut : cutBefore(currentMoreWidth)
  return cut === undefined ? { kind: 'menu', showTrailing: trailingFits } : row(cut, trailingFits)
}
