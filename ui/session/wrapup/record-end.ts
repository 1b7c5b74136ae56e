import type { SessionRecord, SessionRecordEnded } from '@/shared/contracts/learning/record-answers'
import type { SessionRecordEndRequest } from '@/shared/contracts/learning/session-records'
import type { SessionNewMarks, SkipHistory } from '@/shared/contracts/learning/settlement'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { AccountGuard } from './account-guard'
import type { FailureReport, RecordEndResult } from './failure-report'
import type { HeldSteps } from './held-steps'
import { createMoment } from './moment'
import type { RecordOpening } from './record-opening'
import { placeInRecord, type SessionWalk, type WalkedWord } from './session-walk'
import type { EndFacts } from './settle-call'

/** What the server says of a session record when it ends. */
export interface RecordEndFacts {
  readonly marks: SessionNewMarks | null
  readonly skipHistory: SkipHistory | null
}

interface EndedRecord {
  readonly end: EndFacts
  readonly record: SessionRecord
  readonly lastWalked: WalkedWord | null
  /** The session went through the words that the record had fixed before. */
  readonly isTakeover: boolean
}

export function recordEndRequest({
  end,
  record,
  lastWalked,
  isTakeover,
}: EndedRecord): SessionRecordEndRequest {
  // Nothing was walked of what the record holds, so it stays as it was found.
  const isUntouched = isTakeover && !lastWalked
  return {
    reason: end.finished && !isUntouched ? 'complete' : 'exit',
    position: lastWalked?.position ?? (isUntouched ? record.position : 0),
    ended_at: end.endedAt,
    ...(lastWalked && { walked_word_id: lastWalked.wordId }),
  }
}

interface RecordEndParts {
  readonly account: AccountGuard
  readonly opening: Pick<RecordOpening, 'open' | 'underWay' | 'isRefused'>
  readonly walk: Pick<SessionWalk, 'last' | 'isBegun'>
  readonly held: Pick<HeldSteps, 'hold' | 'judgmentsLanding'>
  readonly failures: FailureReport
  readonly begin: () => Promise<unknown>
  readonly isTakeover: boolean
  readonly send: (record: SessionRecord, request: SessionRecordEndRequest) => Promise<SessionRecordEnded>
}

/** Ends the record of one session, beside the call that settles the session itself. */
export function createRecordEnd(parts: RecordEndParts) {
  const { account, opening, walk, held, failures, isTakeover } = parts
  const ended = createAnnouncer<RecordEndFacts>()
  const firstAttempt = createMoment()

  async function endRecord(end: EndFacts): Promise<RecordEndResult> {
    // A word whose judgment is still on its way is passed too, and must not come again when the record is resumed.
    await held.judgmentsLanding()
    // Opened only now, the record of a session without a word could end one that the learner has gone on with since.
    const record = await (walk.isBegun ? opening.open() : opening.underWay())
    if (!record) return opening.isRefused ? 'refused' : 'unneeded'
    await parts.begin().catch((error: unknown) => {
      // The record can be ended without the session's study time.
      if (classifyReplayFailure(error) !== 'fail') throw error
    })
    const lastWalked = walk.last && placeInRecord(record, walk.last)
    const request = recordEndRequest({ end, record, lastWalked, isTakeover })
    const answer = await account.ask(() => parts.send(record, request))
    const { session_new_marks: marks = null, skip_history: skipHistory = null } = answer
    if (marks || skipHistory) ended.announce({ marks, skipHistory })
    return 'ended'
  }

  /** False when there was no record to end. */
  async function attempt(end: EndFacts): Promise<boolean> {
    const result = await endRecord(end)
    failures.recordEnded(result)
    return result === 'ended'
  }

  function afterFailure(error: unknown, end: EndFacts): void {
    if (account.isStale()) return
    const verdict = classifyReplayFailure(error)
    const queued =
      verdict !== 'fail' &&
      held.hold('record', {
        send: () => attempt(end),
        abandon: (reason) => failures.report(reason, { stage: 'record', queued: false }),
      })
    // Whoever signs out has no trouble with the network.
    if (verdict !== 'discard') failures.report(error, { stage: 'record', queued })
  }

  return {
    start(end: EndFacts): void {
      void attempt(end)
        .catch((error: unknown) => afterFailure(error, end))
        .finally(firstAttempt.reach)
    },
    /** There is nothing to wait for. */
    skip: firstAttempt.reach,
    firstAttempt: firstAttempt.reached,
    onEnded: ended.subscribe,
  }
}
