import { useLayoutEffect, useRef } from 'react'

/** Gives the one thing to press the focus as it appears. Whoever has gone on to another control already stays there. */
export function useNextStepFocus() {
  const buttonRef = useRef<HTMLButtonElement>(null)
  useLayoutEffect(() => {
    const focused = document.activeElement
    if (!focused || focused.contains(buttonRef.current)) buttonRef.current?.focus({ preventScroll: true })
  }, [])
  return buttonRef
}
