import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision, SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { invalidateAfterJudgmentSettlement } from '@/ui/core/cache/invalidation'
import { getQueryClient } from '@/ui/core/cache/query-client'
import { reportRequestFailure } from '@/ui/core/connectivity/network-status'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import {
  advanceSessionRecord,
  endSessionRecord,
  startSessionRecord,
} from '@/ui/session/endpoints/session-records'
import type { AdvanceStep, WalkProgress } from './session-walk'
import { useSessionLeaveGuard } from './use-session-leave-guard'
import { createWrapupBinding, type ShownSessionOptions, type StalledOpening } from './wrapup-binding'
import { createWrapupEngine } from './wrapup-engine'
import { wrapupNotices } from './wrapup-notices'
import type { WrapupOutcome } from './wrapup-outcome'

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
const createSessionWrapup = createWrapupEngine({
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

function refreshCaches(): void {
  const client = getQueryClient()
  if (client) void invalidateAfterJudgmentSettlement(client, 'session')
}

/** How a session screen opens, advances and ends its session. Its functions stay the same from one drawing to the next. */
export interface SessionWrapupBinding<Receipt> {
  readonly open: () => void
  readonly reopenRecord: (decision: ResumeDriftDecision) => Promise<SessionRecordOpening>
  readonly advance: (position: number, step: AdvanceStep) => void
  readonly exit: (end?: { readonly finished?: boolean }) => void
  readonly complete: (end?: { readonly finished?: boolean }) => Promise<WrapupOutcome<Receipt>>
  readonly outcome: WrapupOutcome<Receipt> | null
  readonly opening: SessionRecordOpening | null
  /** Changes when a record opens whose own words the session goes through: places counted before it mean others then. */
  readonly epoch: number
  /** Whether what was done in that epoch still counts. */
  readonly admits: (epoch: number) => boolean
  readonly progress: WalkProgress | null
  readonly openingFailure: StalledOpening | null
}

export function useSessionWrapup<Receipt>(
  options: ShownSessionOptions<Receipt>,
): SessionWrapupBinding<Receipt> {
  const [binding] = useState(() => createWrapupBinding<Receipt>({ createSessionWrapup, refreshCaches }))
  // Before any effect of the screen that opens or ends the session.
  useLayoutEffect(() => binding.show(options))

  const { sessionKey, record, rosterTakeover = false } = options
  const view = useSyncExternalStore(binding.subscribe, () => binding.viewOf(sessionKey))
  const isOpened = view?.isOpened ?? false
  const hasRecord = Boolean(record)
  useEffect(() => {
    if (sessionKey !== null && isOpened && hasRecord) binding.open()
  }, [binding, sessionKey, isOpened, hasRecord])
  useSessionLeaveGuard({
    active: isOpened,
    sessionId: sessionKey,
    leave: () => binding.leave(sessionKey),
  })

  return {
    open: binding.open,
    reopenRecord: binding.reopenRecord,
    advance: binding.advance,
    exit: binding.exit,
    complete: binding.complete,
    admits: binding.admits,
    outcome: view?.outcome ?? null,
    opening: view?.opening ?? null,
    epoch: view?.epoch ?? (rosterTakeover ? 0 : 1),
    progress: view?.progress ?? null,
    openingFailure: view?.openingFailure ?? null,
  }
}
