import { measureElement, observeElementOffset, type Virtualizer } from '@tanstack/react-virtual'

/**
 * Options of a virtual list. While the page around it is hidden, everything in it seems to have no height and to be
 * scrolled to the top; the list keeps what it knew, and comes back as it was.
 */
export const keptWhileHidden = {
  measureElement<Viewport extends Element, Row extends Element>(
    row: Row,
    entry: ResizeObserverEntry | undefined,
    list: Virtualizer<Viewport, Row>,
  ): number {
    const height = measureElement(row, entry, list)
    if (height > 0) return height
    const index = list.indexFromElement(row)
    return list.itemSizeCache.get(list.options.getItemKey(index)) ?? list.options.estimateSize(index)
  },

  observeElementOffset<Viewport extends Element, Row extends Element>(
    list: Virtualizer<Viewport, Row>,
    report: (offset: number, isScrolling: boolean) => void,
  ) {
    return observeElementOffset(list, (offset, isScrolling) => {
      const isHidden = list.scrollElement?.clientHeight === 0
      report(isHidden ? (list.scrollOffset ?? offset) : offset, isScrolling)
    })
  },
}
