import { useCallback, useLayoutEffect, useReducer, useRef } from 'react'
import { flushSync } from 'react-dom'

/**
 * For what React would draw anew only after the browser has painted, such as the places of rows that have just grown.
 * Returns a function that asks for it.
 */
export function useRedrawBeforePaint(): () => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const isStale = useRef(false)
  useLayoutEffect(() => {
    isStale.current = false
  })
  return useCallback(() => {
    if (isStale.current) return
    isStale.current = true
    queueMicrotask(() => {
      if (isStale.current) flushSync(redraw)
    })
  }, [])
}
