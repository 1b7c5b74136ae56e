/*
 * Chooses and orders the words of a book for practice outside the Days, and works out the daily
 * target of rage practice. `candidates` orders the whole book first and then filters, so the
 * chosen words keep that order. `rageConfig` sets the words still available against those done
 * today. Days here are business days, not calendar dates of the machine.
 */
import { businessDateOf, businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import type { PracticeWordOrder, Side } from '@/shared/contracts/learning/enumerations'
import { isExempt } from '../books/scope'
import { type Account, bookState } from '../data/account'
import type { Book } from '../data/catalogue'
import { isLearned, passCount, wordInBook } from '../data/facts'
import { shuffledBy } from '../data/hash'
import type { Learner } from '../data/learner'
import type { Skips } from '../data/study-log'
import { fromRootSeen, wordById, wordLine } from '../words/presented'
import { type SkippedWord, skipReason } from './skips'

export interface Pool {
  readonly side: Side
  readonly hide_done: boolean
  readonly order: PracticeWordOrder
  readonly skips: Skips
}

export function frequency(wordId: string): number {
  // Adds up the counts of all entries; a word without entries gives 0 and sorts last.
  return wordById(wordId).frequencies.reduce((sum, { count }) => sum + count, 0)
}

/** The words of a book as a practice goes through them. */
function inPracticeOrder({ account, clock }: Learner, book: Book, pool: Pool, wordIds: readonly string[]) {
  if (pool.order === 'day_order') return wordIds
  // `toSorted` leaves the book's own list untouched, and words of equal frequency keep their order
  // in the book.
  if (pool.order === 'frequency') return wordIds.toSorted((a, b) => frequency(b) - frequency(a))
  // The date in the seed keeps the order steady through one business day and changes it on the
  // next; learner, book and side each have their own.
  const seed = [account.profile.id, book.id, pool.side, businessDateOf(clock.studyNow())].join('/')
  return shuffledBy(seed, wordIds, (wordId) => wordId)
}

/** The words that practice can draw on, those that the skip settings leave out, and all in the same order. */
export function candidates(learner: Learner, book: Book, pool: Pool) {
  const { account } = learner
  const ordered = inPracticeOrder(learner, book, pool, book.word_ids)
  // Review draws on learned words alone, while study takes unlearned ones too. `hide_done` looks
  // at passes on the chosen side, so a word studied but not reviewed still appears for review.
  const wanted = ordered.filter(
    (wordId) =>
      !isExempt(account, book, wordId) &&
      (pool.side === 'study' || isLearned(account, book.id, wordId)) &&
      !(pool.hide_done && passCount(wordInBook(account, book.id, wordId), pool.side) > 0),
  )
  const skipped: SkippedWord[] = []
  // Fills `skipped` while filtering. A word is tested here only if it passed the filter above, so
  // exempt or hidden words are not reported as skipped.
  const wordIds = wanted.filter((word_id) => {
    const reason = skipReason(account, book.id, word_id, pool.skips)
    if (reason) skipped.push({ word_id, reason })
    return !reason
  })
  return { wordIds, skipped, ordered }
}

export function practiceWord(learner: Learner, book: Book, word_id: string) {
  const word = wordInBook(learner.account, book.id, word_id)
  return {
    word_id,
    ...wordLine(learner, word_id),
    day_number: book.origin.get(word_id)?.day_number ?? null,
    memorized_count: passCount(word, 'study'),
    reviewed_count: passCount(word, 'review'),
    from_root_seen: fromRootSeen(learner, word_id),
  }
}

/** Words passed in rage practice today on one side. */
export function rageDoneToday({ account, clock }: Learner, book: Book, side: Side): readonly string[] {
  const today = businessDayStartOf(clock.studyNow())
  // Accepts judgments and browses alike; an answer exactly at the start of the business day
  // counts.
  const isRageToday = (answer: { mode?: string | undefined; side: Side; at: number }) =>
    answer.mode === 'rage' && answer.side === side && answer.at >= today
  // Goes by word, so one answered several times today counts once.
  return book.word_ids.filter((wordId) => {
    const { judgments, browses } = wordInBook(account, book.id, wordId)
    return judgments.some(isRageToday) || browses.some(isRageToday)
  })
}

function baseline(book: Book): number {
  // Rounded up so that the words fit into the study days: 100 words over 7 days give 15. The lower
  // bound of 1 avoids dividing by zero.
  return Math.ceil(book.word_ids.length / Math.max(1, book.study_days.length))
}

function rageTarget(account: Account, book: Book, side: Side): number {
  // A target of 0 is a choice and is kept; the baseline stands in just when none is set.
  return account.books[book.id]?.rage_target[side] ?? baseline(book)
}

export function rageConfig(learner: Learner, book: Book, pool: Pool) {
  const daily_target = rageTarget(learner.account, book, pool.side)
  const done_today = rageDoneToday(learner, book, pool.side).length
  const remaining_candidates = candidates(learner, book, pool).wordIds.length
  // With a target of 20, 5 done and 8 candidates, 8 remain today, the smaller of 8 and 15, and 1
  // day remains. Going over the target leaves 0, not a negative number, and a target of 0 gives 0
  // days instead of a division by zero.
  return {
    baseline: baseline(book),
    daily_target,
    done_today,
    remaining_today: Math.min(remaining_candidates, Math.max(0, daily_target - done_today)),
    remaining_candidates,
    remaining_days: daily_target === 0 ? 0 : Math.ceil(remaining_candidates / daily_target),
  }
}

export function setRageTarget(account: Account, book: Book, side: Side, target: number): void {
  // Study and review have separate targets; setting one leaves the other alone.
  bookState(account, book.id).rage_target[side] = target
}
