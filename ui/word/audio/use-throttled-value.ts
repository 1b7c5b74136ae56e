import { useCallback, useLayoutEffect, useRef, useState } from 'react'

const SETTLING_MS = 1000

/**
 * A value that is left out while it keeps changing: within a second of the change before, it takes effect only a second
 * later. Until then there is none, never an old one. `flush` lets it take effect at once.
 */
export function useThrottledValue<Value>(
  value: Value,
): readonly [settled: Value | undefined, flush: () => void] {
  const [settled, setSettled] = useState<{ readonly value: Value }>({ value })
  const changedAt = useRef(Number.NEGATIVE_INFINITY)
  const settle = useCallback(() => setSettled({ value }), [value])

  useLayoutEffect(() => {
    const now = performance.now()
    const isQuick = now - changedAt.current < SETTLING_MS
    changedAt.current = now
    if (!isQuick) {
      settle()
      return
    }
    const timer = setTimeout(settle, SETTLING_MS)
    return () => clearTimeout(timer)
  }, [settle])

  return [Object.is(settled.value, value) ? value : undefined, settle]
}
