import { type RefObject, useEffect, useState } from 'react'

/** Whether the keys are for this part of the page: the focus is in it, or on nothing smaller than what holds it. */
export function useFocusNearby(ref: RefObject<Element | null>): boolean {
  const [isNearby, setIsNearby] = useState(true)
  useEffect(() => {
    let frame = 0
    const check = () => {
      const focused = document.activeElement ?? document.body
      const part = ref.current
      setIsNearby(part !== null && (focused.contains(part) || part.contains(focused)))
    }
    // While an element loses the focus, the one that takes it is not known yet.
    function checkSoon() {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(check)
    }
    check()
    document.addEventListener('focusin', check)
    document.addEventListener('focusout', checkSoon)
    return () => {
      cancelAnimationFrame(frame)
      document.removeEventListener('focusin', check)
      document.removeEventListener('focusout', checkSoon)
    }
  }, [ref])
  return isNearby
}
