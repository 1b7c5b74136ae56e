import { useEffect, useEffectEvent, useRef } from 'react'

interface RefetchAfterSuspension {
  readonly suspended: boolean
  readonly enabled: boolean
  readonly refetch: (options: { readonly cancelRefetch: boolean }) => unknown
}

/** Reads anew once a query that stood still may go on: a read from before would miss what was changed meanwhile. */
export function useRefetchAfterSuspension({ suspended, enabled, refetch }: RefetchAfterSuspension): void {
  const wasSuspended = useRef(suspended)
  const resume = useEffectEvent(() => {
    if (enabled) refetch({ cancelRefetch: true })
  })
  useEffect(() => {
    if (wasSuspended.current && !suspended) resume()
    wasSuspended.current = suspended
  }, [suspended])
}
