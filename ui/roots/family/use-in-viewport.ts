import { type RefCallback, useEffect, useState } from 'react'

export interface InViewport {
  /** Goes to the element that is watched. */
  readonly ref: RefCallback<Element>
  readonly isIntersecting: boolean
}

const canWatch = typeof IntersectionObserver !== 'undefined'

/** Whether an element is in sight, or as near to it as the margin says: of the window, or of what scrolls as `root`. */
export function useInViewport(rootMargin: string, root: Element | null = null): InViewport {
  const [element, ref] = useState<Element | null>(null)
  const [isIntersecting, setIsIntersecting] = useState(!canWatch)
  useEffect(() => {
    if (!element || !canWatch) return
    const observer = new IntersectionObserver(
      // A busy page hears of several moves at once, of which the last counts.
      (moves) => setIsIntersecting(moves.at(-1)?.isIntersecting ?? false),
      // What scrolls inside the window would otherwise cut the margin off.
      { root, rootMargin, scrollMargin: rootMargin },
    )
    observer.observe(element)
    return () => observer.disconnect()
  }, [element, rootMargin, root])
  return { ref, isIntersecting }
}
