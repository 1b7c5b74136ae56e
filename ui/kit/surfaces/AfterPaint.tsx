import { type ReactNode, useEffect, useState } from 'react'

/** For a page that is never idle. */
const PATIENCE_MS = 1000

/**
 * For what a screen needs but doesn't show at first: it is drawn in the first idle moment after the screen has been
 * painted. Whatever it may be asked for before has to be kept outside of it.
 */
export function AfterPaint({ children }: { readonly children: ReactNode }) {
  const [isPainted, setPainted] = useState(false)
  useEffect(() => {
    const request = requestIdleCallback(() => setPainted(true), { timeout: PATIENCE_MS })
    return () => cancelIdleCallback(request)
  }, [])
  return isPainted ? children : null
}
