/*
 * Plays the learner's actions from a second computer on the same account. Words are passed one at
 * a time through the same `judge` and `markSeen` calls, and Days through `startDay` and
 * `completeDay`, so records are not written here directly. Moving, ending and restarting need an
 * open attempt and throw without one; completing a Day opens one itself.
 */
import { randomUUID } from 'node:crypto'
import type { Judgment, LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import { blockedReason, isDayCompleted, openAttempt } from '../books/days'
import type { Book, Day } from '../data/catalogue'
import { isoTime } from '../data/clock'
import type { Learner } from '../data/learner'
import type { Attempt } from '../data/study-log'
import { dayOfAttempt, placeInQueue, positionOf } from './attempts'
import { completeDay, knownDay, startDay } from './day-sessions'
import { judge, markSeen } from './judging'
import { closeAttempt } from './settlement'
import { NO_SKIPS } from './skips'

/** What the learner does with the same account on another computer; nobody is asked anything there. */

function openOn(learner: Learner, dayId: string): Attempt {
  const attempt = openAttempt(learner.account, knownDay(dayId))
  if (!attempt) throw new Error(`No attempt of the Day ${dayId} is open`)
  return attempt
}

/**
 * Answers the place the attempt stands at, as the client would: position and word are read from
 * the attempt, so they match it.
 */
function passNext(learner: Learner, attempt: Attempt): void {
  const position = positionOf(attempt)
  const place = placeInQueue(attempt, position)
  if (!place) return
  const day = dayOfAttempt(attempt)
  const write = {
    event_id: randomUUID(),
    word_id: place.word_id,
    day_id: day.id,
    attempt_id: attempt.id,
    expected_position: position,
    timestamp: isoTime(learner.clock.studyNow()),
  }
  // The first two rounds are passed by looking; the other places, including those without a round,
  // need a judgment.
  if (place.round === 'R1' || place.round === 'R2') {
    markSeen(learner, { ...write, completion_order: position })
    return
  }
  judge(learner, {
    ...write,
    book_id: day.book_id,
    judgment: 'recognized',
    side: day.side,
    mode: 'planned',
    judgment_order: position,
    is_correction: false,
  })
}

export function moveAttempt(learner: Learner, dayId: string, position: number): void {
  let attempt = openOn(learner, dayId)
  // A position beyond the queue means its end, and one already passed does nothing: an attempt is
  // never moved back.
  const end = Math.min(position, attempt.queue.length)
  while (positionOf(attempt) < end) {
    passNext(learner, attempt)
    // Passing a place stores a new attempt object, so the old one would show the same position for
    // ever and the loop would not end.
    attempt = openOn(learner, dayId)
  }
}

export function endAttempt(learner: Learner, dayId: string): void {
  closeAttempt(learner, openOn(learner, dayId))
}

const plainStart = { review_queue_order: 'canonical', pass_method: 'judgment', skips: NO_SKIPS } as const

export function restartAttempt(learner: Learner, dayId: string): void {
  // The settings are read from the open attempt before it is replaced, so the new one runs under
  // the same ones.
  const { pass_method, review_queue_order, skips } = openOn(learner, dayId)
  startDay(learner, dayId, { pass_method, review_queue_order, skips, intent: 'restart' })
}

export interface SingleJudgment {
  readonly book_id: string
  readonly word_id: string
  readonly side: Side
  readonly mode: LearningMode
  readonly judgment: Judgment
}

export function judgeElsewhere(learner: Learner, judgment: SingleJudgment): void {
  judge(learner, {
    ...judgment,
    event_id: randomUUID(),
    judgment_order: 0,
    timestamp: isoTime(learner.clock.studyNow()),
    is_correction: false,
  })
}

function completeWholeDay(learner: Learner, day: Day): void {
  // Checked first, so a Day that is already completed is left as it is and the action can be
  // repeated.
  if (isDayCompleted(learner.account, day)) return
  const reason = blockedReason(learner.account, day)
  if (reason) throw new Error(`Day ${day.number} cannot be completed: ${reason}`)
  // An attempt that is already open is carried on with its own settings.
  if (!openAttempt(learner.account, day)) startDay(learner, day.id, plainStart)
  // Infinity is cut to the length of the queue.
  moveAttempt(learner, day.id, Number.POSITIVE_INFINITY)
  completeDay(learner, day.id, {})
}

export function completeDays(learner: Learner, book: Book, side: Side, from: number, to: number): void {
  // Both ends of the range are included. Days are completed in the book's order, because one may
  // be blocked until those before it are done.
  for (const day of book.days[side]) {
    if (day.number >= from && day.number <= to) completeWholeDay(learner, day)
  }
}
