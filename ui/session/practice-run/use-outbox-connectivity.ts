import { useEffect } from 'react'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { requestOutboxSync } from '@/ui/core/outbox/use-offline-sync'
import { useSessionConnectivity } from './use-session-connectivity'

const outbox = () => useOfflineProgressStore.getState()

/** The connection of a session that judges: the outbox hears of it, and so knows when it may send. */
export function useOutboxConnectivity() {
  const { isOnline, isOffline, reachableEpoch, lastReachableAt, handleReconnect } = useSessionConnectivity()
  useEffect(() => outbox().setOnlineStatus(isOnline), [isOnline])
  useEffect(() => outbox().setReachableEpoch(reachableEpoch), [reachableEpoch])
  useEffect(() => outbox().setLastReachableAt(lastReachableAt), [lastReachableAt])

  return {
    isOnline,
    isOffline,
    /** Resolves once what had to wait is sent; fails while the server can't be reached. */
    async handleReconnect(): Promise<void> {
      if (!(await handleReconnect())) throw new Error('仍未连上网络')
      // Not drawn yet, and without it nothing would be sent.
      outbox().setOnlineStatus(true)
      await requestOutboxSync()
    },
  }
}
