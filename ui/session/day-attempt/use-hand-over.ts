import { useEffect, useEffectEvent, useState } from 'react'

/** Gives each new value to the screen once. True when the screen has the latest. */
export function useHandOver<Value extends object>(
  value: Value | undefined,
  take: (value: Value) => void,
): boolean {
  const [taken, setTaken] = useState<Value>()
  const give = useEffectEvent(take)
  useEffect(() => {
    if (!value || value === taken) return
    give(value)
    setTaken(value)
  }, [value, taken])
  return !value || value === taken
}
