/*
 * Runs the visits to a Day: starting, resuming, restarting, completing and leaving it. An attempt
 * holds a queue of place indexes and a parallel list of answers, and a track id names the visit
 * whose time is noted. startDay first changes the attempt, through a drift decision or
 * startOrGoOn, and then enterDay reads the result into a session. completeDay and exitDay both end
 * the visit, but of the two only completeDay settles the attempt.
 */
import type { DayEndRequest } from '@/shared/contracts/learning/day-bodies'
import type { DaySession } from '@/shared/contracts/learning/days'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { blockedReason, dayStatus, isDayCompleted, isReviewOpen, openAttempt, placesOf } from '../books/days'
import { withdrawScopeNotice } from '../books/scope'
import { noteActions, noteVisitEnd, studyTimes } from '../books/study-time'
import { dayState } from '../data/account'
import { bookById, type Day, dayById } from '../data/catalogue'
import { studyTimeOf } from '../data/clock'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { Served } from '../data/served'
import type { Attempt, Skips } from '../data/study-log'
import {
  type AttemptSettings,
  attemptAsResumable,
  freshQueue,
  openNewAttempt,
  placeInQueue,
  positionOf,
} from './attempts'
import { type DayScope, dayEntry, dayScope, roundProgress } from './day-entry'
import { answerOnce, decidedSkips } from './drift'
import { placeWord } from './session-words'
import { closeAttempt, type DayOutcome, presentOutcome } from './settlement'

export function knownDay(dayId: string): Day {
  const day = dayById(dayId)
  if (!day) throw new Refusal('NOT_FOUND')
  return day
}

export function refuseLockedReview({ account }: Learner, bookId: string): void {
  const book = bookById(bookId)
  if (book && !isReviewOpen(account, book)) throw new Refusal('REVIEW_MODE_LOCKED')
}

/** The judgments of an attempt, by the places they passed. */
function judgmentHistory(learner: Learner, attempt: Attempt | undefined) {
  return (attempt?.answers ?? []).flatMap((answerId, judgment_order) => {
    // The index into answers is the place in the queue. A place with no answer, or with one that
    // holds no judgment, gives no entry, but the rest keep their own judgment_order: judgments at
    // 0 and 2 stay 0 and 2.
    const judgment = learner.account.judgments.get(answerId ?? '')?.judgment
    const place = attempt && placeInQueue(attempt, judgment_order)
    if (!judgment || !place) return []
    const { id, spelling, pronunciation } = placeWord(learner, place)
    return [
      {
        word: { id, spelling, pronunciation },
        recognized: judgment !== 'unknown',
        judgment,
        judgment_order,
      },
    ]
  })
}

interface SessionContext {
  readonly trackId: string | undefined
  readonly applied?: ResumeDriftDecision | undefined
  /** Starting found nothing but skipped words. */
  readonly allExcluded: boolean
}

/** A Day as its session screen sees it; without an attempt there is nothing left to go through. */
function daySession(learner: Learner, day: Day, scope: DayScope, context: SessionContext) {
  const { account, clock } = learner
  const { attempt } = scope
  const position = attempt ? positionOf(attempt) : 0
  const places = (attempt?.queue ?? []).flatMap((index) => day.places[index] ?? [])
  const next = places[position]
  const history = judgmentHistory(learner, attempt)
  const count = (grade: string) => history.filter(({ judgment }) => judgment === grade).length
  return {
    progress_id: day.id,
    current_word: next ? placeWord(learner, next) : null,
    current_index: position,
    total_words: places.length,
    completed_words: position,
    session_words: places.map((place) => placeWord(learner, place)),
    judgment_stats: {
      recognized: count('recognized'),
      fuzzy: count('fuzzy'),
      not_recognized: count('unknown'),
    },
    judgment_history: history,
    current_round: next?.round ?? null,
    round_progress: roundProgress(day, scope),
    review_day_label: day.side === 'review' ? `复习 DAY ${day.number}` : null,
    all_words_excluded: context.allExcluded,
    session_entry: dayEntry(learner, day, scope, context.applied),
    ...studyTimes(account, context.trackId, clock.studyNow()),
  }
}

