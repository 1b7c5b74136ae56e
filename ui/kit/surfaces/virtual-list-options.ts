import { measureElement, observeElementOffset, type Virtualizer } from '@tanstack/react-virtual'

/**
 * What every virtual list needs to have the right rows in sight. While the page around it is hidden, everything in it
 * seems to have no height and to be scrolled to the top; the list keeps what it knew, and comes back as it was.
 */
export const virtualListOptions = {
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
    const tell = (offset: number, isScrolling: boolean) => {
      const isHidden = list.scrollElement?.clientHeight === 0
      report(isHidden ? (list.scrollOffset ?? offset) : offset, isScrolling)
    }
    let frame = 0
    // The browser may say where it has scrolled only after it has painted the list there, with the rows of before.
    const tellBeforePaint = () => {
      frame = requestAnimationFrame(tellBeforePaint)
      const offset = list.scrollElement?.scrollTop
      if (offset !== undefined && (offset !== list.scrollOffset || !list.isScrolling)) tell(offset, true)
    }
    const stop = observeElementOffset(list, (offset, isScrolling) => {
      cancelAnimationFrame(frame)
      if (isScrolling) frame = requestAnimationFrame(tellBeforePaint)
      else tell(offset, false)
    })
    return () => {
      cancelAnimationFrame(frame)
      stop?.()
    }
  },
}
