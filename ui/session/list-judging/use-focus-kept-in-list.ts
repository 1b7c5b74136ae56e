import { useLayoutEffect, useRef } from 'react'

interface ListState {
  readonly isEmpty: boolean
  readonly hasSelection: boolean
}

/** Gives the focus back to the list when what held it goes with the words or with the selection. */
export function useFocusKeptInList({ isEmpty, hasSelection }: ListState, returnFocus: () => void) {
  // The browser no longer tells once the focused element is gone.
  const heldFocus = useRef(false)
  const latest = useRef(returnFocus)
  useLayoutEffect(() => {
    latest.current = returnFocus
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes take elements away
  useLayoutEffect(() => {
    if (!heldFocus.current) return
    queueMicrotask(() => {
      if (document.activeElement === document.body) latest.current()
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
