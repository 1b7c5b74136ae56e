import { randomUUID } from 'node:crypto'
import { OPENING_SKIP_REASONS, type PassMethod } from '@/shared/contracts/learning/enumerations'
import type { SettlementFacts } from '@/shared/contracts/learning/settlement'
import { dayStatus, isDayCompleted, type PlaceState, placesOf } from '../books/days'
import { type Account, dayState } from '../data/account'
import { type Day, dayById, type Place } from '../data/catalogue'
import { marksOf } from '../data/facts'
import { shuffledBy } from '../data/hash'
import type { Learner } from '../data/learner'
import type { Attempt, Skips } from '../data/study-log'
import type { Resumable } from './drift'
import { describeSkipped, skipHistory } from './skip-history'
import { OPENING, openingSegment, type SkippedWord, skipReason, stillSkipped } from './skips'

/** The number of places passed without a gap from the first. */
export function positionOf(attempt: Attempt): number {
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
  return dayOfAttempt(attempt).places[attempt.queue[index] ?? -1]
}

export interface Queue {
  readonly places: readonly PlaceState[]
  /** Places that the skip settings leave out. */
  readonly skipped: readonly (PlaceState & SkippedWord)[]
}

/** What a new attempt would go through: what is not done yet, or everything again. */
export function freshQueue(account: Account, day: Day, skips: Skips, again: boolean): Queue {
  const everything = again || isDayCompleted(account, day)
  const wanted = placesOf(account, day).filter((place) => !place.exempt && (everything || !place.done))
  const skipped = wanted.flatMap((place) => {
    const reason = skipReason(account, day.book_id, place.word_id, skips)
    return reason ? [{ ...place, reason }] : []
  })
  const left = new Set(skipped.map((place) => place.index))
  return { places: wanted.filter((place) => !left.has(place.index)), skipped }
}

/** Shuffled, the rounds still follow each other. */
function inQueueOrder(places: readonly PlaceState[], order: Attempt['review_queue_order'], seed: string) {
  if (order === 'canonical') return places
  const rounds = [...new Set(places.map((place) => place.round))]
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
  const passed: Attempt = {
    ...attempt,
    updated_at: clock.studyNow(),
    answers: attempt.answers.with(index, answerId),
  }
  account.attempts.put(passed)
  const day = dayOfAttempt(attempt)
  const place = attempt.queue[index]
  if (day.type === 'review' && place !== undefined) {
    const state = dayState(account, day.id)
    if (!state.passed.includes(place)) state.passed.push(place)
  }
  return passed
}

export function attemptAsResumable(attempt: Attempt): Resumable {
  const day = dayOfAttempt(attempt)
  const ahead = attempt.queue.filter((_, index) => attempt.answers[index] === null)
  return {
    id: attempt.id,
    book_id: day.book_id,
    side: day.side,
    started_at: attempt.started_at,
    skips: attempt.skips,
    ahead: [...new Set(ahead.flatMap((index) => day.places[index]?.word_id ?? []))],
    skipped: attempt.skipped,
    madeInside: (change) =>
      'entry_context' in change ? change.day_attempt_id === attempt.id : change.attempt_id === attempt.id,
    hidesDone: false,
    leavesOutJudgedToday: false,
  }
}

/** Places of the Day that this attempt leaves open: neither done, nor exempt, nor still skipped for a reason. */
function remainingTasks(account: Account, day: Day, attempt: Attempt | undefined): number {
  const skipped = new Set(stillSkipped(attempt?.skipped ?? []).map((word) => word.word_id))
  const isStillSkipped = (wordId: string) =>
    attempt !== undefined &&
    skipped.has(wordId) &&
    skipReason(account, day.book_id, wordId, attempt.skips) !== null
  return placesOf(account, day).filter(
    (place) => !place.done && !place.exempt && !isStillSkipped(place.word_id),
  ).length
}

/** Live marks that were made inside a pass. */
export function countNewMarks(
  account: Account,
  isInside: (mark: { readonly day_attempt_id?: string; readonly session_record_id?: string }) => boolean,
) {
  const made = account.marks.items.filter((change) => change.marked && isInside(change))
  const isLive = (change: (typeof made)[number]) => {
    const marks = marksOf(account, change.word_id)
    const live = change.root_id === undefined ? marks.mnemonic : marks.analysis.get(change.root_id)
    return live?.id === change.id
  }
  const live = made.filter(isLive)
  const analysis = live.filter((change) => change.root_id !== undefined).length
  return { analysis, mnemonic: live.length - analysis }
}

export interface DayOutcome {
  readonly dayProgress: { readonly status: ReturnType<typeof dayStatus> }
  readonly settlement: SettlementFacts
}

function settlementOf(learner: Learner, day: Day, attempt: Attempt): SettlementFacts {
  const skipped = attempt.skipped.flatMap((segment) =>
    stillSkipped([segment]).map((word) => ({ ...describeSkipped(learner, word), segment_id: segment.id })),
  )
  return {
    session_new_marks: countNewMarks(learner.account, (mark) => mark.day_attempt_id === attempt.id),
    opening_skipped_words: skipped.flatMap(({ segment_id, reason, ...word }) => {
      const openingReason = OPENING_SKIP_REASONS.find((known) => known === reason)
      return segment_id === OPENING && openingReason ? [{ ...word, reason: openingReason }] : []
    }),
    day_remaining_tasks: remainingTasks(learner.account, day, attempt),
    skip_history: skipHistory(attempt.skipped),
    resume_skipped_words: skipped.filter((word) => word.segment_id !== OPENING),
  }
}

/** Ends an attempt. The Day is completed when nothing of it is left to do. */
export function closeAttempt(learner: Learner, attempt: Attempt): SettlementFacts {
  const { account, clock } = learner
  const day = dayOfAttempt(attempt)
  const settlement = settlementOf(learner, day, attempt)
  const at = clock.studyNow()
  if (settlement.day_remaining_tasks === 0) dayState(account, day.id).completed_at ??= at
  account.attempts.put({ ...attempt, updated_at: at, closed: { at, how: 'complete', settlement } })
  return settlement
}

/** How a Day stands when there is no attempt to settle. */
export function presentOutcome({ account }: Learner, day: Day): DayOutcome {
  return {
    dayProgress: { status: dayStatus(account, day) },
    settlement: {
      session_new_marks: { analysis: 0, mnemonic: 0 },
      opening_skipped_words: [],
      day_remaining_tasks: remainingTasks(account, day, undefined),
      skip_history: { segments: [] },
      resume_skipped_words: [],
    },
  }
}