export interface DayStart {
  readonly intent?: 'continue' | 'restart' | 'restart_with_new_settings' | undefined
  readonly review_queue_order: Attempt['review_queue_order']
  readonly pass_method: PassMethod
  readonly visit_id?: string | undefined
  readonly resume_drift_decision?: ResumeDriftDecision | undefined
  readonly skips: Skips
}

function closeForRestart({ account, clock }: Learner, attempt: Attempt): void {
  const at = clock.studyNow()
  account.attempts.put({ ...attempt, updated_at: at, closed: { at, how: 'restart' } })
}

/** An attempt whose every word was passed, but whose completion never arrived, is completed now. */
export function completeLostPass(learner: Learner, day: Day): boolean {
  const attempt = openAttempt(learner.account, day)
  // With 20 places queued, position 19 leaves the attempt open and position 20 closes it.
  if (!attempt || positionOf(attempt) < attempt.queue.length) return false
  closeAttempt(learner, attempt)
  return true
}

/** When nothing is left but skipped words, the Day counts as completed without an attempt. */
function openOrComplete(learner: Learner, day: Day, settings: AttemptSettings, again: boolean): void {
  const { account, clock } = learner
  const queue = freshQueue(account, day, settings.skips, again)
  // An attempt is opened only for a queue with places in it. The other branch keeps an earlier
  // completion time, since ??= writes only where none is set.
  if (queue.places.length > 0) openNewAttempt(learner, day, queue, settings)
  else dayState(account, day.id).completed_at ??= clock.studyNow()
}

function applyDecision(learner: Learner, attempt: Attempt, decision: ResumeDriftDecision): void {
  const resumable = attemptAsResumable(attempt)
  // Comes before any write, because decidedSkips throws when the decision names another target.
  const skipped = decidedSkips(learner, resumable, decision)
  const day = knownDay(attempt.day_id)
  const dropped = new Set(decision.skip_word_ids)
  // An answered place stays even if its word is to be skipped, so that no answer is lost from the
  // attempt. With queue 4, 5, 6, an answer only for 4, and the words at 4 and 6 dropped, places 4
  // and 5 are kept.
  const kept = attempt.queue
    .map((place, index) => ({ place, answer: attempt.answers[index] ?? null }))
    .filter(({ place, answer }) => answer !== null || !dropped.has(day.places[place]?.word_id ?? ''))
  const queued = new Set(kept.map(({ place }) => place))
  // For a study Day or one completed before, all places of a restored word can come back;
  // otherwise only those not yet done.
  const everyRound = day.type === 'study' || isDayCompleted(learner.account, day)
  // Restored places go to the end with null answers, so the order of the kept ones does not
  // change. A place already queued is passed over, so that it does not stand in the queue twice.
  const added = placesOf(learner.account, day)
    .filter(({ word_id }) => decision.restore_word_ids.includes(word_id))
    .filter(({ index, done }) => !queued.has(index) && (everyRound || !done))
    .map(({ index }) => ({ place: index, answer: null }))
  const all = [...kept, ...added]
  const changed: Attempt = {
    ...attempt,
    skipped: [...skipped],
    queue: all.map(({ place }) => place),
    answers: all.map(({ answer }) => answer),
    updated_at: learner.clock.studyNow(),
  }
  learner.account.attempts.put(changed)
  // Skipping can remove the last unanswered place, and then no further answer would come to finish
  // the attempt. The test also holds for an emptied queue, for which every returns true.
  if (changed.answers.every((answer) => answer !== null)) closeAttempt(learner, changed)
}

function startOrGoOn(learner: Learner, day: Day, start: DayStart): void {
  const { account } = learner
  const wantsRestart = start.intent === 'restart' || start.intent === 'restart_with_new_settings'
  const open = openAttempt(account, day)
  // A start sent twice by one visit finds the attempt that this visit opened: it is neither
  // completed nor restarted again.
  const isSameVisit = start.visit_id !== undefined && open?.opened_by === start.visit_id
  if (open && !isSameVisit) completeLostPass(learner, day)
  // Read again, because completeLostPass may just have closed the attempt.
  const attempt = openAttempt(account, day)
  if (attempt && (!wantsRestart || isSameVisit)) return
  if (wantsRestart) {
    if (attempt) closeForRestart(learner, attempt)
    // The old attempt is closed and passed is emptied before the new queue is made, so that the
    // new pass does not meet what is left of the old one.
    dayState(account, day.id).passed = []
  }
  openOrComplete(learner, day, start, wantsRestart)
}

