import type { Side } from '@/shared/contracts/learning/enumerations'
import { exemptBy, isExempt } from '../books/scope'
import { type Book, bookOfDay } from '../data/catalogue'
import { isLearned, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import { liveEntryId } from '../data/notebook'
import { fromRootSeen, wordLine } from '../words/presented'
import { frequency } from './candidates'
import { knownDay } from './day-sessions'

/**
 * On the study side a word to look back on was learned; on the review side it was judged or seen there. Words that
 * another book covers are always among them, since they were met in that one.
 */
function isMet({ account }: Learner, book: Book, wordId: string, side: Side): boolean {
  if (isExempt(account, book, wordId)) return true
  if (side === 'study') return isLearned(account, book.id, wordId)
  const { last, seen } = wordInBook(account, book.id, wordId)
  return last.review !== undefined || seen.length > 0
}

function recapWord(learner: Learner, book: Book, word_id: string, side: Side) {
  const { account } = learner
  const { spelling, pronunciation, definition_cn } = wordLine(learner, word_id)
  const { last, browses } = wordInBook(account, book.id, word_id)
  const exempt = exemptBy(account, book, word_id)
  return {
    word_id,
    spelling,
    pronunciation,
    definition: definition_cn ?? '',
    book_id: book.id,
    vocabulary_id: liveEntryId(account, word_id),
    frequency_count: frequency(word_id),
    source_day_number: book.origin.get(word_id)?.day_number ?? null,
    latest_study_judgment: last[side]?.judgment ?? null,
    unjudged: isLearned(account, book.id, word_id) && !last.study,
    browsed: browses.length > 0,
    exempt_by: exempt.length > 0 ? exempt : null,
    from_root_seen: fromRootSeen(learner, word_id),
  }
}

interface AskedRecap {
  readonly mode: Side
  readonly cursor: number
  readonly limit: number
}

/** The words of one Day to look back on. */
export function assaultRecap(learner: Learner, dayId: string, { mode, cursor, limit }: AskedRecap) {
  const day = knownDay(dayId)
  const book = bookOfDay(day)
  const met = [...new Set(day.places.map((place) => place.word_id))].filter((wordId) =>
    isMet(learner, book, wordId, mode),
  )
  return {
    day_id: day.id,
    day_number: day.number,
    book_id: book.id,
    completed_words: met.length,
    words: met.slice(cursor, cursor + limit).map((wordId) => recapWord(learner, book, wordId, mode)),
  }
}

/** The same of a whole book, study Day by study Day; pages are counted in Days. */
export function sweepRecap(learner: Learner, book: Book, { mode, cursor, limit }: AskedRecap) {
  const days = book.days.study
    .filter((day) => day.type === 'study')
    .map((day) => ({
      day_number: day.number,
      wordIds: day.places
        .map((place) => place.word_id)
        .filter((wordId) => isMet(learner, book, wordId, mode)),
    }))
    .filter(({ wordIds }) => wordIds.length > 0)
    .slice(cursor, cursor + limit)
  return {
    words_by_day: days.map(({ day_number, wordIds }) => ({
      day_number,
      words: wordIds.map((wordId) => recapWord(learner, book, wordId, mode)),
    })),
    total_words: days.reduce((sum, { wordIds }) => sum + wordIds.length, 0),
  }
}
