import { type RefObject, useEffect, useState } from 'react'
import { gridColumnCount } from './grid-column-count'

/** How many placeholder rows fill what can be seen of the element, all columns of a grid counted. */
export function useFillRowCount(listRef: RefObject<HTMLElement | null>, initialCount: number): number {
  const [count, setCount] = useState(initialCount)

  useEffect(() => {
    const list = listRef.current
    if (!list || typeof ResizeObserver === 'undefined') return
    const viewport = list.closest('[data-scroll-view-viewport]')
    let firstRow: Element | null = null
    const measure = () => {
      if (list.firstElementChild !== firstRow) {
        if (firstRow) observer.unobserve(firstRow)
        firstRow = list.firstElementChild
        if (firstRow) observer.observe(firstRow)
      }
      const rowHeight = firstRow?.getBoundingClientRect().height ?? 0
      const space = visibleBottom(viewport) - list.getBoundingClientRect().top
      if (space > 0 && rowHeight > 0) setCount(Math.ceil(space / rowHeight) * gridColumnCount(list))
    }
    const observer = new ResizeObserver(measure)
    observer.observe(list)
    if (viewport) observer.observe(viewport)
    measure()
    return () => observer.disconnect()
  }, [listRef])

  return count
}

/** Never below the window: a list that no scroll view bounds would grow with every row added. */
function visibleBottom(viewport: Element | null): number {
  const windowBottom = document.documentElement.clientHeight
  return Math.min(windowBottom, viewport?.getBoundingClientRect().bottom ?? windowBottom)
}
