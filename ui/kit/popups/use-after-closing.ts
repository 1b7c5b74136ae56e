import { useState } from 'react'

/** Lets a popup finish closing before what was chosen in it happens: a dialog beside it would lose the focus to it. */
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
        if (!open) action?.()
      },
    }
  })
  return kept
}
