import { type RefObject, useEffect } from 'react'

const EDGE_GAP_PX = 16

/**
 * A dialog stands in the middle of the window, so each row that comes or goes would move all the others under the
 * pointer. This keeps its upper edge where it opened for as long as there is room below.
 */
export function useSteadyTop(panelRef: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const dialog = panelRef.current?.closest<HTMLElement>('[role=dialog]')
    if (!dialog) return
    let top = dialog.offsetTop
    const hold = () => {
      const lowest = window.innerHeight - dialog.offsetHeight - EDGE_GAP_PX
      dialog.style.marginTop = `${Math.max(0, Math.min(top, lowest))}px`
    }
    const centre = () => {
      dialog.style.marginTop = ''
      top = dialog.offsetTop
    }
    const observer = new ResizeObserver(hold)
    observer.observe(dialog)
    window.addEventListener('resize', centre)
    return () => {
      observer.disconnect()
      window.removeEventListener('resize', centre)
    }
  }, [panelRef])
}
