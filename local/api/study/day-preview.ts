/*
 * Builds the view of a Day's words with their judgments so far, the words left out, the counts,
 * and the entry block that says how to go on. dayPreview finds the Day, settles a pass left
 * unclosed, takes one scope from dayScope and derives the rest from it, so that counts, word lines
 * and session entry rest on the same facts. It is not a pure read, as the settling step can close
 * an attempt.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PlaceState } from '../books/days'
import { followProgress } from '../books/plan'
import { exemptBy } from '../books/scope'
import { type Book, bookOfDay, type Day } from '../data/catalogue'
import { isLearned, tracesOf, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { Skips } from '../data/study-log'
import { wordsById } from '../data/words/library'
import { wordLine } from '../words/presented'
import { type DayScope, dayEntry, dayScope, roundProgress } from './day-entry'
import { completeLostPass, refuseLockedReview } from './day-sessions'

function previewWord(learner: Learner, day: Day, place: PlaceState, scope: DayScope) {
  const { account } = learner
  const { judgments, last } = wordInBook(account, day.book_id, place.word_id)
  // A learned word can lack a study judgment and still have a review one: then unjudged is true
  // and never_judged is false.
  const learned = isLearned(account, day.book_id, place.word_id)
  const short = wordsById.get(place.word_id)?.fixed_short_definition
  return {
    id: place.word_id,
    ...wordLine(learner, place.word_id),
    fixed_short_definition: short,
    round: place.round,
    is_completed: place.done,
    unjudged: learned && !last.study,
    never_judged: learned && judgments.length === 0,
    latest_study_judgment: last.study?.judgment ?? null,
    latest_review_judgment: last.review?.judgment ?? null,
    ...tracesOf(account, day.book_id, place.word_id),
    skipped_reason: scope.skipped.get(place.index) ?? null,
  }
}

function exemptWords(learner: Learner, book: Book, places: readonly PlaceState[]) {
  // The set names a word once, though it may be exempt at several places of the Day.
  const wordIds = new Set(places.filter((place) => place.exempt).map((place) => place.word_id))
  return [...wordIds].map((word_id) => {
    const { spelling, definition_cn } = wordLine(learner, word_id)
    const reference_book_ids = exemptBy(learner.account, book, word_id)
    return { word_id, spelling, definition_cn, reference_book_ids }
  })
}

interface AskedPreview {
  readonly mode: Side
  readonly day_number: number
  readonly skips: Skips
  /** Asked from inside a session, which must not be ended by being looked at. */
  readonly fromSession: boolean
}

export function dayPreview(learner: Learner, book: Book, asked: AskedPreview) {
  const { account } = learner
  if (asked.mode === 'review') refuseLockedReview(learner, book.id)
  const day = book.days[asked.mode].find((known) => known.number === asked.day_number)
  if (!day) throw new Refusal('NOT_FOUND')
  // This has to come before dayScope, or the scope would still show the open attempt with nothing
  // ahead. followProgress runs only if an attempt was really closed.
  if (!asked.fromSession && completeLostPass(learner, day)) followProgress(learner)

  const scope = dayScope(account, day, asked.skips)
  const { places } = scope
  const present = places.filter((place) => !place.exempt)
  // Places are counted, not distinct words. Of 30 places with 4 exempt and 6 skipped, 26 are
  // present and total_words is 20; with 15 ahead in an open attempt, completed_words is 5, while
  // day_total_words stays 30.
  const total_words = present.length - scope.skipped.size
  // A finished Day has nothing to go on with, only a new beginning.
  const next = scope.status === 'restart' ? undefined : day.places[scope.ahead[0] ?? -1]
  // The words list still holds the skipped places, with their reasons, and excluded_words names
  // them again; exempt places are kept out of both and go to exempt_words.
  return {
    day_id: day.id,
    mode: day.side,
    day_number: day.number,
    total_words,
    day_total_words: places.length,
    completed_words:
      scope.status === 'restart'
        ? present.filter((place) => place.done).length
        : total_words - scope.ahead.length,
    skipped_total: scope.skipped.size,
    current_round: next?.round ?? null,
    round_progress: roundProgress(day, scope),
    continue_word_id: next?.word_id ?? null,
    all_words_excluded: !scope.attempt && scope.ahead.length === 0 && scope.skipped.size > 0,
    rebrowse_position: account.days[day.id]?.rebrowse ?? null,
    words: present.map((place) => previewWord(learner, day, place, scope)),
    excluded_words: present
      .filter((place) => scope.skipped.has(place.index))
      .map((place) => ({ word_id: place.word_id, review_round: place.round ?? null })),
    exempt_words: exemptWords(learner, bookOfDay(day), places),
    session_entry: dayEntry(learner, day, scope),
  }
}
