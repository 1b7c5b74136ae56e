import type { SessionRecordEnded, SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type {
  SessionRecordAdvanceRequest,
  SessionRecordEndRequest,
  SessionRecordStartBody,
} from '@/shared/contracts/learning/session-records'
import { createAccountGuard } from './account-guard'
import { createBeginning } from './beginning'
import { createFailureReport, type WrapupNotices } from './failure-report'
import { createHeldSteps, type OfflineProgressNow } from './held-steps'
import { createRecordEnd } from './record-end'
import { createRecordOpening } from './record-opening'
import { createSessionWalk } from './session-walk'
import type { EndFacts, EndReason, SessionWrapup, WrapupOptions } from './session-wrapup'
import { createSettleCall } from './settle-call'
import { untilSuccess } from './until-success'
import { createWalkedWords } from './walked-words'

interface WrapupDependencies {
  readonly startRecord: (request: SessionRecordStartBody) => Promise<SessionRecordOpening>
  readonly advanceRecord: (recordId: string, request: SessionRecordAdvanceRequest) => Promise<void>
  readonly endRecord: (recordId: string, request: SessionRecordEndRequest) => Promise<SessionRecordEnded>
  readonly activeAccountId: () => string | null
  readonly progress: () => OfflineProgressNow
  readonly notices: WrapupNotices
  readonly now: () => number
  readonly schedule: (task: () => void, delayMs: number) => void
}

/** Makes what opens, advances and ends study sessions on the server. */
export function createWrapupEngine(dependencies: WrapupDependencies) {
  return <Receipt>(key: string, firstOptions: WrapupOptions<Receipt>): SessionWrapup<Receipt> => {
    let options = firstOptions
    const isTakeover = firstOptions.rosterTakeover === true

    const account = createAccountGuard(dependencies.activeAccountId)
    const failures = createFailureReport(dependencies.notices)
    const walked = createWalkedWords()
    const held = createHeldSteps({
      key,
      account,
      progress: dependencies.progress,
      judgments: () => options.judgments,
    })

    const begin = createBeginning({ account, failures, begin: () => options.begin })
    const ofLearningSession = () => (options.begin ? { learning_session_id: key } : {})

    const opening = createRecordOpening({
      account,
      start: dependencies.startRecord,
      request: () => options.record && { ...options.record, ...ofLearningSession() },
      onRefused(error) {
        // A screen that is being left, or has been, must not lead the learner elsewhere.
        if (!settlement.isEnding && options.onRecordRefused?.(error)) return
        failures.report(error, { stage: 'record', queued: false })
      },
      isEnding: () => settlement.isEnding,
      schedule: dependencies.schedule,
    })
    opening.onOpened(({ record }) => walked.meetRecord(record))

    const recordEnd = createRecordEnd({
      account,
      opening,
      walked,
      held,
      failures,
      begin,
      isTakeover,
      send: ({ id }, request) => dependencies.endRecord(id, { ...request, ...ofLearningSession() }),
    })

    /** What goes wrong in preparing fails the call and not the screen that is being left. */
    function prepared(end: EndFacts): () => Promise<Receipt> {
      try {
        return options.prepare(end)
      } catch (error) {
        return () => Promise.reject(error)
      }
    }

    const settlement = createSettleCall<Receipt>({
      account,
      held,
      failures,
      fixEnd(reason, finished) {
        const end = { reason, finished, endedAt: new Date(dependencies.now()).toISOString() }
        const send = untilSuccess(prepared(end))
        recordEnd.start(end)
        return async () => {
          await begin()
          return account.ask(send)
        }
      },
      onReceipt: (receipt) => options.onReceipt?.(receipt),
    })

    const walk = createSessionWalk({
      account,
      opening,
      walked,
      held,
      isTakeover,
      isUnderWay: () => settlement.status === 'open' && !settlement.isEnding,
      advanceRecord: dependencies.advanceRecord,
    })

    function settle(reason: EndReason, finished: boolean): Promise<Receipt> {
      if (account.isStale()) recordEnd.skip()
      return settlement.settle(reason, finished)
    }

    return {
      key,
      get epoch() {
        return walk.epochNow()
      },
      update(next) {
        options = next
      },
      async open() {
        await Promise.allSettled([begin(), walk.writePosition()])
      },
      advance: walk.advance,
      settle,
      async leave() {
        if (settlement.status === 'settled') return true
        if (settlement.status === 'failed' || account.isStale()) return false
        const settled = settle('exit', false).then(
          () => true,
          () => false,
        )
        return Promise.race([settled, settlement.queued.then(() => false)])
      },
      queued: settlement.queued,
      recordEndSettled: recordEnd.firstAttempt,
      reopenRecord: opening.reopen,
      onRecordOpened: opening.onOpened,
      onProgress: walked.onProgress,
      onRecordOpenStalled: opening.onStalled,
      onRecordEnded: recordEnd.onEnded,
    }
  }
}
