import { useEffect } from 'react'
import { toast } from 'sonner'
import { LOCAL_STORAGE_FULL_MESSAGE } from '@/shared/contracts/failures/error-messages'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { onOutboxSynced } from '@/ui/core/outbox/use-offline-sync'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

const STORAGE_FAULT_ID = 'offline-outbox-storage-fault'

/** Warns for as long as answers are kept in memory only, where a crash would lose them. */
export function useOutboxStorageFaultToast() {
  const hasFault = useOfflineProgressStore((state) => state.offlineQueueStorageFault)
  useEffect(() => {
    if (hasFault) showErrorToast(LOCAL_STORAGE_FULL_MESSAGE, { id: STORAGE_FAULT_ID })
    else toast.dismiss(STORAGE_FAULT_ID)
  }, [hasFault])
}

/** Tells the learner that what was done without a connection has reached the server. */
export function useOutboxSyncedToast() {
  useEffect(() => onOutboxSynced((message) => toast.success(message)), [])
}
