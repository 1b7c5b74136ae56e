/*
 * Opens, resumes, moves and ends the stored records of practice, so that a learner can leave a
 * list of words and go on with it later. A start first looks for a record to go on with; if there
 * is one, it may be changed by the learner's decision about drift, and if not, a fresh roster is
 * fixed in a new record. Either way the learning session is then joined to it. Changes are put
 * back as new objects under the same id, and expiry is worked out at reading, so lookups must pass
 * through withPresentStatus.
 */
import { randomUUID } from 'node:crypto'
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type {
  SessionRecordEnded,
  SessionRecordOpening,
  SessionRecordPeek,
} from '@/shared/contracts/learning/record-answers'
import type {
  ResumeDriftDecision,
  SessionRecordAdvanceRequest,
  SessionRecordEndRequest,
  SessionRecordStartRequest,
} from '@/shared/contracts/learning/session-records'
import { withdrawScopeNotice } from '../books/scope'
import { DAY } from '../data/clock'
import type { Learner } from '../data/learner'
import { invalid, Refusal } from '../data/refusal'
import type { SessionRecord } from '../data/study-log'
import { refuseLockedReview } from './day-sessions'
import { answerOnce, decidedSkips, type Resumable, resumeDrift } from './drift'
import { needsOpenReview } from './learning-sessions'
import { describeRecord } from './record-list'
import { freshRoster } from './rosters'
import { countNewMarks } from './settlement'
import { describeSkipped, skipHistory, skippedPage } from './skip-history'
import { openingSegment, skipsOf, stillSkipped } from './skips'

const RECORD_LIFE = 7 * DAY

/** A record that nobody went on with for a week cannot be resumed any more. */
export function withPresentStatus({ clock }: Learner, record: SessionRecord): SessionRecord {
  // Exactly seven days after the last update already counts as too old. The stored record keeps
  // its status; only the object returned says expired.
  const isOld = record.status === 'in_progress' && record.updated_at + RECORD_LIFE <= clock.studyNow()
  return isOld ? { ...record, status: 'expired' } : record
}

/** Smart review that names no book is that of the active one. */
function bookOf({ account }: Learner, { source }: Pick<SessionRecord, 'source'>): string | null {
  // A source without a book, such as a recap, gives null. A source whose book is null follows the
  // active book of the moment, so the answer for one record can change with it.
  return 'book_id' in source ? (source.book_id ?? account.active_book_id) : null
}

function recordById(learner: Learner, id: string): SessionRecord {
  const record = learner.account.session_records.get(id)
  if (!record) throw new Refusal('NOT_FOUND')
  return withPresentStatus(learner, record)
}

/** What makes two openings the same study session; where it starts and how it was shuffled does not. */
function identityOf({ source, side, settings }: Pick<SessionRecord, 'source' | 'side' | 'settings'>): string {
  // The seed has to go because a shuffled notebook adds one to the stored settings, and a request
  // without it would never match its own record. The limit is left out as well.
  const { start_word_id: _start, seed: _seed, limit: _limit, ...lasting } = settings
  // Sorting the settings makes the order of their keys irrelevant; the source is compared as it is
  // written, key order included.
  return JSON.stringify([source, side, Object.entries(lasting).toSorted()])
}

function latestMatch(learner: Learner, request: SessionRecordStartRequest): SessionRecord | undefined {
  const wanted = identityOf(request)
  // Only the last match counts. If that one has ended, an older one that is still in progress is
  // not looked for.
  const record = learner.account.session_records.items.findLast((known) => identityOf(known) === wanted)
  return record && withPresentStatus(learner, record)
}

function refuseUnopenable(learner: Learner, request: SessionRecordStartRequest): void {
  const { source, side } = request
  // Refused before a roster is asked for, as freshRoster has only an empty list for these two
  // modes.
  if (source.mode === 'planned' || source.mode === 'rebrowse') {
    throw invalid([{ loc: ['body', 'source', 'mode'], msg: '这种学习不开记录', type: 'invalid_value' }])
  }
  if (needsOpenReview(source.mode, side)) refuseLockedReview(learner, bookOf(learner, request) ?? '')
}

