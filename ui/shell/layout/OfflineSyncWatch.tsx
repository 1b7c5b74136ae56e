import { useEffect } from 'react'
import { useNetworkStatus } from '@/ui/core/connectivity/network-status'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { canAnyStillGo } from '@/ui/core/outbox/replay-order'
import { useOfflineSync } from '@/ui/core/outbox/use-offline-sync'
import { useOutboxStorageFaultToast, useOutboxSyncedToast } from '@/ui/shell/notices/use-outbox-toasts'
import { useReplayVocabularyNotices } from '@/ui/shell/notices/use-replay-vocabulary-notices'

/** Brings to the server what waits in the outbox, on whatever page the learner is. */
export function OfflineSyncWatch() {
  useOfflineSync()
  useOutboxStorageFaultToast()
  useOutboxSyncedToast()
  useReplayVocabularyNotices()
  const isWaiting = useOfflineProgressStore(
    ({ offlineQueue, wrapupQueue }) => wrapupQueue.length > 0 || canAnyStillGo(offlineQueue),
  )
  return isWaiting && <ConnectivityBridge />
}

/** The server is asked whether it can be reached only while something waits for it. */
function ConnectivityBridge() {
  const { isOnline, reachableEpoch, lastReachableAt } = useNetworkStatus()
  useEffect(() => useOfflineProgressStore.getState().setOnlineStatus(isOnline), [isOnline])
  useEffect(() => useOfflineProgressStore.getState().setReachableEpoch(reachableEpoch), [reachableEpoch])
  useEffect(() => useOfflineProgressStore.getState().setLastReachableAt(lastReachableAt), [lastReachableAt])
  return null
}
