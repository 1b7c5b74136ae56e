import { useCallback, useLayoutEffect, useRef } from 'react'

/** One function as long as the component lives, so that no row is drawn anew for it. It does what the latest one does. */
export function useSteadyCallback<Args extends unknown[]>(callback: (...args: Args) => void) {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
