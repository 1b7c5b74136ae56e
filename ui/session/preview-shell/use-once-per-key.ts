import { useEffect, useEffectEvent, useRef } from 'react'

/** Runs once for each new key, as soon as it can. The same key does nothing until it was gone in between. */
export function useOncePerKey(key: string | null, ready: boolean, run: () => void): void {
  const lastKey = useRef<string | null>(null)
  const runLatest = useEffectEvent(run)
  useEffect(() => {
    if (key === null) lastKey.current = null
    if (key === null || !ready || key === lastKey.current) return
    lastKey.current = key
    runLatest()
  }, [key, ready])
}
