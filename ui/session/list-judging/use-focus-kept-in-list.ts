import { useLayoutEffect, useRef } from 'react'
import { useLatest } from '@/ui/session/screen/use-latest'

interface ListState {
  readonly isEmpty: boolean
  readonly hasSelection: boolean
}

/** Gives the focus back to the list when what held it goes with the words or with the selection. */
export function useFocusKeptInList({ isEmpty, hasSelection }: ListState, returnFocus: () => void) {
  // The browser no longer tells once the focused element is gone.
  const heldFocus = useRef(false)
  const returnFocusNow = useLatest(returnFocus)

  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes take elements away
  useLayoutEffect(() => {
    if (!heldFocus.current) return
    queueMicrotask(() => {
      if (document.activeElement === document.body) returnFocusNow()()
    })
  }, [isEmpty, hasSelection])

  return {
    onFocus() {
      heldFocus.current = true
    },
    onBlur() {
      heldFocus.current = false
    },
  }
}
