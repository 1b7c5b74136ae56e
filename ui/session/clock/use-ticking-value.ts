import { useEffect, useReducer, useState } from 'react'

const REDRAW_MS = 1000

/** A value that changes with time: read anew every second while active, then kept as it was last shown. */
export function useTickingValue<Value>(getValue: () => Value, isActive: boolean): Value {
  const [shown] = useState(() => ({ value: getValue() }))
  const [, redraw] = useReducer((redraws: number) => redraws + 1, 0)

  useEffect(() => {
    if (!isActive) return
    const timer = setInterval(redraw, REDRAW_MS)
    return () => clearInterval(timer)
  }, [isActive])

  if (isActive) shown.value = getValue()
  return shown.value
}
