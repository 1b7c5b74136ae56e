import { useLayoutEffect, useRef } from 'react'
import { useLatest } from '@/ui/session/screen/use-latest'

interface ListState {
  readonly isEmpty: boolean
  readonly hasSelection: boolean
  readonly hasUnconfirmed: boolean
}

/**
 * Gives the focus back to the list when what held it goes with the words or with the selection, or with the last
 * unconfirmed judgment: the notice of these stands outside the list, and whoever sends them again is in it.
 */
export function useFocusKeptInList(
  { isEmpty, hasSelection, hasUnconfirmed }: ListState,
  returnFocus: () => void,
) {
  // The browser no longer tells once the focused element is gone.
  const heldFocus = useRef(false)
  const hadUnconfirmed = useRef(hasUnconfirmed)
  const returnFocusNow = useLatest(returnFocus)

  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes take elements away
  useLayoutEffect(() => {
    const isAllConfirmed = hadUnconfirmed.current && !hasUnconfirmed
    hadUnconfirmed.current = hasUnconfirmed
    if (!heldFocus.current && !isAllConfirmed) return
    queueMicrotask(() => {
      if (document.activeElement === document.body) returnFocusNow()()
    })
  }, [isEmpty, hasSelection, hasUnconfirmed])

  return {
    onFocus() {
      heldFocus.current = true
    },
    onBlur() {
      heldFocus.current = false
    },
  }
}
