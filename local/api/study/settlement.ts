/*
 * Works out what an attempt leaves behind and stores it when the attempt ends. closeAttempt
 * gathers the facts through settlementOf, marks the Day completed if no place is open, and puts
 * the closed attempt back into the account. presentOutcome gives the same shape for a Day without
 * an attempt, with the attempt's own facts empty. Both take the number of open places from
 * remainingTasks, so the two counts follow one rule.
 */
import { OPENING_SKIP_REASONS } from '@/shared/contracts/learning/enumerations'
import type { SettlementFacts } from '@/shared/contracts/learning/settlement'
import { dayStatus, placesOf } from '../books/days'
import { type Account, dayState } from '../data/account'
import type { Day } from '../data/catalogue'
import { marksOf } from '../data/facts'
import type { Learner } from '../data/learner'
import type { Attempt } from '../data/study-log'
import { dayOfAttempt } from './attempts'
import { describeSkipped, skipHistory } from './skip-history'
import { OPENING, skipReason, stillSkipped } from './skips'

/** Places of the Day that this attempt leaves open: neither done, nor exempt, nor still skipped for a reason. */
function remainingTasks(account: Account, day: Day, attempt: Attempt | undefined): number {
  // A recorded skip alone does not excuse a place. The word must be unrestored and the attempt's
  // skip settings must still give a reason now, so a word whose marks or judgments have since
  // changed can count as open again.
  const skipped = new Set(stillSkipped(attempt?.skipped ?? []).map((word) => word.word_id))
  const isStillSkipped = (wordId: string) =>
    attempt !== undefined &&
    skipped.has(wordId) &&
    skipReason(account, day.book_id, wordId, attempt.skips) !== null
  return placesOf(account, day).filter(
    (place) => !place.done && !place.exempt && !isStillSkipped(place.word_id),
  ).length
}

/** Live marks that were made inside an attempt or a session record. */
export function countNewMarks(
  account: Account,
  isInside: (mark: { readonly day_attempt_id?: string; readonly session_record_id?: string }) => boolean,
) {
  const made = account.marks.items.filter((change) => change.marked && isInside(change))
  // A change is live only while the account's current mark for that word, or for that root of it,
  // carries the same id. A mark that was later replaced or removed is therefore not counted.
  const isLive = (change: (typeof made)[number]) => {
    const marks = marksOf(account, change.word_id)
    const live = change.root_id === undefined ? marks.mnemonic : marks.analysis.get(change.root_id)
    return live?.id === change.id
  }
  const live = made.filter(isLive)
  const analysis = live.filter((change) => change.root_id !== undefined).length
  // Live marks without a root are the mnemonic ones: 5 live with 3 on roots gives 2.
  return { analysis, mnemonic: live.length - analysis }
}

export interface DayOutcome {
  readonly dayProgress: { readonly status: ReturnType<typeof dayStatus> }
  readonly settlement: SettlementFacts
}

function settlementOf(learner: Learner, day: Day, attempt: Attempt): SettlementFacts {
  // Segments go to stillSkipped one at a time so that each word can carry the id of its own
  // segment, which later parts opening skips from resumed ones.
  const skipped = attempt.skipped.flatMap((segment) =>
    stillSkipped([segment]).map((word) => ({ ...describeSkipped(learner, word), segment_id: segment.id })),
  )
  return {
    session_new_marks: countNewMarks(learner.account, (mark) => mark.day_attempt_id === attempt.id),
    opening_skipped_words: skipped.flatMap(({ segment_id, reason, ...word }) => {
      // A reason that is not among the opening reasons leaves the word out of this list.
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
  // The `??=` keeps the first completion time when a Day that is already completed is closed
  // again.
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
