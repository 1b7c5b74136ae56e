/*
 * Builds and advances attempts, the single passes through a Day. `freshQueue` picks the places,
 * `openNewAttempt` orders and stores them, and `passPlace` records answers. A queue holds indexes
 * into the Day's places, and `answers` runs parallel to it, with null for a place not yet passed.
 * The position is not stored but worked out from the first null.
 */
import { randomUUID } from 'node:crypto'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import { isDayCompleted, type PlaceState, placesOf } from '../books/days'
import { type Account, dayState } from '../data/account'
import { type Day, dayById, type Place } from '../data/catalogue'
import { shuffledBy } from '../data/hash'
import type { Learner } from '../data/learner'
import type { Attempt, Skips } from '../data/study-log'
import type { Resumable } from './drift'
import { openingSegment, type SkippedWord, skipReason } from './skips'

/** The number of places passed without a gap from the first. */
export function positionOf(attempt: Attempt): number {
  // Answers of [a, b, null, null] give 2; without a null the attempt is at its end, the queue
  // length.
  const gap = attempt.answers.indexOf(null)
  return gap === -1 ? attempt.queue.length : gap
}

export function dayOfAttempt(attempt: Attempt): Day {
  const day = dayById(attempt.day_id)
  if (!day) throw new Error(`The attempt ${attempt.id} belongs to no Day`)
  return day
}

/** The word and round at one place of the queue. */
export function placeInQueue(attempt: Attempt, index: number): Place | undefined {
  // Past the end of the queue the index becomes -1, where an array holds nothing, so the result is
  // undefined.
  return dayOfAttempt(attempt).places[attempt.queue[index] ?? -1]
}

export interface Queue {
  readonly places: readonly PlaceState[]
  /** Places that the skip settings leave out. */
  readonly skipped: readonly (PlaceState & SkippedWord)[]
}

/** What a new attempt would go through: what is not done yet, or everything again. */
export function freshQueue(account: Account, day: Day, skips: Skips, again: boolean): Queue {
  // On a completed Day nothing is left to do, so the pass covers everything again, even when not
  // asked to.
  const everything = again || isDayCompleted(account, day)
  // Exempt places stay out in both cases.
  const wanted = placesOf(account, day).filter((place) => !place.exempt && (everything || !place.done))
  const skipped = wanted.flatMap((place) => {
    const reason = skipReason(account, day.book_id, place.word_id, skips)
    return reason ? [{ ...place, reason }] : []
  })
  // Compared by place and not by word, since a review Day holds the same word in several rounds.
  const left = new Set(skipped.map((place) => place.index))
  return { places: wanted.filter((place) => !left.has(place.index)), skipped }
}

/** Shuffled, the rounds still follow each other. */
function inQueueOrder(places: readonly PlaceState[], order: Attempt['review_queue_order'], seed: string) {
  if (order === 'canonical') return places
  // A set keeps the order of first appearance, so the rounds stay in the order of the Day.
  const rounds = [...new Set(places.map((place) => place.round))]
  // The round is part of the seed, so each round gets an order of its own.
  return rounds.flatMap((round) =>
    shuffledBy(
      `${seed}/${round}`,
      places.filter((place) => place.round === round),
      (place) => place.word_id,
    ),
  )
}

export interface AttemptSettings {
  readonly skips: Skips
  readonly pass_method: PassMethod
  readonly review_queue_order: Attempt['review_queue_order']
  readonly visit_id?: string | undefined
  /** Given where the same attempt has to come out the same each time. */
  readonly id?: string
}

export function openNewAttempt(
  { account, clock }: Learner,
  day: Day,
  queue: Queue,
  settings: AttemptSettings,
): Attempt {
  const { id = randomUUID() } = settings
  const now = clock.studyNow()
  // The id has to be settled before this line because it seeds the shuffle: the same id and places
  // give the same order.
  const places = inQueueOrder(queue.places, settings.review_queue_order, id)
  const attempt: Attempt = {
    id,
    day_id: day.id,
    pass_method: settings.pass_method,
    review_queue_order: settings.review_queue_order,
    skips: settings.skips,
    started_at: now,
    updated_at: now,
    ...(settings.visit_id !== undefined && { opened_by: settings.visit_id }),
    track_ids: [],
    queue: places.map((place) => place.index),
    answers: places.map(() => null),
    skipped: [openingSegment(now, queue.skipped)],
  }
  account.attempts.put(attempt)
  return attempt
}

/** Notes the answer that passed a place; on a Day that repeats words the place is done by it. */
export function passPlace(
  { account, clock }: Learner,
  attempt: Attempt,
  index: number,
  answerId: string,
): Attempt {
  // `with` copies the answers, so an attempt object held by a caller does not change; callers must
  // go on with the returned one.
  const passed: Attempt = {
    ...attempt,
    updated_at: clock.studyNow(),
    answers: attempt.answers.with(index, answerId),
  }
  account.attempts.put(passed)
  const day = dayOfAttempt(attempt)
  const place = attempt.queue[index]
  // The Day itself remembers the place, so it stays done after this attempt is over. A place
  // passed again is not listed twice.
  if (day.type === 'review' && place !== undefined) {
    const state = dayState(account, day.id)
    if (!state.passed.includes(place)) state.passed.push(place)
  }
  return passed
}

export function attemptAsResumable(attempt: Attempt): Resumable {
  const day = dayOfAttempt(attempt)
  // Taken from the answers rather than the position. Words that wait in several rounds are named
  // once below.
  const ahead = attempt.queue.filter((_, index) => attempt.answers[index] === null)
  return {
    id: attempt.id,
    book_id: day.book_id,
    side: day.side,
    started_at: attempt.started_at,
    skips: attempt.skips,
    ahead: [...new Set(ahead.flatMap((index) => day.places[index]?.word_id ?? []))],
    skipped: attempt.skipped,
    // The two kinds of change keep the attempt's id under different names, and `entry_context`
    // tells them apart.
    madeInside: (change) =>
      'entry_context' in change ? change.day_attempt_id === attempt.id : change.attempt_id === attempt.id,
    hidesDone: false,
    leavesOutJudgedToday: false,
  }
}
