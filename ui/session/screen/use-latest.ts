import { useCallback, useLayoutEffect, useRef } from 'react'

/** Returns a function that tells what was last drawn, for functions that stay the same. */
export function useLatest<Value>(value: Value): () => Value {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return useCallback(() => latest.current, [])
}
