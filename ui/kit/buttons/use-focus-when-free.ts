import { type RefObject, useEffect } from 'react'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { isHeldPlace } from '@/ui/kit/surfaces/hold-focus'

/** Puts the keyboard on a control once it is wanted there, unless the learner is busy elsewhere. */
export function useFocusWhenFree(controlRef: RefObject<HTMLElement | null>, isWanted: boolean): void {
  useEffect(() => {
    const control = controlRef.current
    const focused = document.activeElement
    // Focus on the page, or on something around the control, belongs to nothing in particular. What is inert has let go
    // of it, though the document may not know that yet.
    const isFree =
      !focused || focused.contains(control) || focused.closest('[inert]') !== null || isHeldPlace(focused)
    if (isWanted && isFree && !isOverlayOpen()) control?.focus({ preventScroll: true })
  }, [controlRef, isWanted])
}
