import { type RefObject, useEffect } from 'react'
import { isOverlayOpen } from '@/ui/core/keys/overlays'

/** Puts the keyboard on a control once it is wanted there, unless the learner is busy elsewhere. */
export function useFocusWhenFree(controlRef: RefObject<HTMLElement | null>, isWanted: boolean): void {
  useEffect(() => {
    const control = controlRef.current
    // Focus on the page, or on something around the control, belongs to nothing in particular.
    const isFree = control && document.activeElement?.contains(control)
    if (isWanted && isFree && !isOverlayOpen()) control.focus({ preventScroll: true })
  }, [controlRef, isWanted])
}
