/*
 * Builds the whole catalogue once, when the module loads, and then serves lookups from it. Each
 * library book gets a study side, where review Days are mixed in, and a review side; word_ids and
 * origin are then read off the finished study side. All callers share the same Book and Day
 * objects.
 */
import { REVIEW_ROUNDS, type ReviewRound, type Side } from '@/shared/contracts/learning/enumerations'
import { namedId } from './ids'
import { type LibraryBook, libraryBooks } from './words/books'

const STUDY_DAYS_BEFORE_REVIEW = 3

/** One word to pass on a Day; on the review side each word has a place in every round. */
export interface Place {
  readonly word_id: string
  readonly round?: ReviewRound
}

export interface Day {
  readonly id: string
  readonly book_id: string
  readonly side: Side
  readonly number: number
  /** A study Day brings new words; all others repeat. */
  readonly type: 'study' | 'review'
  readonly places: readonly Place[]
}

export interface Book extends LibraryBook {
  readonly word_ids: readonly string[]
  readonly days: Readonly<Record<Side, readonly Day[]>>
  /** The Day of the study side on which a word is new, and its place in the book. */
  readonly origin: ReadonlyMap<string, { readonly day_number: number; readonly index: number }>
}

function makeDay(book: LibraryBook, day: Pick<Day, 'side' | 'number' | 'type' | 'places'>): Day {
  // The id comes from the book's key, the side and the number, so inserting a Day renames those
  // after it, while stored answers and day states keep the old ids.
  return { id: namedId(`day:${book.key}/${day.side}/${day.number}`), book_id: book.id, ...day }
}

/** After every third study Day, and after the last, comes a review day with the words since the previous one. */
function studySide(book: LibraryBook): readonly Day[] {
  const days: Day[] = []
  let repeated: string[] = []
  for (const [index, words] of book.study_days.entries()) {
    const place = (word_id: string): Place => ({ word_id })
    days.push(
      makeDay(book, { side: 'study', number: days.length + 1, type: 'study', places: words.map(place) }),
    )
    repeated = [...repeated, ...words]
    // Seven word lists give study Days 1 to 3, review 4, study 5 to 7, review 8, study 9 and
    // review 10. With six lists the last one meets both conditions at once, so only one review
    // follows it.
    if ((index + 1) % STUDY_DAYS_BEFORE_REVIEW !== 0 && index + 1 < book.study_days.length) continue
    days.push(
      makeDay(book, { side: 'study', number: days.length + 1, type: 'review', places: repeated.map(place) }),
    )
    repeated = []
  }
  return days
}

function reviewSide(book: LibraryBook): readonly Day[] {
  // Numbers here count word lists only: the fourth list is Day 4 on this side but Day 5 on the
  // study side. Rounds are the outer loop, so every word has its place in one round before the
  // next round starts.
  return book.study_days.map((words, index) =>
    makeDay(book, {
      side: 'review',
      number: index + 1,
      type: 'review',
      places: REVIEW_ROUNDS.flatMap((round) => words.map((word_id) => ({ word_id, round }))),
    }),
  )
}

function toBook(book: LibraryBook): Book {
  const days = { study: studySide(book), review: reviewSide(book) }
  // Review Days are left out because their words would otherwise appear twice. day_number still
  // counts them, so the first word of the fourth list has day_number 5.
  const newWords = days.study
    .filter((day) => day.type === 'study')
    .flatMap((day) => day.places.map((place) => ({ word_id: place.word_id, day_number: day.number })))
  return {
    ...book,
    word_ids: newWords.map((word) => word.word_id),
    days,
    origin: new Map(newWords.map(({ word_id, day_number }, index) => [word_id, { day_number, index }])),
  }
}

export const books: readonly Book[] = libraryBooks.map(toBook)

const booksById = new Map(books.map((book) => [book.id, book]))
const daysById = new Map(
  books.flatMap((book) => [...book.days.study, ...book.days.review].map((day) => [day.id, day] as const)),
)

export function bookById(id: string | null | undefined): Book | undefined {
  return id === null || id === undefined ? undefined : booksById.get(id)
}

export function dayById(id: string | null | undefined): Day | undefined {
  return id === null || id === undefined ? undefined : daysById.get(id)
}

/**
 * Throws where bookById would return undefined, so callers need no check of their own.
 */
export function bookOfDay(day: Day): Book {
  const book = booksById.get(day.book_id)
  if (!book) throw new Error(`The Day ${day.id} belongs to no book`)
  return book
}

export function bookNamed(key: string): Book {
  const book = books.find((known) => known.key === key)
  if (!book) throw new Error(`No sample book is named ${key}`)
  return book
}