function asResumable(learner: Learner, record: SessionRecord): Resumable | null {
  const { source, settings } = record
  const { mode } = source
  // The words of a recap or of the notebook are not checked for drift: null here makes driftOf
  // give null and applyDecision refuse.
  if (mode !== 'rage' && mode !== 'speed' && mode !== 'fsrs') return null
  return {
    id: record.id,
    book_id: bookOf(learner, record) ?? '',
    side: record.side,
    started_at: record.started_at,
    skips: mode === 'fsrs' ? { ...skipsOf(settings), exclude_known: false } : skipsOf(settings),
    ahead: record.word_ids.slice(record.position),
    skipped: record.skipped,
    // Tells changes made within this record from those made elsewhere. A change with an entry
    // context is matched by record id, any other by the learning sessions that have joined the
    // record.
    madeInside: (change) =>
      'entry_context' in change
        ? change.session_record_id === record.id
        : record.learning_session_ids.includes(change.session_id ?? ''),
    hidesDone: mode !== 'fsrs' && settings.hide_done,
    leavesOutJudgedToday: record.fsrs_targets?.skip_other_modes_today ?? false,
  }
}

function driftOf(learner: Learner, record: SessionRecord) {
  const resumable = asResumable(learner, record)
  return resumable ? resumeDrift(learner, resumable) : null
}

export function peekRecord(learner: Learner, request: SessionRecordStartRequest): SessionRecordPeek {
  refuseUnopenable(learner, request)
  const match = latestMatch(learner, request)
  if (match?.status === 'in_progress') {
    const record = describeRecord(learner, match)
    return { kind: 'resumable', record, resume_drift: driftOf(learner, match) }
  }
  // Only counts what a start would fix now; no record is stored. A match that has ended is
  // reported as fresh, while one that is too old is reported as expired.
  const fresh_queue_total = freshRoster(learner, request).word_ids.length
  return { kind: match?.status === 'expired' ? 'expired' : 'fresh', fresh_queue_total }
}

function openRecord(learner: Learner, request: SessionRecordStartRequest): SessionRecord {
  const { account, clock } = learner
  const roster = freshRoster(learner, request)
  // An empty record would stand at its end from the beginning, with position 0 equal to its
  // length, so none is made.
  if (roster.word_ids.length === 0) {
    throw invalid([{ loc: ['body', 'source'], msg: '没有可以学的词', type: 'custom' }])
  }
  const now = clock.studyNow()
  const { source, side, fsrs_targets, learning_session_id } = request
  // Settings come from the roster, not from the request, so that a seed made for the shuffle is
  // kept. The word lists are copied and stay fixed from here on, apart from decisions about drift.
  const record: SessionRecord = {
    id: randomUUID(),
    source,
    side,
    settings: roster.settings,
    ...(fsrs_targets && { fsrs_targets }),
    status: 'in_progress',
    position: 0,
    word_ids: [...roster.word_ids],
    ...(roster.new_word_ids && { new_word_ids: [...roster.new_word_ids] }),
    started_at: now,
    updated_at: now,
    learning_session_ids: learning_session_id === undefined ? [] : [learning_session_id],
    skipped: [openingSegment(now, roster.skipped)],
  }
  account.session_records.put(record)
  return record
}

/**
 * Adds a session id once, however often it comes, and renews updated_at, which gives the record
 * another seven days.
 */
function joinSession(learner: Learner, record: SessionRecord, sessionId: string | undefined): SessionRecord {
  const known = record.learning_session_ids
  const joined: SessionRecord = {
    ...record,
    updated_at: learner.clock.studyNow(),
    learning_session_ids:
      sessionId === undefined || known.includes(sessionId) ? known : [...known, sessionId],
  }
  learner.account.session_records.put(joined)
  return joined
}

function applyDecision(
  learner: Learner,
  record: SessionRecord,
  decision: ResumeDriftDecision,
): SessionRecord {
  const resumable = asResumable(learner, record)
  if (!resumable) throw new Refusal('RESUME_DRIFT_TARGET_CHANGED')
  const skipped = decidedSkips(learner, resumable, decision)
  const dropped = new Set(decision.skip_word_ids)
  // Words already walked stay whatever the decision says, so the position keeps its meaning. With
  // a, b, c, d at position 2, skipping c and restoring e gives a, b, d, e, and d comes next.
  const walked = record.word_ids.slice(0, record.position)
  const ahead = record.word_ids.slice(record.position).filter((wordId) => !dropped.has(wordId))
  // A word that is still in the list is not added twice. One that was both skipped and restored
  // moves to the end.
  const added = decision.restore_word_ids.filter(
    (wordId) => !walked.includes(wordId) && !ahead.includes(wordId),
  )
  const word_ids = [...walked, ...ahead, ...added]
  // If the decision leaves nothing ahead, the position equals the length and the record ends at
  // once.
  const changed: SessionRecord = {
    ...record,
    word_ids,
    skipped: [...skipped],
    status: record.position === word_ids.length ? 'ended' : record.status,
    updated_at: learner.clock.studyNow(),
  }
  learner.account.session_records.put(changed)
  return changed
}

