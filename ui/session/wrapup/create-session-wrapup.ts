import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { reportRequestFailure } from '@/ui/core/connectivity/network-status'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  advanceSessionRecord,
  endSessionRecord,
  startSessionRecord,
} from '@/ui/session/endpoints/session-records'
import { createWrapupEngine } from './wrapup-engine'
import { wrapupNotices } from './wrapup-notices'

/**
 * A screen may be waiting for the record, and it is opened again once the server is seen to be there: a request that
 * didn't get through is a reason to look at once.
 */
async function startRecord(request: SessionRecordStartBody): Promise<SessionRecordOpening> {
  try {
    return await startSessionRecord(request)
  } catch (error) {
    reportRequestFailure(error)
    throw error
  }
}

/** Opens, advances and ends one study session of this page. */
export const createSessionWrapup = createWrapupEngine({
  startRecord,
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
