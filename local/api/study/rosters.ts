/*
 * Works out which words a session would walk through, in what order, and which were passed over on
 * the way. The mode of the request's source picks the path: rage and speed draw on a book's
 * candidates, fsrs on the smart review queue, recap on the ids in the request itself, and
 * vocabulary on the notebook. Settings travel with the words, because a shuffled notebook may add
 * a seed that the record has to keep. Callers should therefore store the settings of the roster,
 * not those of the request.
 */
import { randomUUID } from 'node:crypto'
import type { SessionRecordStartRequest } from '@/shared/contracts/learning/session-records'
import { activeBook } from '../books/progress'
import { dailyLimits } from '../books/review-load'
import { type Book, bookById } from '../data/catalogue'
import { shuffledBy } from '../data/hash'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { SessionRecord } from '../data/study-log'
import { wordsById } from '../data/words/library'
import { sortedEntries } from '../notebook/entry-list'
import { candidates, rageConfig, rageDoneToday } from './candidates'
import { type SkippedWord, skipsOf } from './skips'
import { smartReviewQueue } from './smart-review'

type Settings = SessionRecord['settings']

export interface Roster {
  readonly word_ids: readonly string[]
  readonly new_word_ids?: readonly string[]
  readonly skipped: readonly SkippedWord[]
  readonly settings: Settings
}

function practiceBook(bookId: string): Book {
  const book = bookById(bookId)
  if (!book) throw new Refusal('NOT_FOUND')
  return book
}

/** From the start word on; when that one is left out, from the next that is not. */
function fromStartWord(ordered: readonly string[], wordIds: readonly string[], start: string) {
  const present = new Set(wordIds)
  // A start word that is not in the order at all gives -1, which becomes 0, so the whole list
  // counts as coming after it. With the order a, b, c, d, candidates a, c, d and start b, the
  // place is 1: from is c, d and before is a.
  const place = Math.max(0, ordered.indexOf(start))
  const keep = (wordId: string) => present.has(wordId)
  return { from: ordered.slice(place).filter(keep), before: ordered.slice(0, place).filter(keep) }
}

function practiceRoster(
  learner: Learner,
  book: Book,
  mode: 'rage' | 'speed',
  { side, settings }: Pick<SessionRecordStartRequest, 'side' | 'settings'>,
): Roster {
  const { hide_done, order, start_word_id } = settings
  const pool = { side, hide_done, order, skips: skipsOf(settings) }
  const { wordIds, skipped, ordered } = candidates(learner, book, pool)
  const { from, before } =
    start_word_id === undefined
      ? { from: wordIds, before: [] }
      : fromStartWord(ordered, wordIds, start_word_id)
  // Speed drops the words before the start word; rage below goes round to them after the end.
  if (mode === 'speed') return { word_ids: from, skipped, settings }
  // Words done today are taken out here only when a start word was given; otherwise the candidates
  // stay as they came.
  const done = new Set(start_word_id === undefined ? [] : rageDoneToday(learner, book, side))
  const round = [...from, ...before].filter((wordId) => !done.has(wordId))
  // The cut comes after the filter, so that words already done use up none of the remaining
  // number. With 2 remaining and a, b, c of which a is done, the round is b, c; cutting first
  // would leave b alone.
  return { word_ids: round.slice(0, rageConfig(learner, book, pool).remaining_today), skipped, settings }
}

function smartReviewRoster(learner: Learner, book: Book, request: SessionRecordStartRequest): Roster {
  const limits = dailyLimits(learner.account, book)
  const { settings, fsrs_targets } = request
  // Each target in the request wins over the book's own limit, and a target of 0 stays 0. The skip
  // of known words is switched off whatever the settings say, and asResumable does the same when
  // such a record is gone on with.
  const { entries, skipped } = smartReviewQueue(learner, book, {
    limit: fsrs_targets?.daily_review_limit ?? limits.daily_review_limit,
    new_words_daily_limit: fsrs_targets?.new_words_daily_limit ?? limits.new_words_daily_limit,
    beyond_target: false,
    skip_other_modes_today: fsrs_targets?.skip_other_modes_today ?? false,
    skips: { ...skipsOf(settings), exclude_known: false },
  })
  return {
    word_ids: entries.map((entry) => entry.word_id),
    new_word_ids: entries.filter((entry) => entry.entry_kind === 'new').map((entry) => entry.word_id),
    skipped,
    settings,
  }
}

/** The words among the notebook's entries, as its list shows them or shuffled by a seed that is kept. */
function notebookRoster(learner: Learner, chosen: readonly string[] | undefined, settings: Settings): Roster {
  const { filter } = settings
  const entries = sortedEntries(
    learner,
    {
      q: filter?.query,
      filter_book_id: filter?.book_id ?? undefined,
      filter_target_type: 'word',
      filter_is_mastered: filter?.mastered ?? undefined,
      filter_reviewed: filter?.reviewed ?? undefined,
      filter_unknown_count: filter?.unknown_count ?? undefined,
    },
    { sort_by: filter?.sort_by ?? 'created_at', sort_order: filter?.sort_order ?? 'DESC' },
  )
  // The chosen ids are those of entries, not of words, and the result follows the list, not the
  // order of choosing. An empty choice gives no words; only a missing one means the whole list.
  const word_ids = entries
    .filter((entry) => !chosen || chosen.includes(entry.id))
    .map((entry) => entry.content_id)
  if (settings.order !== 'random') return { word_ids, skipped: [], settings }
  // A given seed is used again, which repeats its shuffle; a new one goes back in the settings.
  const seed = settings.seed ?? randomUUID()
  return {
    word_ids: shuffledBy(seed, word_ids, (wordId) => wordId),
    skipped: [],
    settings: { ...settings, seed },
  }
}

/** The words that a new record would fix now. */
export function freshRoster(learner: Learner, request: SessionRecordStartRequest): Roster {
  const { source, settings } = request
  switch (source.mode) {
    case 'rage':
    case 'speed':
      return practiceRoster(learner, practiceBook(source.book_id), source.mode, request)
    case 'fsrs':
      return smartReviewRoster(
        learner,
        source.book_id === null ? activeBook(learner.account) : practiceBook(source.book_id),
        request,
      )
    case 'recap':
      // Ids that the library does not know drop out silently; the others keep their order.
      return { word_ids: source.word_ids.filter((id) => wordsById.has(id)), skipped: [], settings }
    case 'vocabulary':
      return notebookRoster(learner, source.vocabulary_ids, settings)
    case 'planned':
    case 'rebrowse':
      return { word_ids: [], skipped: [], settings }
  }
}
