/** A popup keeps this distance from the edges of the window, in px, wherever it opens or is dragged. */
export const POPUP_EDGE_PX = 8

type PointerPress = Pick<PointerEvent, 'clientX' | 'clientY'>

/** Keeps one side of a popup within the window, which may be smaller than the popup. */
function keepWithin(offset: number, start: number, end: number, windowSize: number) {
  const limits = [offset + POPUP_EDGE_PX - start, offset + windowSize - POPUP_EDGE_PX - end] as const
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
      const keepX = keepWithin(x, left, right, window.innerWidth)
      const keepY = keepWithin(y, top, bottom, window.innerHeight)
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
