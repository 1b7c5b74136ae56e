import { useRef } from 'react'
import { useNetworkStatus } from '@/ui/core/connectivity/network-status'

interface SessionConnectivity {
  readonly isOnline: boolean
  readonly isOffline: boolean
  readonly reachableEpoch: number
  readonly lastReachableAt: number
  /** Looks again, and says whether the server can be reached. */
  readonly handleReconnect: () => Promise<boolean>
}

/** The connection as a session screen sees it. One that is hidden has none to lose. */
export function useSessionConnectivity({
  enabled = true,
}: {
  readonly enabled?: boolean
} = {}): SessionConnectivity {
  const { isOnline, reachableEpoch, lastReachableAt, checkConnection } = useNetworkStatus({ enabled })
  const check = useRef<Promise<boolean> | null>(null)

  function handleReconnect(): Promise<boolean> {
    check.current ??= checkConnection().finally(() => {
      check.current = null
    })
    return check.current
  }

  return {
    isOnline: !enabled || isOnline,
    isOffline: enabled && !isOnline,
    reachableEpoch: enabled ? reachableEpoch : 0,
    lastReachableAt: enabled ? lastReachableAt : 0,
    handleReconnect,
  }
}
