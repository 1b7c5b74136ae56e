/*
 * Plays the server for practice tests, with one book held in memory. Each request is reduced to a
 * step by its address; a refusal set for that step answers first, otherwise the matching answer is
 * built from the book's present state. Judgments and drift decisions change that state, so later
 * answers depend on earlier requests. Steps that belong to the session are also noted as short
 * texts, in their order, for tests to compare. A separate helper builds the submission of a typed
 * word.
 */
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { PracticeWord, RageConfig } from '@/shared/contracts/learning/practice'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { SessionRecordStartRequest } from '@/shared/contracts/learning/session-records'
import type { ListedEntry } from '@/shared/contracts/notebook/entries'
import { type FakeAnswer, fakeHost, success } from '@/ui/core/api/host.fixture'
import {
  sampleArrangement,
  sampleCandidatePage,
  sampleId,
  samplePracticeWord,
  sampleReviewQueue,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { buildSpellingSubmission, type SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { SpellingWordResult } from '@/ui/session/spelling/typed-word'

export const sampleBookId = sampleId(900)

interface SampleWord extends PracticeWord {
  readonly entry_kind?: 'new' | 'due'
}

/** A word typed without a mistake, as it is sent: with its first rating, and the one it has by now. */
export function typedWord(number: number, first: Judgment, change?: Judgment): SpellingSubmission {
  // The word's own spelling serves as both target and answer, which is why the result carries no
  // errors.
  const { word_id, spelling } = samplePracticeWord(number)
  // The rating in here stays fuzzy whatever the caller asks for; the requested ratings go in
  // through the sending part below.
  const result: SpellingWordResult = {
    wordId: word_id,
    form: 'dictation',
    errorMode: 'free',
    rating: 'fuzzy',
    userJudgment: 'fuzzy',
    revisedFrom: null,
    settleReason: 'answered',
    attemptErrorCount: 0,
    errors: [],
    gaveUp: false,
    submittedAnswer: spelling,
    durationMs: 900,
  }
  // The three event ids are fixed, so tests can name them: 1 for the typing, 2 for the first
  // rating, 3 for the correction. The order counts from zero, so word 1 has order 0.
  return buildSpellingSubmission(result, {
    bookId: sampleBookId,
    side: 'study',
    mode: 'speed',
    target: spelling,
    sessionId: 'speed:study:1',
    judgmentOrder: number - 1,
    sending: {
      spellingEventId: sampleId(1),
      original: { eventId: sampleId(2), judgment: first },
      correction: change ? { eventId: sampleId(3), judgment: change } : null,
    },
    occurredAt: '2026-03-01T02:00:00Z',
  })
}

/** What the server is asked to do, by the last parts of its address. */
type Step =
  | 'peek'
  | 'words'
  | 'begin'
  | 'open'
  | 'judge'
  | 'advance'
  | 'end record'
  | 'end'
  | 'figures'
  | 'limits'
  | 'notebook'
  | 'ping'

function stepOf({ endpoint }: ProxiedRequest): Step | null {
  // The query is cut off first, because the checks below look at how the path ends.
  const path = endpoint.split('?')[0] ?? ''
  if (path.endsWith('/session-records/peek')) return 'peek'
  if (path.endsWith('/session-records/start')) return 'open'
  if (path.endsWith('/advance')) return 'advance'
  // Takes whatever is left under session records, so the checks for peek, start and advance have
  // to come before it. Moved up, it would turn an advance into the end of a record.
  if (path.includes('/session-records/')) return 'end record'
  if (path.endsWith('/learning-sessions/start')) return 'begin'
  // Same order here: the start of a learning session has to be recognized before this wider check.
  if (path.includes('/learning-sessions/')) return 'end'
  if (path.endsWith('/judge')) return 'judge'
  if (path.endsWith('/candidates') || path.endsWith('/review-queue')) return 'words'
  if (path.endsWith('/rage/config')) return 'figures'
  if (path.endsWith('/target-date')) return 'limits'
  if (path.endsWith('/vocabulary')) return 'notebook'
  return path.endsWith('/ping') ? 'ping' : null
}

/**
 * The fields can be written because both the answers and the tests change them while a session
 * runs.
 */
interface ServedBook {
  pool: readonly SampleWord[]
  /** What a session can go on with. */
  record?: SessionRecord
  /** What has changed since the record was left. */
  drift?: ResumeDrift | null
  doneToday: number
  /** What the learner has in the notebook. */
  notebook: readonly ListedEntry[]
  /** The entry that the next judgment takes out of it. */
  takenOut?: ListedEntry | undefined
}

/** The judgments that reached the server, as often as they came. */
export const judgmentsSent = ({ host }: Pick<ReturnType<typeof practiceServer>, 'host'>) =>
  host.sent
    .filter((request) => stepOf(request) === 'judge')
    .map(({ body }) => JudgmentRequest.parse(JSON.parse(body ?? '')))

/** For tests: a server with one book. */
export function practiceServer(
  pool: readonly SampleWord[],
  { record, drift = null }: Pick<ServedBook, 'record' | 'drift'> = {},
) {
  /** What the learner's session did there, in its order. */
  const steps: string[] = []
  // An entry replaces the whole answer of its step: nothing is noted and the book stays as it was.
  // It may return a promise, which lets a test hold a reply back.
  const refusals = new Map<Step, () => FakeAnswer | Promise<FakeAnswer>>()
  // The record is spread in only when there is one, so that its key is absent otherwise.
  const server: ServedBook = { pool, doneToday: 0, notebook: [], drift, ...(record && { record }) }

  // Worked out anew on each request, so judgments made meanwhile show: after 3 first ratings, 3
  // are done and 17 remain.
  const figures = (): RageConfig => ({
    baseline: 2,
    daily_target: 20,
    done_today: server.doneToday,
    remaining_today: 20 - server.doneToday,
    remaining_candidates: server.pool.length,
    remaining_days: 1,
  })
  const times = { time_spent_seconds: 30, today_total_seconds: 90 }
  // Without a given record one is made from the pool as it is at that moment, so words dropped by
  // a drift decision are no longer in it.
  const opened = () => server.record ?? sampleSessionRecord(server.pool.map((word) => word.word_id))

  function answer(step: Step, { endpoint, body }: ProxiedRequest): unknown {
    // A request without a body reads as an empty object, so its fields are undefined instead of
    // the parsing failing.
    const sent = JSON.parse(body ?? '{}')
    // Falsy facts are dropped, which lets callers write a condition in place of a text. It would
    // drop the number 0 as well.
    const note = (...facts: unknown[]) => steps.push([step, ...facts].filter(Boolean).join(' '))
    switch (step) {
      case 'peek':
        return server.record
          ? { kind: 'resumable', record: server.record, resume_drift: server.drift }
          : { kind: 'fresh', fresh_queue_total: server.pool.length }
      case 'words': {
        // An address that names a session record asks for that record's words: they get their
        // place in the pool as roster index, from 0, and the record comes along.
        const isRoster = endpoint.includes('session_record_id')
        const words = server.pool.map((word, roster_index) => (isRoster ? { ...word, roster_index } : word))
        const fields = isRoster ? { session_record: opened() } : {}
        note(isRoster && 'of the record')
        return endpoint.includes('review-queue')
          ? sampleReviewQueue(words, fields)
          : sampleCandidatePage(words, fields)
      }
      case 'open': {
        // Parsing with the contract's own schema makes a malformed start request throw instead of
        // passing unnoticed.
        const { intent, resume_drift_decision: decision } = SessionRecordStartRequest.parse(sent)
        note(intent, decision && `without ${decision.skip_word_ids.length}`)
        // The decision is carried out before the reply is built: its words leave the pool and the
        // drift is cleared, so the reply reports no drift and repeats the decision as applied.
        if (decision) {
          server.pool = server.pool.filter((word) => !decision.skip_word_ids.includes(word.word_id))
          server.drift = null
        }
        return {
          kind: server.record ? 'resumed' : 'opened',
          record: opened(),
          resume_drift: server.drift,
          resume_drift_applied: decision,
        }
      }
      case 'judge': {
        // A word that is not in the pool has no spelling, and the note then simply leaves it out.
        const { spelling } = server.pool.find((word) => word.word_id === sent.word_id) ?? {}
        note(spelling, sent.judgment, `on ${sent.side}`, sent.is_correction && 'as a correction')
        // A correction changes a rating already counted, so a word rated once and corrected twice
        // still adds one.
        if (!sent.is_correction) server.doneToday += 1
        // The entry is used up by a single judgment, since it is cleared before the reply. It is
        // compared by identity, so a test has to set the very object that is in the notebook.
        const { takenOut, notebook } = server
        server.takenOut = undefined
        server.notebook = notebook.filter((entry) => entry !== takenOut)
        return { success: true, ...times, auto_removed_vocabulary_id: takenOut?.id }
      }
      case 'advance':
        note('to', sent.position)
        return { position: sent.position }
      case 'end record':
        // As text, position 0 survives the filter in the note.
        note('by', sent.reason, 'at', String(sent.position))
        return { session_new_marks: { analysis: 0, mnemonic: 0 }, skip_history: { segments: [] } }
      case 'end':
        note('after', String(sent.word_count), 'words')
        return times
      case 'begin':
        note()
        return times
      case 'figures':
        return figures()
      case 'limits':
        return sampleArrangement(sampleBookId)
      case 'notebook':
        return { items: server.notebook, total: server.notebook.length, cursor: null, hasMore: false }
      // The host replies to a ping before it gets this far; the case keeps the switch complete for
      // every step.
      case 'ping':
        return null
    }
  }

  const host = fakeHost((request) => {
    const step = stepOf(request)
    // A ping has a bare body of its own and is not wrapped like the other answers.
    if (step === 'ping') return refusals.get(step)?.() ?? { body: { status: 'ok' } }
    // Addresses without a step get an empty success and leave no note, so unrelated requests do
    // not disturb a test.
    if (step === null) return success({})
    return refusals.get(step)?.() ?? success(answer(step, request))
  })
  // The same object is returned, not a copy: what a test assigns to the pool, the record or the
  // notebook shows in the next answer.
  return Object.assign(server, { host, steps, refusals })
}
