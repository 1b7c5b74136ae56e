import { useState } from 'react'

/** Lets a popup close, and give back the focus, before what was chosen in it happens: a dialog takes it from there. */
export function useAfterClosing() {
  const [kept] = useState(() => {
    let chosen: (() => void) | undefined
    return {
      afterClosing(action: () => void): void {
        chosen = action
      },
      /** For the popup. */
      onOpenChangeComplete(open: boolean): void {
        const action = chosen
        chosen = undefined
        // The popup is still there while it tells.
        if (!open && action) requestAnimationFrame(action)
      },
    }
  })
  return kept
}
