/*
 * Connects the outbox to the session, the caches, the failure reports and the screens, and decides
 * when it is sent. One sync object is made when the module loads and shared by the hook and by
 * requestOutboxSync, so both work on the same queue. The hook starts it on mount, asks for another
 * run whenever the browser comes online, and stops both on unmount.
 */
import { useEffect } from 'react'
import { captureSession } from '@/ui/core/api/session-generation'
import { sleep } from '@/ui/core/api/transmission'
import { confirmLearner } from '@/ui/core/auth/token-manager'
import { invalidateAfterJudgmentSettlement, invalidateVocabulary } from '@/ui/core/cache/invalidation'
import { getQueryClient } from '@/ui/core/cache/query-client'
import { requestBlockedSurface } from '@/ui/core/connectivity/blocked-surface'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { formatCount } from '@/ui/core/phrases/numbers'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { offlineOutbox } from './offline-outbox'
import { createOutboxSync } from './outbox-sync'
import { postJudgment } from './post-judgment'
import { useOfflineProgressStore } from './progress-store'

type SyncedListener = (message: string) => void

/**
 * There is room for one listener; a later one replaces the earlier.
 */
let tellSynced: SyncedListener | null = null

/** Hears, in words for the learner, what a replay has brought to the server. */
export function onOutboxSynced(listener: SyncedListener): () => void {
  tellSynced = listener
  return () => {
    // Clears the slot only if it is still its own. If A registers, then B, the late clean-up of A
    // leaves B in place.
    if (tellSynced === listener) tellSynced = null
  }
}

const outboxSync = createOutboxSync({
  outbox: offlineOutbox,
  progress: useOfflineProgressStore,
  activeAccountId,
  captureSession,
  confirmLearner,
  send: postJudgment,
  wait: sleep,
  // The normalized failure is reported and also handed back, so the sync works with the same
  // reading of the error that was reported.
  reportFailure(error) {
    const failure = normalizeError(error, {}, { failureStage: 'offline_replay_failed' })
    reportFault(failure, { error, extra: { displayStrategy: failure.displayStrategy } })
    return failure
  },
  showBlocked: requestBlockedSurface,
  onJudgmentsCounted() {
    const client = getQueryClient()
    // Without a query client there is no cache to refresh.
    if (!client) return
    // Neither refresh is awaited, so the replay does not wait for screens to load their data
    // again.
    void invalidateAfterJudgmentSettlement(client, 'session')
    void invalidateVocabulary(client)
  },
  // The listener is looked up at the moment of the call, so one registered after this module
  // loaded is heard; with none, the message is dropped.
  onSynced: (count) => tellSynced?.(`已恢复连接，${formatCount(count)}条数据已同步`),
})

/** Sends what waits in the outbox now, and resolves when that is done. */
export function requestOutboxSync(): Promise<void> {
  return outboxSync.sync('reachable')
}

/** Keeps sending what waits in the outbox for as long as the component lives. */
export function useOfflineSync() {
  const isOnline = useOfflineProgressStore((state) => state.isOnline)
  // Only the length is selected, since the number is all that the hook gives out.
  const offlineQueueCount = useOfflineProgressStore((state) => state.offlineQueue.length)
  useEffect(() => {
    const stopFollowing = outboxSync.start()
    // Kept in a constant because removeEventListener needs the very function that was added.
    const syncOnline = () => void outboxSync.sync('online')
    window.addEventListener('online', syncOnline)
    return () => {
      window.removeEventListener('online', syncOnline)
      stopFollowing()
    }
  }, [])
  return { isOnline, offlineQueueCount, isSyncing: outboxSync.isSyncing(), manualSync: requestOutboxSync }
}
