import type { Virtualizer } from '@tanstack/react-virtual'
import { useEffect, useLayoutEffect, useReducer, useRef } from 'react'
import { whenAtRest } from './when-at-rest'

/**
 * Keeps a virtual list quick where everything that it shows is new: at first, with other items after a search, and on
 * its way to the end or the top. Such a frame has enough to draw with the rows in sight; those around them follow.
 * Tells whether the list has just leapt there, so that rows of much content can come in two frames.
 */
export function useLeanDrawing<Viewport extends Element, Row extends Element>(
  list: Virtualizer<Viewport, Row>,
): boolean {
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  const drawn = useRef({ offset: 0, index: 0, key: undefined as unknown, isLean: false, isLeaping: false })
  const { count, getItemKey } = list.options
  const before = drawn.current
  // Asked of the viewport, it would cost the layout of all that has changed on the page.
  const offset = list.scrollOffset ?? 0
  const moved = Math.abs(offset - before.offset)
  const hasOtherItems = before.index >= count || getItemKey(before.index) !== before.key
  const hasLeapt = moved > (list.scrollRect?.height ?? 0)
  // Until it stands still: a list that is dragged through by its scroll bar would never be whole.
  const isLeaping = hasLeapt || (before.isLeaping && list.isScrolling)
  const hasJustLeapt = hasLeapt && !before.isLeaping
  const isLean = hasLeapt || hasOtherItems || (before.isLean && moved === 0)
  if (isLean) list.setOptions({ ...list.options, overscan: 0 })

  useLayoutEffect(() => {
    const index = list.range?.startIndex ?? 0
    drawn.current = { offset, index, key: index < count ? getItemKey(index) : undefined, isLean, isLeaping }
  })
  useLayoutEffect(() => {
    if (!hasJustLeapt) return
    // The frame is one task for the browser, so this comes after it.
    const next = setTimeout(drawAgain)
    return () => clearTimeout(next)
  }, [hasJustLeapt])
  useEffect(() => {
    if (!isLean) return
    return whenAtRest(() => {
      drawn.current.isLean = false
      drawAgain()
    })
  })
  return hasJustLeapt
}
