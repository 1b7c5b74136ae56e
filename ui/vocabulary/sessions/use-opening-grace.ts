import { useEffect, useState } from 'react'

const PATIENCE_MS = 3_000

/**
 * Whether a session still waits for its record, which may bring another order of its words. It does so for a moment
 * only: then the words show as they are.
 */
export function useOpeningGrace(sessionKey: string, isAwaited: boolean): boolean {
  const [endedFor, setEndedFor] = useState<string | null>(null)
  const isWaiting = isAwaited && endedFor !== sessionKey
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setEndedFor(sessionKey), PATIENCE_MS)
    return () => clearTimeout(timer)
  }, [isWaiting, sessionKey])
  return isWaiting
}
