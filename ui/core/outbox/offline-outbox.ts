/*
 * Connects the outbox engine with the page: storage, session checks, the progress store and the
 * log. Importing it has effects: it removes an outdated entry, registers for account changes and
 * starts loading the active account, so `rehydrate` here means reading the outbox rather than a
 * copy of the progress store.
 */
import { isSessionCurrent } from '@/ui/core/api/session-generation'
import { isLearnerConfirmed } from '@/ui/core/auth/auth-store'
import { activeAccountId, registerAccountScopedStore } from '@/ui/core/storage/account-scope'
import { removeStoredItem } from '@/ui/core/storage/safe-storage'
import { createOfflineOutbox } from './outbox-engine'
import { createOutboxStorage } from './outbox-storage'
import { emptyOfflineProgress, useOfflineProgressStore } from './progress-store'
import { publishReplayReceipt } from './replay-receipts'

/** The one outbox of the page. */
export const offlineOutbox = createOfflineOutbox({
  storage: createOutboxStorage(),
  activeAccountId,
  // Both are needed: a current permit does not tell that the server has confirmed the learner.
  isPermitCurrent: (permit) => isSessionCurrent(permit) && isLearnerConfirmed(),
  publish: (_, { items, unpersisted, storageFault }) =>
    useOfflineProgressStore.setState({
      offlineQueue: items,
      offlineQueueUnpersisted: unpersisted,
      offlineQueueStorageFault: storageFault,
    }),
  publishReceipt: publishReplayReceipt,
  // The host copies lines with this tag into its log.
  diagnose: (record) => console.info(`[offline-outbox] ${JSON.stringify(record)}`),
  now: Date.now,
})

function loadActiveAccount(): void {
  const accountId = activeAccountId()
  if (accountId !== null) void offlineOutbox.load(accountId)
}

// Left by an older version, for the whole computer.
removeStoredItem('local', 'learning-progress-storage')
registerAccountScopedStore(
  { setState: useOfflineProgressStore.setState, persist: { rehydrate: loadActiveAccount } },
  emptyOfflineProgress,
)
// An account may be active before this module is imported.
loadActiveAccount()
