import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  advanceSessionRecord,
  endSessionRecord,
  startSessionRecord,
} from '@/ui/session/endpoints/session-records'
import { createWrapupEngine } from './wrapup-engine'
import { wrapupNotices } from './wrapup-notices'

/** Opens, advances and ends one study session of this page. */
export const createSessionWrapup = createWrapupEngine({
  startRecord: startSessionRecord,
  advanceRecord: advanceSessionRecord,
  endRecord: endSessionRecord,
  activeAccountId,
  progress: useOfflineProgressStore.getState,
  notices: wrapupNotices,
  now: Date.now,
  schedule: (task, delayMs) => {
    setTimeout(task, delayMs)
  },
})
