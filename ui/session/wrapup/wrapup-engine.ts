import type { SessionRecordEnded, SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type {
  ResumeDriftDecision,
  SessionRecordAdvanceRequest,
  SessionRecordEndRequest,
  SessionRecordStartBody,
} from '@/shared/contracts/learning/session-records'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import { createAccountGuard } from './account-guard'
import { createFailureReport, type WrapupNotices } from './failure-report'
import { createHeldSteps, type OfflineProgressNow, type SessionJudgments } from './held-steps'
import { createRecordEnd, type RecordEndFacts } from './record-end'
import { createRecordOpening } from './record-opening'
import { type AdvanceStep, createSessionWalk, type WalkProgress } from './session-walk'
import { createSettleCall, type EndFacts, type EndReason } from './settle-call'

export interface WrapupOptions<Receipt> {
  /** Opens the timed learning session, whose id is the session's key. */
  readonly begin?: (() => Promise<unknown>) | undefined
  /** Called once, when the end is fixed; what it gives settles the session on the server, and may be called again. */
  readonly prepare: (end: EndFacts) => () => Promise<Receipt>
  readonly onReceipt?: ((receipt: Receipt) => void) | undefined
  /** What the session record is opened with; null when the session keeps none. */
  readonly record: SessionRecordStartBody | null
  readonly judgments: SessionJudgments
  /** Hears, while the session is under way, that its record can't be opened for good. True when that is dealt with. */
  readonly onRecordRefused?: ((error: unknown) => boolean) | undefined
  /** The session goes through the words that its record has fixed. Read once. */
  readonly rosterTakeover?: boolean | undefined
}

/** Opens, advances and ends one study session on the server, each exactly once, also when the network is down. */
export interface SessionWrapup<Receipt> {
  readonly key: string
  /** 0 while a session over a record's own words waits for that record, else 1. */
  readonly epoch: number
  update(options: WrapupOptions<Receipt>): void
  open(): Promise<void>
  /** So many words are passed, the last of them `walkedWordId`. */
  advance(position: number, step: AdvanceStep): void
  /** For the learner who ends it: tries again however often the server has refused. */
  settle(reason: EndReason, finished: boolean): Promise<Receipt>
  /** For a screen that goes. True when it is settled, false when it waits or was given up. */
  leave(): Promise<boolean>
  readonly queued: Promise<void>
  readonly recordEndSettled: Promise<void>
  reopenRecord(decision: ResumeDriftDecision): Promise<SessionRecordOpening>
  onRecordOpened(listener: (opening: SessionRecordOpening) => void): () => void
  onProgress(listener: (progress: WalkProgress) => void): () => void
  onRecordOpenStalled(listener: (error: unknown) => void): () => void
  onRecordEnded(listener: (facts: RecordEndFacts) => void): () => void
}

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
    const held = createHeldSteps({
      key,
      account,
      progress: dependencies.progress,
      judgments: () => options.judgments,
    })

    const beginOnce = untilSuccess(async () => {
      try {
        return await account.ask(async () => options.begin?.())
      } catch (error) {
        if (classifyReplayFailure(error) === 'fail') failures.report(error, { stage: 'begin', queued: false })
        throw error
      }
    })
    /** Opens the timed learning session, once; without one there is nothing to do. */
    const begin = async () => (options.begin ? beginOnce() : undefined)
    const ofLearningSession = () => (options.begin ? { learning_session_id: key } : {})

    const opening = createRecordOpening({
      account,
      start: dependencies.startRecord,
      request: () => options.record && { ...options.record, ...ofLearningSession() },
      onRefused(error) {
        // A screen that is being left, or has been, must not lead the learner elsewhere. When every word has been
        // passed, none is left to keep a record of.
        if (settlement.isEnding ? httpStatusOf(error) === 422 : options.onRecordRefused?.(error)) return
        failures.report(error, { stage: 'record', queued: false })
      },
      isEnding: () => settlement.isEnding,
      isOffline: () => !dependencies.progress().isOnline,
      schedule: dependencies.schedule,
    })

    const walk = createSessionWalk({
      account,
      opening,
      held,
      isTakeover,
      isUnderWay: () => settlement.status === 'open' && !settlement.isEnding,
      advanceRecord: dependencies.advanceRecord,
    })

    const recordEnd = createRecordEnd({
      account,
      opening,
      walk,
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
      onProgress: walk.onProgress,
      onRecordOpenStalled: opening.onStalled,
      onRecordEnded: recordEnd.onEnded,
    }
  }
}

/** Runs an operation until it has succeeded once. All who ask meanwhile, or later, share that run. */
function untilSuccess<Result>(run: () => Promise<Result>): () => Promise<Result> {
  let shared: Promise<Result> | null = null
  return () => {
    shared ??= run().catch((error: unknown) => {
      shared = null
      throw error
    })
    return shared
  }
}
