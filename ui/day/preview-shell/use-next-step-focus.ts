import { useLayoutEffect, useRef } from 'react'

/** Gives the one thing to press the focus as it appears. Whoever has gone on to another control already stays there. */
export function useNextStepFocus() {
  const buttonRef = useRef<HTMLButtonElement>(null)
  useLayoutEffect(() => {
    const focused = document.activeElement
    // The page beneath a preview has let go of the focus, though the document doesn't know it yet.
    const isFree = !focused || focused.contains(buttonRef.current) || focused.closest('[inert]') !== null
    if (isFree) buttonRef.current?.focus({ preventScroll: true })
  }, [])
  return buttonRef
}
