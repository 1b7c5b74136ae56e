/*
 * Declares the routes that start, end, list and advance learning sessions and session records. The
 * handlers hold little logic of their own: they pass the learner and the checked body or query to
 * the study modules. Three of the writes first look whether their effect is already there and, if
 * so, call noteReplay; that call does not end the handler, so the study function still runs and
 * gives the answer. The look must come before the write, which may itself create the state being
 * looked for.
 */
import { z } from '@/shared/contracts/content/schema'
import { EXCLUSION_REASONS } from '@/shared/contracts/learning/enumerations'
import {
  LearningSessionEndRequest,
  LearningSessionStartRequest,
} from '@/shared/contracts/learning/learning-sessions'
import { SkippedPage } from '@/shared/contracts/learning/practice'
import { SessionRecordAdvanced } from '@/shared/contracts/learning/record-answers'
import {
  SessionRecordAdvanceRequest,
  SessionRecordEndRequest,
  SessionRecordListQuery,
  SessionRecordStartRequest,
} from '@/shared/contracts/learning/session-records'
import { OPENING_SEGMENT } from '@/shared/contracts/learning/settlement'
import { StudyTimes } from '@/shared/contracts/learning/study-times'
import type { Learner } from '../data/learner'
import { wasApplied } from '../study/drift'
import { endLearningSession, startLearningSession } from '../study/learning-sessions'
import { listRecords, readListed } from '../study/record-list'
import {
  advanceRecord,
  endRecord,
  peekRecord,
  readRecord,
  skippedInRecord,
  startRecord,
  withPresentStatus,
} from '../study/session-records'
import { type Endpoint, endpoint } from './endpoint'
import { wholeNumber } from './query'

/**
 * Works through all records of the account on each call, because a status is brought up to the
 * present when read. The list and the single read both use it, so they start from the same
 * statuses.
 */
const presentRecords = (learner: Learner) =>
  learner.account.session_records.items.map((record) => withPresentStatus(learner, record))

/** What is kept of practice: the time of its sessions, and how far each record of words has come. */
export const recordEndpoints: readonly Endpoint[] = [
  endpoint(
    'POST',
    '/learning-sessions/start',
    { body: LearningSessionStartRequest, answer: StudyTimes },
    (call) => {
      // A session already known under the id sent by the client means a repeated start. Asked
      // after startLearningSession, the question could find the session this very call began.
      if (call.learner.account.learning_sessions.get(call.body.id)) call.noteReplay()
      return startLearningSession(call.learner, call.body)
    },
  ),
  endpoint(
    'PUT',
    '/learning-sessions/{id}/end',
    { body: LearningSessionEndRequest, answer: StudyTimes },
    (call) => {
      // The fallback satisfies the type of a list that might be empty; the {id} in the path is
      // what fills it.
      const [sessionId = ''] = call.ids
      // Only a session that exists and has ended counts as a repeat; for an unknown id the
      // optional chain gives undefined and the decision is left to endLearningSession.
      if (call.learner.account.learning_sessions.get(sessionId)?.ended) call.noteReplay()
      return endLearningSession(call.learner, sessionId, call.body)
    },
  ),
  endpoint('POST', '/session-records/peek', { body: SessionRecordStartRequest }, ({ learner, body }) =>
    peekRecord(learner, body),
  ),
  endpoint('POST', '/session-records/start', { body: SessionRecordStartRequest }, (call) => {
    // Here a repeat is recognised by the drift decision in the body, not by a record id.
    if (wasApplied(call.learner.account, call.body.resume_drift_decision)) call.noteReplay()
    return startRecord(call.learner, call.body)
  }),
  endpoint('GET', '/session-records', { query: SessionRecordListQuery }, ({ learner, query }) =>
    listRecords(learner, presentRecords(learner), query),
  ),
  endpoint('GET', '/session-records/{id}', {}, ({ learner, ids: [recordId = ''] }) =>
    readListed(learner, presentRecords(learner), recordId),
  ),
  endpoint(
    'PUT',
    '/session-records/{id}/advance',
    { body: SessionRecordAdvanceRequest, answer: SessionRecordAdvanced },
    ({ learner, body, ids: [recordId = ''] }) => advanceRecord(learner, recordId, body),
  ),
  endpoint('PUT', '/session-records/{id}/end', { body: SessionRecordEndRequest }, (call) => {
    const [recordId = ''] = call.ids
    // Any status other than 'in_progress' counts as a repeat, however the record came to it. The
    // status is read before endRecord, which could otherwise make a first ending look like a
    // second.
    if (readRecord(call.learner, recordId).status !== 'in_progress') call.noteReplay()
    return endRecord(call.learner, recordId, call.body)
  }),
  endpoint(
    'GET',
    '/session-records/{id}/opening-skipped',
    {
      query: z.object({
        skipped_reason: z.enum(EXCLUSION_REASONS),
        skipped_offset: wholeNumber(0).default(0),
        skipped_segment: z.string().default(OPENING_SEGMENT),
      }),
      answer: SkippedPage,
    },
    ({ learner, query, ids: [recordId = ''] }) => skippedInRecord(learner, recordId, query),
  ),
]