function resumableFor(learner: Learner, request: SessionRecordStartRequest): SessionRecord | undefined {
  const { learning_session_id } = request
  // A record that this learning session already joined comes first, whatever the intent, so a
  // repeated start finds the record it opened instead of ending it.
  const ofSession = learner.account.session_records.items.findLast(
    (record) =>
      learning_session_id !== undefined && record.learning_session_ids.includes(learning_session_id),
  )
  const own = ofSession && withPresentStatus(learner, ofSession)
  if (own?.status === 'in_progress') return own
  const match = latestMatch(learner, request)
  if (match?.status !== 'in_progress') return undefined
  // Without the intent to continue, the matching record is ended, which makes room for a new one
  // and keeps later lookups from resuming it.
  if (request.intent === 'continue') return match
  learner.account.session_records.put({ ...match, status: 'ended', updated_at: learner.clock.studyNow() })
  return undefined
}

export function startRecord(learner: Learner, request: SessionRecordStartRequest): Record<string, unknown> {
  const { account } = learner
  const decision = request.resume_drift_decision
  return answerOnce(account, decision, (): SessionRecordOpening => {
    refuseUnopenable(learner, request)
    const match = resumableFor(learner, request)
    // A decision is about one particular record. If that can no longer be resumed, a new record
    // must not open in its place.
    if (decision && !match) throw new Refusal('RESUME_DRIFT_TARGET_CHANGED')
    const resumed = match && decision ? applyDecision(learner, match, decision) : match
    // Joined after the decision, so that the session id goes into the changed record and not into
    // the earlier one.
    const record = joinSession(learner, resumed ?? openRecord(learner, request), request.learning_session_id)
    withdrawScopeNotice(account, bookOf(learner, record))
    return {
      kind: match ? 'resumed' : 'opened',
      record: describeRecord(learner, record),
      resume_drift: match ? driftOf(learner, record) : null,
      ...(decision && { resume_drift_applied: decision }),
    }
  })
}

export function readRecord(learner: Learner, id: string): SessionRecord {
  return recordById(learner, id)
}

/** The position never falls, and never passes the last word. */
function moveTo(record: SessionRecord, position: number | undefined): number {
  // With 10 words and position 4, a request for 2 or for nothing stays at 4, 7 moves to 7, and 99
  // stops at 10.
  return Math.min(record.word_ids.length, Math.max(record.position, position ?? 0))
}

export function advanceRecord(learner: Learner, id: string, request: SessionRecordAdvanceRequest) {
  const record = recordById(learner, id)
  // A late call to a record that is over changes nothing and is answered with the stored position,
  // not with an error.
  if (record.status !== 'in_progress') return { position: record.position }
  const position = moveTo(record, request.position)
  learner.account.session_records.put({ ...record, position, updated_at: learner.clock.studyNow() })
  return { position }
}

export function endRecord(
  learner: Learner,
  id: string,
  request: SessionRecordEndRequest,
): SessionRecordEnded {
  const { account, clock } = learner
  const record = recordById(learner, id)
  // Ending twice does no harm: the second call skips this block and still gets the summary below.
  if (record.status === 'in_progress') {
    const position = moveTo(record, request.position)
    // Leaving with words ahead keeps the record open: exit at 4 of 10 stays in progress, exit at
    // 10 ends it. Any other reason closes it wherever it stands.
    const goesOn = request.reason === 'exit' && position < record.word_ids.length
    const ended = request.reason === 'expired' ? 'expired' : 'ended'
    // Does the storing too, so position, status and session id are written in one step.
    joinSession(
      learner,
      { ...record, position, status: goesOn ? 'in_progress' : ended, updated_at: clock.studyNow() },
      request.learning_session_id,
    )
  }
  return {
    session_new_marks: countNewMarks(account, (mark) => mark.session_record_id === id),
    skip_history: skipHistory(record.skipped),
  }
}

interface AskedSegment {
  readonly skipped_reason: ExclusionReason
  readonly skipped_offset: number
  readonly skipped_segment: string
}

export function skippedInRecord(learner: Learner, id: string, asked: AskedSegment) {
  // An id that belongs to no segment of this record is refused as not found, just like an unknown
  // record.
  const segment = recordById(learner, id).skipped.find((known) => known.id === asked.skipped_segment)
  if (!segment) throw new Refusal('NOT_FOUND')
  // Only the asked segment goes in, so both the page and the counts leave the record's other
  // segments out.
  const { skipped, skipped_counts } = skippedPage(stillSkipped([segment]), asked)
  return { skipped: skipped.map((word) => describeSkipped(learner, word)), skipped_counts }
}
