import { useEffect, useState } from 'react'

const OPENING_GRACE_MS = 3_000

/**
 * True while a session is kept back for its record, which fixes the order of the words. Each session is kept back once,
 * and not for long: then its words show as the page has them.
 */
export function useOpeningGrace(sessionKey: string, awaitsOpening: boolean): boolean {
  const [overFor, setOverFor] = useState<string | null>(null)
  const isHeld = awaitsOpening && overFor !== sessionKey
  useEffect(() => {
    if (!isHeld) return
    const timer = setTimeout(() => setOverFor(sessionKey), OPENING_GRACE_MS)
    return () => clearTimeout(timer)
  }, [isHeld, sessionKey])
  return isHeld
}
