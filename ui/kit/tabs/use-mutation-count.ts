import { useLayoutEffect, useState } from 'react'

/** Goes up whenever something below the element changes as described. `changes` must stay the same object. */
export function useMutationCount(element: HTMLElement | null, changes: MutationObserverInit): number {
  const [count, setCount] = useState(0)
  useLayoutEffect(() => {
    if (!element || typeof MutationObserver === 'undefined') return
    const observer = new MutationObserver(() => setCount((before) => before + 1))
    observer.observe(element, changes)
    return () => observer.disconnect()
  }, [element, changes])
  return count
}
