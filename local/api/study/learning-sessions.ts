/*
 * Opens and closes learning sessions, and answers both requests with the session's study times. A
 * start stores the session and notes its first action; an end notes further actions, saves how far
 * a revisit came and stores the session again with its closing figures. Either request may be
 * repeated: a known id isn't started twice and an ended session isn't ended twice, so the repeat
 * only reads the times.
 */
import type {
  LearningSessionEndRequest,
  LearningSessionStartRequest,
} from '@/shared/contracts/learning/learning-sessions'
import { withdrawScopeNotice } from '../books/scope'
import { noteActions, studyTimes } from '../books/study-time'
import { dayState } from '../data/account'
import { studyTimeOf } from '../data/clock'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { LearningSession } from '../data/study-log'
import { knownDay, refuseLockedReview } from './day-sessions'

/** What practises words that only the review side knows. */
export function needsOpenReview(mode: string, side: string): boolean {
  // On the study side, fsrs needs it but rage and speed don't: speed with study gives false.
  return mode === 'fsrs' || ((mode === 'rage' || mode === 'speed') && side === 'review')
}

export function startLearningSession(learner: Learner, request: LearningSessionStartRequest) {
  const { account, clock } = learner
  const { id, book_id, mode, side, day_id, pass_method } = request
  if (!account.learning_sessions.get(id)) {
    // The checks stand before the put, so a throw from either leaves no session behind. A session
    // without a book skips the first.
    if (book_id !== null && needsOpenReview(mode, side)) refuseLockedReview(learner, book_id)
    if (day_id !== undefined) knownDay(day_id)
    const started_at = studyTimeOf(clock, request.started_at)
    account.learning_sessions.put({
      id,
      book_id,
      mode,
      side,
      started_at,
      ...(day_id !== undefined && { day_id }),
      ...(pass_method !== undefined && { pass_method }),
    })
    noteActions(account, id, [started_at])
    withdrawScopeNotice(account, book_id)
  }
  return studyTimes(account, id, clock.studyNow())
}

/** A revisit left in the middle can be gone on with; one read to its end begins anew. */
function keepRebrowsePosition(
  { account }: Learner,
  session: LearningSession,
  position: LearningSessionEndRequest['rebrowse_position'],
): void {
  if (session.day_id === undefined || !position) return
  const state = dayState(account, session.day_id)
  // Stopping at 12 of 30 keeps the place; reaching 30 of 30 deletes it.
  if (position.position < position.queue_total) state.rebrowse = position
  else delete state.rebrowse
}

export function endLearningSession(learner: Learner, id: string, request: LearningSessionEndRequest) {
  const { account, clock } = learner
  const session = account.learning_sessions.get(id)
  if (!session) throw new Refusal('NOT_FOUND')
  if (!session.ended) {
    // figures takes along whatever isn't named here, rebrowse_position included, and
    // record-list.ts later reads it from session.ended.
    const { ended_at, interaction_ats = [], last_interaction_at, ...figures } = request
    const interactions = last_interaction_at === undefined ? interaction_ats : [last_interaction_at]
    const endedAt = studyTimeOf(clock, ended_at)
    noteActions(account, id, [...interactions.map((sent) => studyTimeOf(clock, sent)), endedAt])
    keepRebrowsePosition(learner, session, request.rebrowse_position)
    account.learning_sessions.put({ ...session, ended: { at: endedAt, ...figures } })
  }
  return studyTimes(account, id, clock.studyNow())
}
