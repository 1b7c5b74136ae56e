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
import { createPositionWrites } from './position-writes'
import { createRecordEnd } from './record-end'
import { createRecordOpening } from './record-opening'
import type { AdvanceStep, EndFacts, EndReason, SessionWrapup, WrapupOptions } from './session-wrapup'
import { createSettleCall } from './settle-call'
import { untilSuccess } from './until-success'
import { createWalkedWords, placeInRecord } from './walked-words'

export interface WrapupDependencies {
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
    const epochNow = () => (isTakeover && !opening.record ? 0 : 1)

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

    const isUnderWay = () => settlement.status === 'open' && !settlement.isEnding
    const positions = createPositionWrites({
      opening,
      walked,
      held,
      mayWrite: () => isUnderWay() && !account.isStale(),
      async send(record, word) {
        const place = placeInRecord(record, word)
        if (!place) return
        const { position, wordId: walked_word_id } = place
        await account.ask(() => dependencies.advanceRecord(record.id, { position, walked_word_id }))
      },
    })

    function advance(position: number, { walkedWordId, onlyFor, epoch = epochNow() }: AdvanceStep): void {
      if (walkedWordId === undefined || epoch !== epochNow()) return
      const { record } = opening
      if (onlyFor !== undefined && record && record.id !== onlyFor) return
      walked.show(position)
      if (epoch === 1) {
        const word = { position, wordId: walkedWordId }
        if (onlyFor !== undefined && !record) walked.reserve(onlyFor, word)
        else if (!walked.keep(word)) return
      }
      void positions.write()
    }

    function settle(reason: EndReason, finished: boolean): Promise<Receipt> {
      if (account.isStale()) recordEnd.skip()
      return settlement.settle(reason, finished)
    }

    return {
      key,
      get epoch() {
        return epochNow()
      },
      update(next) {
        options = next
      },
      async open() {
        await Promise.allSettled([begin(), positions.write()])
      },
      advance,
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
