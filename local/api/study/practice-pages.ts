/*
 * Builds the word lists that practice and smart review show, either from the learner's present
 * state or from a running session record. candidatePage works out the candidates afresh,
 * recordRoster pages through the words a record has fixed, and reviewQueue returns its words
 * whole, from the record if one is named and from the computed queue otherwise. In all three the
 * skipped words travel beside the main list and are paged by an offset of their own, so moving
 * through one list doesn't move the other.
 */
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { CandidatePage, ReviewQueue } from '@/shared/contracts/learning/practice'
import type { Book } from '../data/catalogue'
import { wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import { sortedPage } from '../data/paging'
import { Refusal } from '../data/refusal'
import type { SessionRecord } from '../data/study-log'
import { candidates, type Pool, practiceWord } from './candidates'
import { describeRecord } from './record-list'
import { readRecord } from './session-records'
import { describeSkipped, skippedPage } from './skip-history'
import { stillSkipped } from './skips'
import { type QueueSettings, queueSkipped, queueWord, smartReviewQueue } from './smart-review'

interface AskedSkipped {
  readonly skipped_reason?: ExclusionReason | undefined
  readonly skipped_offset: number
}

interface AskedPage extends AskedSkipped {
  readonly cursor?: string | undefined
  readonly limit: number
}

/** The candidates of rage and speed practice, page by page. */
export function candidatePage(learner: Learner, book: Book, pool: Pool, asked: AskedPage): CandidatePage {
  const { wordIds, skipped, ordered } = candidates(learner, book, pool)
  // Maps each word to its rank in ordered, so that the sort key below needs no search per word. A
  // word without a rank gets 0, and the word id settles equal ranks.
  const places = new Map(ordered.map((wordId, place) => [wordId, place]))
  const page = sortedPage(wordIds, asked, (wordId) => [places.get(wordId) ?? 0, wordId])
  // left also carries the paging fields of the skipped words. It is spread into the answer first,
  // and its raw skipped list is then replaced by the described one; the other way round, the raw
  // list would win.
  const left = skippedPage(skipped, asked)
  return {
    book_id: book.id,
    side: pool.side,
    hide_done: pool.hide_done,
    total_candidates: page.total,
    returned_candidates: page.items.length,
    words: page.items.map((wordId) => practiceWord(learner, book, wordId)),
    cursor: page.cursor,
    hasMore: page.hasMore,
    ...left,
    skipped: left.skipped.map((word) => describeSkipped(learner, word)),
  }
}

function runningRecord(learner: Learner, recordId: string): SessionRecord {
  const record = readRecord(learner, recordId)
  // A record that has ended can't be continued, so both callers refuse it instead of serving its
  // words.
  if (record.status !== 'in_progress') throw new Refusal('CONFLICT', { message: '这一场已经结束' })
  return record
}

/** The words that a record has fixed, each with its place. */
export function recordRoster(
  learner: Learner,
  book: Book,
  recordId: string,
  asked: AskedPage,
): CandidatePage {
  const record = runningRecord(learner, recordId)
  // The index is attached before paging, so it stays the place in the whole record: with pages of
  // 20, the second page starts at roster_index 20, not 0.
  const places = record.word_ids.map((word_id, roster_index) => ({ word_id, roster_index }))
  const page = sortedPage(places, asked, ({ roster_index }) => [roster_index])
  const left = skippedPage(stillSkipped(record.skipped.slice(0, 1)), asked)
  return {
    book_id: book.id,
    side: record.side,
    hide_done: record.settings.hide_done,
    total_candidates: page.total,
    returned_candidates: page.items.length,
    words: page.items.map(({ word_id, roster_index }) => ({
      ...practiceWord(learner, book, word_id),
      roster_index,
    })),
    cursor: page.cursor,
    hasMore: page.hasMore,
    ...left,
    skipped: left.skipped.map((word) => describeSkipped(learner, word)),
    session_record: describeRecord(learner, record),
  }
}

export function reviewQueue(
  learner: Learner,
  book: Book,
  settings: QueueSettings,
  asked: AskedSkipped & { readonly session_record_id?: string | undefined },
): ReviewQueue {
  // Computed even when a record supplies the words, because the due total, the limit flags and
  // today's counts in the answer come from it.
  const queue = smartReviewQueue(learner, book, settings)
  const record =
    asked.session_record_id === undefined ? undefined : runningRecord(learner, asked.session_record_id)
  // Without a record this is an empty set. With one, the split into new and due is the record's
  // own, so a word judged since then is still shown as new.
  const newWords = new Set(record?.new_word_ids)
  const words = record
    ? record.word_ids.map((word_id, roster_index) => ({
        ...queueWord(learner, book, { word_id, entry_kind: newWords.has(word_id) ? 'new' : 'due' }),
        roster_index,
      }))
    : queue.entries.map((entry) => queueWord(learner, book, entry))
  const skipped = record
    ? stillSkipped(record.skipped.slice(0, 1)).map((word) => ({
        ...word,
        entry_kind: isUnjudged(learner, book, word.word_id) ? ('new' as const) : ('due' as const),
      }))
    : queue.skipped
  const left = skippedPage(skipped, asked)
  // Counted over the whole skipped list, not the page in left: of 5 skipped words with 2 new, the
  // answer says 3 due and 2 new, whatever the offset.
  const skippedNew = skipped.filter((word) => word.entry_kind === 'new').length
  return {
    words,
    total_due: queue.totalDue,
    daily_limit: settings.limit,
    limited: queue.dueLimited || queue.newWordsLimited,
    due_limited: queue.dueLimited,
    new_words_limited: queue.newWordsLimited,
    new_words_daily_limit: settings.new_words_daily_limit,
    reviews_done_today: queue.done.reviews,
    new_words_used_today: queue.done.newWords,
    beyond_target: settings.beyond_target,
    ...left,
    skipped: left.skipped.map((word) => queueSkipped(learner, book, word)),
    skipped_due_count: skipped.length - skippedNew,
    skipped_new_word_count: skippedNew,
    ...(record && { session_record: describeRecord(learner, record) }),
  }
}

/**
 * Looks at the judgments in this book only; a word judged just in another book still counts as
 * unjudged here.
 */
function isUnjudged({ account }: Learner, book: Book, wordId: string): boolean {
  return wordInBook(account, book.id, wordId).judgments.length === 0
}
