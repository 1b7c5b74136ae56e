import { tokenFixedPx } from '@/shared/contracts/tokens/accessors'

/** A popup keeps this distance from the edges of the window, in px. */
export const POPUP_EDGE_PX = 8

/**
 * What popovers leave free of the window, wherever they open or are dragged: at the top its own buttons, which lie
 * over everything.
 */
export const popoverPadding = {
  top: tokenFixedPx('--window-chrome-height'),
  right: POPUP_EDGE_PX,
  bottom: POPUP_EDGE_PX,
  left: POPUP_EDGE_PX,
}

type PointerPress = Pick<PointerEvent, 'clientX' | 'clientY'>

/** Keeps one side of a popup between two edges, which may be nearer to each other than its own. */
function keepWithin(offset: number, start: number, end: number, from: number, to: number) {
  const limits = [offset + from - start, offset + to - end] as const
  const [min, max] = [Math.min(...limits), Math.max(...limits)]
  return (wanted: number) => Math.min(Math.max(wanted, min), max)
}

/** Moves a popup away from the place that its anchor gives it. */
export function createPopupDrag(popup: HTMLElement) {
  let offset = { x: 0, y: 0 }
  let dragging = new AbortController()

  function moveTo(x: number, y: number) {
    offset = { x, y }
    popup.style.translate = `${x}px ${y}px`
  }

  return {
    start({ clientX, clientY }: PointerPress) {
      const { x, y } = offset
      const { left, top, right, bottom } = popup.getBoundingClientRect()
      const keepX = keepWithin(x, left, right, popoverPadding.left, innerWidth - popoverPadding.right)
      const keepY = keepWithin(y, top, bottom, popoverPadding.top, innerHeight - popoverPadding.bottom)
      dragging.abort()
      dragging = new AbortController()
      const { signal } = dragging
      const move = (event: PointerPress) =>
        moveTo(keepX(x + event.clientX - clientX), keepY(y + event.clientY - clientY))
      window.addEventListener('pointermove', move, { signal })
      for (const end of ['pointerup', 'pointercancel'])
        window.addEventListener(end, () => dragging.abort(), { signal })
    },
    reset() {
      dragging.abort()
      offset = { x: 0, y: 0 }
      popup.style.translate = ''
    },
  }
}
