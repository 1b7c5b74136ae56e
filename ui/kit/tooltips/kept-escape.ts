import type { Tooltip } from '@base-ui/react/tooltip'
import { createContext, type RefObject, useContext, useEffect } from 'react'

/** How to close the tooltip around that keeps Escape to itself; none for one that passes it on. */
export const KeptEscapeContext = createContext<RefObject<Tooltip.Root.Actions | null> | null>(null)

/** Takes Escape before the dialog around sees it: the focus may be anywhere while the pointer shows a tooltip. */
export function KeepEscape() {
  const tooltip = useContext(KeptEscapeContext)
  useEffect(() => {
    if (!tooltip) return
    const close = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.isComposing) return
      event.preventDefault()
      event.stopPropagation()
      stop()
      tooltip.current?.close()
    }
    const stop = () => document.removeEventListener('keydown', close, true)
    document.addEventListener('keydown', close, true)
    return stop
  }, [tooltip])
  return null
}