/** Opens the visit: its time runs from here. */
function enterDay(learner: Learner, day: Day, start: DayStart) {
  const { account, clock } = learner
  const attempt = openAttempt(account, day)
  // Without a visit id the time runs under the attempt's own id; with neither, no time is noted.
  const trackId = start.visit_id ?? attempt?.id
  if (trackId !== undefined) noteActions(account, trackId, [clock.studyNow()])
  if (attempt && trackId !== undefined && !attempt.track_ids.includes(trackId)) {
    account.attempts.put({ ...attempt, track_ids: [...attempt.track_ids, trackId] })
  }
  withdrawScopeNotice(account, day.book_id)
  const scope = dayScope(account, day, start.skips)
  const allExcluded = scope.status !== 'blocked' && !scope.attempt
  return daySession(learner, day, scope, { trackId, applied: start.resume_drift_decision, allExcluded })
}

export function startDay(learner: Learner, dayId: string, start: DayStart): Record<string, unknown> {
  const { account } = learner
  const decision = start.resume_drift_decision
  return answerOnce(account, decision, (): Served<typeof DaySession> => {
    const day = knownDay(dayId)
    if (day.side === 'review') refuseLockedReview(learner, day.book_id)
    const blocked = blockedReason(account, day)
    // Only this blocked reason refuses the start. With another one and no decision, no attempt is
    // opened, and the answer is a session whose entry says it is blocked.
    if (blocked === '复习未解锁') {
      throw new Refusal('REVIEW_MODE_LOCKED', { message: '学完前面的 Day 就会解锁' })
    }
    const attempt = openAttempt(account, day)
    if (decision && !attempt) throw new Refusal('RESUME_DRIFT_TARGET_CHANGED')
    // A decision replaces the ordinary start: intent is not looked at, and the blocked reason does
    // not hold it back.
    if (decision && attempt) applyDecision(learner, attempt, decision)
    else if (blocked === null) startOrGoOn(learner, day, start)
    return enterDay(learner, day, start)
  })
}

/** The Day's session as it stands, for a screen that has lost its place. */
export function dayProgress(learner: Learner, dayId: string, skips: Skips) {
  const day = knownDay(dayId)
  const scope = dayScope(learner.account, day, skips)
  // The last track id is the one that joined the attempt last, so the times shown are those of the
  // latest visit.
  const trackId = scope.attempt?.track_ids.at(-1)
  return { session: daySession(learner, day, scope, { trackId, allExcluded: false }) }
}

/** Ends a visit, and gives the time that the learner spent in it. */
function endVisit({ account, clock }: Learner, trackId: string | undefined, { ended_at }: DayEndRequest) {
  const now = clock.studyNow()
  noteVisitEnd(account, trackId, ended_at === undefined ? now : studyTimeOf(clock, ended_at))
  return studyTimes(account, trackId, now)
}

export function completeDay(learner: Learner, dayId: string, end: DayEndRequest) {
  const { account } = learner
  const { attempt_id, visit_id } = end
  const day = knownDay(dayId)
  // An attempt named by its id may be closed already; without an id only an open one is looked
  // for.
  const attempt = attempt_id === undefined ? openAttempt(account, day) : account.attempts.get(attempt_id)
  // The visit ends first, so its end is noted even when the attempt turns out not to fit the Day.
  const times = endVisit(learner, visit_id ?? attempt?.id, end)
  if (!attempt || attempt.day_id !== day.id || attempt.closed?.how === 'restart') {
    return { ...times, ...presentOutcome(learner, day) }
  }
  // When the closed attempt holds a settlement, that one is returned, so a completion sent twice
  // does not settle the attempt again.
  const settlement = attempt.closed?.settlement ?? closeAttempt(learner, attempt)
  const outcome: DayOutcome = { dayProgress: { status: dayStatus(account, day) }, settlement }
  return { ...times, ...outcome }
}

/** Leaving ends the visit; the attempt waits. */
export function exitDay(learner: Learner, dayId: string, end: DayEndRequest) {
  knownDay(dayId)
  return endVisit(learner, end.visit_id, end)
}
