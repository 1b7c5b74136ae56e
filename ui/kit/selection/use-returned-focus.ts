import { type RefObject, useContext, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { ReturnFocusContext } from './bar-scope'

interface BarState {
  readonly isOpen: boolean
  readonly hasSelection: boolean
}

/** Gives the focus back to the list when what held it in the bar goes, unless something else has taken it by then. */
export function useReturnedFocus(
  capsuleRef: RefObject<HTMLElement | null>,
  { isOpen, hasSelection }: BarState,
) {
  const returnFocus = useContext(ReturnFocusContext)
  // The browser no longer tells once the focused button is gone or inert.
  const heldFocus = useRef(false)

  const returnIfLost = useEffectEvent((mayStay: boolean) => {
    const focused = document.activeElement
    const isNowhere = focused === null || focused === document.body
    if (isNowhere || (!mayStay && capsuleRef.current?.contains(focused))) returnFocus?.()
  })
  useLayoutEffect(() => {
    if (!hasSelection && heldFocus.current) queueMicrotask(() => returnIfLost(isOpen))
  }, [isOpen, hasSelection])

  return {
    onFocus() {
      heldFocus.current = true
    },
    onBlur() {
      heldFocus.current = false
    },
  }
}
