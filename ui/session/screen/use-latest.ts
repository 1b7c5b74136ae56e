import { useCallback, useLayoutEffect, useRef } from 'react'

/** Gives functions that stay the same what was last drawn. */
export function useLatest<Value>(value: Value): () => Value {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return useCallback(() => latest.current, [])
}
