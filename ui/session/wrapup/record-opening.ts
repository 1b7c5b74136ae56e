import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { SessionRecord, SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision, SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { hasErrorCode, normalizeError } from '@/ui/core/failures/normalize-error'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { AccountGuard } from './account-guard'

/** Answers of a server that is likely to be there again in a moment. */
const RETRIED_STATUSES = [408, 500, 502, 503, 504]
const RETRY_DELAYS_MS = [1_000, 3_000]
/** A little longer than it takes to know that the connection is lost, for which the screen has words of its own. */
const PATIENCE_MS = 20_000

/** Whether another try in a moment may go better. After a long silence the learner has waited enough. */
function isLikelyToPass(error: unknown): boolean {
  const status = httpStatusOf(error)
  return status ? RETRIED_STATUSES.includes(status) : !hasErrorCode(normalizeError(error), 'NETWORK_TIMEOUT')
}

type RecordState =
  | { readonly status: 'idle' }
  | { readonly status: 'opening'; readonly request: Promise<SessionRecord | null> }
  | { readonly status: 'opened'; readonly record: SessionRecord }
  /** The session goes on without it. */
  | { readonly status: 'refused' }

interface RecordOpeningParts {
  readonly account: AccountGuard
  readonly start: (request: SessionRecordStartBody) => Promise<SessionRecordOpening>
  /** What the record is opened with now; null when the session keeps none. */
  readonly request: () => SessionRecordStartBody | null
  readonly onRefused: (error: unknown) => void
  readonly isEnding: () => boolean
  /** What is tried on a lost network can only fail. The session tries again by itself once it is back. */
  readonly isOffline: () => boolean
  readonly schedule: (task: () => void, delayMs: number) => void
}

export type RecordOpening = ReturnType<typeof createRecordOpening>

/** Opens the record of one session, once. */
export function createRecordOpening(parts: RecordOpeningParts) {
  const { account, start, isEnding } = parts
  let state: RecordState = { status: 'idle' }
  let retries = 0
  let isRetryScheduled = false
  const opened = createAnnouncer<SessionRecordOpening>()
  const stalled = createAnnouncer<unknown>()

  function take(opening: SessionRecordOpening): SessionRecord {
    state = { status: 'opened', record: opening.record }
    opened.announce(opening)
    return opening.record
  }

  /** An answer that comes late still counts, unless a later try was quicker: both name the same record. */
  const takeFirst = (opening: SessionRecordOpening) =>
    state.status === 'opened' ? state.record : take(opening)

  /** Fails when the answer is overdue. At its end a session gives the server all the time it needs. */
  const untilOverdue = () =>
    new Promise<never>((_, reject) => {
      parts.schedule(() => {
        if (!isEnding()) reject(createClientFailure('timeout'))
      }, PATIENCE_MS)
    })

  /** Null when there is no record to be had. */
  function open(): Promise<SessionRecord | null> {
    if (state.status === 'opening') return state.request
    if (state.status === 'opened') return Promise.resolve(state.record)
    const request = parts.request()
    if (state.status === 'refused' || !request) return Promise.resolve(null)
    const answer = account.ask(() => start(request)).then(takeFirst)
    const opening = Promise.race([answer, untilOverdue()]).catch(afterFailure)
    state = { status: 'opening', request: opening }
    return opening
  }

  function afterFailure(error: unknown): SessionRecord | null {
    if (state.status === 'opened') return state.record
    state = { status: 'idle' }
    if (account.isStale()) throw error
    if (classifyReplayFailure(error) === 'fail') {
      state = { status: 'refused' }
      parts.onRefused(error)
      return null
    }
    retryAfter(error)
    throw error
  }

  function retryAfter(error: unknown): void {
    if (isEnding() || isRetryScheduled || parts.isOffline()) return
    const delay = isLikelyToPass(error) ? RETRY_DELAYS_MS[retries] : undefined
    if (delay === undefined) {
      stalled.announce(error)
      return
    }
    retries += 1
    isRetryScheduled = true
    parts.schedule(() => {
      isRetryScheduled = false
      if (isEnding() || state.status !== 'idle' || account.isStale()) return
      open().catch(() => undefined)
    }, delay)
  }

  return {
    open,
    /** What comes of an opening that was asked for before; asks for none. */
    async underWay(): Promise<SessionRecord | null> {
      return state.status === 'opening' ? state.request.catch(() => null) : null
    },
    /** Null before it is opened, and when it never is. */
    get record(): SessionRecord | null {
      return state.status === 'opened' ? state.record : null
    },
    get isRefused(): boolean {
      return state.status === 'refused'
    },
    /** Asks for the same record again, with the learner's answer about the words that changed meanwhile. */
    async reopen(decision: ResumeDriftDecision): Promise<SessionRecordOpening> {
      const request = parts.request()
      if (state.status !== 'opened' || !request || isEnding()) {
        throw new Error('这一场还没开出来或已结束，不能带着决定再开一次')
      }
      const opening = await account.ask(() => start({ ...request, resume_drift_decision: decision }))
      take(opening)
      return opening
    },
    onOpened: opened.subscribe,
    onStalled: stalled.subscribe,
  }
}
