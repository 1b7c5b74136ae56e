import type { Virtualizer } from '@tanstack/react-virtual'
import { useLayoutEffect, useRef } from 'react'

/**
 * Keeps a virtual list quick on its way to the end or the top. A frame that shows only new rows has enough to draw
 * with those in sight, and leaves the ones around them until the list comes to rest.
 */
export function useLeanLeaps<Viewport extends Element, Row extends Element>(
  list: Virtualizer<Viewport, Row>,
): void {
  const drawn = useRef({ offset: 0, isLeaping: false })
  // Asked of the viewport, it would cost the layout of all that has changed on the page.
  const offset = list.scrollOffset ?? 0
  const hasLeapt = Math.abs(offset - drawn.current.offset) > (list.scrollRect?.height ?? 0)
  const isLeaping = hasLeapt || (drawn.current.isLeaping && list.isScrolling)
  useLayoutEffect(() => {
    drawn.current = { offset, isLeaping }
  })
  if (isLeaping) list.setOptions({ ...list.options, overscan: 0 })
}
