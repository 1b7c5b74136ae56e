/*
 * Reports how far a learner has come, in the list of books and in detail for the active one. The
 * figures rest on two rules: words that another book covers are left out of the learned ones, and
 * the state of the review side decides which period the learner is in. userProgress goes from that
 * period to today's task, while latestJudgments sorts the learned words by their last grade on
 * either side. Both need an active book and are refused without one.
 */
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import type { Judgment, Side } from '@/shared/contracts/learning/enumerations'
import type { Account } from '../data/account'
import { type Book, bookById, books, type Day } from '../data/catalogue'
import { answersInTime, isLearned, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import { dayCompletedAt, isDayCompleted, isReviewOpen, placesOf, unfinishedDays } from './days'
import { alignPrompt, planState } from './plan'
import { dueWords, neverJudgedWords, reviewedToday } from './review-load'
import { isExempt } from './scope'
import { currentStreak } from './streak'
import { secondsOn } from './study-time'

export function activeBook(account: Account): Book {
  const book = bookById(account.active_book_id)
  if (!book) throw new Refusal('CONTENT_BOOK_REQUIRED')
  return book
}

/** Words that count as learned: those that another book covers belong there. */
function learnedWords(account: Account, book: Book): readonly string[] {
  // Being learned is a matter of this book alone, so both conditions are asked with its id.
  return book.word_ids.filter(
    (wordId) => isLearned(account, book.id, wordId) && !isExempt(account, book, wordId),
  )
}

export function listBooks(account: Account) {
  return books
    .filter((book) => !book.expired)
    .map((book) => ({
      id: book.id,
      name: book.name,
      target_exam: book.target_exam,
      total_words: book.word_ids.length,
      lifecycle_status: book.lifecycle_status,
      expected_launch_at: book.expected_launch_at,
      is_active: book.id === account.active_book_id,
    }))
}

export function booksProgress(account: Account) {
  // One pass over the answers collects the dates of all books, instead of a search through the log
  // for each book.
  const datesOfBooks = new Map<string, Set<string>>()
  for (const { book_id, at } of answersInTime(account)) {
    // Answers given outside a book count for none.
    if (book_id === undefined) continue
    const dates = datesOfBooks.get(book_id) ?? new Set()
    // Set.add returns the set itself, so this stores a new set or puts back the one already there.
    datesOfBooks.set(book_id, dates.add(businessDateOf(at)))
  }
  return books
    .filter((book) => !book.expired)
    .map((book) => {
      // A Set keeps the order of insertion, and the answers come in order of time, so the last
      // date is the latest.
      const dates = [...(datesOfBooks.get(book.id) ?? [])]
      return {
        book_id: book.id,
        learned_word_count: learnedWords(account, book).length,
        studied_day_count: dates.length,
        last_studied_date: dates.at(-1) ?? null,
      }
    })
}

type Period = 'study' | 'review' | 'maintenance'

/**
 * A study Day that becomes unfinished again closes the review side and takes the learner back to
 * the study period.
 */
function periodOf(account: Account, book: Book): Period {
  if (!isReviewOpen(account, book)) return 'study'
  return unfinishedDays(account, book, 'review').length > 0 ? 'review' : 'maintenance'
}

/** The Day completed last today stays today's task; until then it is the first one to be completed. */
function todaysDay({ account, clock }: Learner, book: Book, side: Side): Day | undefined {
  const today = businessDateOf(clock.studyNow())
  // A Day that is not completed, or had nothing to complete, gets time 0, whose date in 1970
  // cannot be today.
  const completed = book.days[side]
    .map((day) => ({ day, at: dayCompletedAt(account, day) ?? 0 }))
    .filter(({ at }) => businessDateOf(at) === today)
    .toSorted((a, b) => a.at - b.at)
  return completed.at(-1)?.day ?? unfinishedDays(account, book, side)[0]
}

/**
 * Covered places are left out of both numbers. With 20 places, 5 of them covered and 6 done, the
 * task reads 6 of 15.
 */
function todaysTask(learner: Learner, book: Book, period: Period) {
  const day = period === 'maintenance' ? undefined : todaysDay(learner, book, period)
  if (!day) return null
  const { account } = learner
  const places = placesOf(account, day).filter((place) => !place.exempt)
  // Skipped words may have been left out on the way to its end.
  const settled = isDayCompleted(account, day) ? places : places.filter((place) => place.done)
  return { day_number: day.number, day_type: day.type, total: places.length, completed: settled.length }
}

export function userProgress(learner: Learner) {
  const { account, clock } = learner
  const book = activeBook(account)
  const period = periodOf(account, book)
  const unfinished = unfinishedDays(account, book, 'study')
  const { boxDay } = planState(learner, book)
  // Read once, so that the focus time and the streak below speak of the same moment.
  const now = clock.studyNow()
  // Unfinished study days are only those before the planned Day: with the plan at Day 5 and Days
  // 3, 5 and 6 unfinished, the list holds just 3. Without a plan it is empty.
  return {
    current_period: period,
    today_task: todaysTask(learner, book, period),
    today_focus: { focus_time_seconds: secondsOn(account, now) },
    fsrs_due_today: dueWords(learner, book).length,
    fsrs_reviewed_today: reviewedToday(learner, book).reviews,
    consecutive_days_all_books: currentStreak(account, businessDateOf(now)),
    book_progress: {
      book_id: book.id,
      total_words_learned: learnedWords(account, book).length,
      study_mode_completed_days: book.days.study.length - unfinished.length,
      unfinished_study_days: unfinished
        .map((day) => day.number)
        .filter((number) => boxDay !== null && number < boxDay),
    },
    latest_judgment_stats: { unjudged: neverJudgedWords(account, book).length },
    plan_align_prompt: alignPrompt(learner, book),
  }
}

type Grades = Readonly<Record<Judgment, number>>

/**
 * Words without a judgment on this side are left out, so the three grades can add up to less than
 * the words given.
 */
function lastGrades(account: Account, book: Book, wordIds: readonly string[], side: Side): Grades {
  const grades = { recognized: 0, fuzzy: 0, unknown: 0 }
  for (const wordId of wordIds) {
    const judgment = wordInBook(account, book.id, wordId).last[side]?.judgment
    if (judgment) grades[judgment] += 1
  }
  return grades
}

/** Words by how many of their places on the review side are passed. */
function plannedReviewWords(account: Account, book: Book) {
  const counts = { finished: 0, in_progress: 0, not_started: 0 }
  for (const day of book.days.review) {
    // Begun anew for each Day, so a word that is planned on two Days is counted once on each.
    const places = new Map<string, { all: number; done: number }>()
    for (const { word_id, exempt, done } of placesOf(account, day)) {
      if (exempt) continue
      const { all, done: before } = places.get(word_id) ?? { all: 0, done: 0 }
      places.set(word_id, { all: all + 1, done: before + (done ? 1 : 0) })
    }
    for (const { all, done } of places.values()) {
      // Of three places on a Day, none passed means not started, one or two in progress, and three
      // finished. Zero has to be asked first, as it is also less than all.
      counts[done === 0 ? 'not_started' : done < all ? 'in_progress' : 'finished'] += 1
    }
  }
  return counts
}

export function latestJudgments({ account }: Learner) {
  const book = activeBook(account)
  const learned = learnedWords(account, book)
  const grades = lastGrades(account, book, learned, 'study')
  const review = lastGrades(account, book, learned, 'review')
  // Only study grades go into this sum: of 40 learned words with 25, 8 and 4 graded, 3 are
  // unjudged, even if the review side has judged them. userProgress differs, as it counts words
  // that were judged on neither side.
  const judged = grades.recognized + grades.fuzzy + grades.unknown
  // The record outlives a closing of the review side, so its figures stay visible once it has been
  // open.
  const everOpened = account.books[book.id]?.review_opened !== undefined
  return {
    available: learned.length > 0,
    ...grades,
    unjudged: learned.length - judged,
    studied: learned.length,
    total: book.word_ids.filter((wordId) => !isExempt(account, book, wordId)).length,
    planned_review_words: everOpened ? plannedReviewWords(account, book) : undefined,
    review: everOpened
      ? { ...review, reviewed: review.recognized + review.fuzzy + review.unknown }
      : undefined,
  }
}
