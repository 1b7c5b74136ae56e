import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { DAILY_REVIEW_LIMIT_RANGE, NEW_WORDS_DAILY_LIMIT_RANGE } from '@/shared/contracts/learning/limits'
import type { Account } from '../data/account'
import type { Book } from '../data/catalogue'
import { isLearned, scheduleOn, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import { isExempt } from './scope'

/** Learned words that were never judged on either side, in book order. */
export function neverJudgedWords(account: Account, book: Book): readonly string[] {
  return book.word_ids.filter(
    (wordId) =>
      isLearned(account, book.id, wordId) &&
      wordInBook(account, book.id, wordId).judgments.length === 0 &&
      !isExempt(account, book, wordId),
  )
}

export interface DueWord {
  readonly word_id: string
  readonly due_from: number
}

/**
 * Words whose next review was today or past when today began, the longest overdue first. Only smart review itself
 * settles them: whatever is judged elsewhere today, they stay.
 */
export function dueWords({ account, clock }: Learner, book: Book): readonly DueWord[] {
  const today = businessDayStartOf(clock.studyNow())
  return book.word_ids
    .flatMap((word_id) => {
      const word = wordInBook(account, book.id, word_id)
      const schedule = scheduleOn(word, today)
      if (!schedule || schedule.due_from > today || isExempt(account, book, word_id)) return []
      const isReviewed = word.judgments.some((answer) => answer.mode === 'fsrs' && answer.at >= today)
      return isReviewed ? [] : [{ word_id, due_from: schedule.due_from }]
    })
    .toSorted((a, b) => a.due_from - b.due_from)
}

/** Words taken in smart review today: reviewed again, or judged for the first time ever. */
export function reviewedToday({ account, clock }: Learner, book: Book) {
  const today = businessDayStartOf(clock.studyNow())
  let reviews = 0
  let newWords = 0
  for (const wordId of book.word_ids) {
    const { judgments } = wordInBook(account, book.id, wordId)
    const place = judgments.findIndex(
      (answer) => answer.mode === 'fsrs' && answer.list === undefined && answer.at >= today,
    )
    if (place === 0) newWords += 1
    if (place > 0) reviews += 1
  }
  return { reviews, newWords }
}

/** Judged today, but not in smart review. */
export function wasJudgedElsewhereToday(
  { account, clock }: Learner,
  bookId: string,
  wordId: string,
): boolean {
  const today = businessDayStartOf(clock.studyNow())
  return wordInBook(account, bookId, wordId).judgments.some(
    (answer) => answer.at >= today && answer.mode !== 'fsrs',
  )
}

export function dailyLimits(account: Account, book: Book) {
  const { daily_review_limit, new_words_daily_limit } = account.books[book.id] ?? {}
  return {
    book_id: book.id,
    daily_review_limit: daily_review_limit ?? DAILY_REVIEW_LIMIT_RANGE.default,
    new_words_daily_limit: new_words_daily_limit ?? NEW_WORDS_DAILY_LIMIT_RANGE.default,
    daily_review_limit_set: daily_review_limit !== undefined,
    new_words_daily_limit_set: new_words_daily_limit !== undefined,
  }
}
