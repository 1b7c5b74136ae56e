/*
 * Turns a stored notebook entry into the object that is sent out. The entry itself holds only ids,
 * flags and times; spelling, meaning and sound are looked up in the word and root libraries on
 * each call, so they follow the library and the learner's settings. `describeEntry` joins both
 * with the review state, the unknown count and the source books.
 */
import type { NotebookEntry } from '../data/account'
import { books } from '../data/catalogue'
import { isoTime } from '../data/clock'
import { isReviewedInNotebook, unknownCount } from '../data/facts'
import type { Learner } from '../data/learner'
import { rootsById } from '../data/roots-content/library'
import { wordsById } from '../data/words/library'
import { fromRootSeen, shownMeaning, wordSound } from '../words/presented'

/**
 * At most this many words are listed with a root, taken from the front of its `word_ids`.
 */
const RELATED_WORDS = 6

/** What only words have, and what only roots have. */
const nothing = {
  pronunciation: undefined,
  audio_url: undefined,
  memory_markup: undefined,
  from_root_seen: undefined,
  affix_type: undefined,
  related_words: undefined,
}

/** The content of an entry; it may have left the library since it was added. */
function contentOf(learner: Learner, entry: NotebookEntry) {
  const word = wordsById.get(entry.content_id)
  if (word) {
    const definition_cn = shownMeaning(word.definition_cn, learner.settings)
    return {
      spelling: word.spelling,
      definition_cn,
      pronunciation: word.pronunciations.us,
      audio_url: wordSound(learner, word, 'us'),
      ...(word.memory_markup !== null && { memory_markup: word.memory_markup }),
      ...(fromRootSeen(learner, word.id) && { from_root_seen: true }),
      content: {
        spelling: word.spelling,
        pronunciation: word.pronunciations.us,
        ...(definition_cn !== null && { definition: definition_cn }),
      },
    }
  }
  const root = rootsById.get(entry.content_id)
  // Content found in neither library still gives a valid description, with a blank spelling and no
  // meaning, so one stale entry can't break a whole list.
  if (!root) return { spelling: '', definition_cn: null, content: { spelling: '' } }
  // An empty root meaning becomes null in `definition_cn` and is left out of `content` altogether.
  return {
    spelling: root.spelling,
    definition_cn: root.meaning === '' ? null : root.meaning,
    affix_type: root.root_type,
    related_words: root.word_ids.slice(0, RELATED_WORDS).map((id) => ({ id, spelling: spellingOf(id) })),
    content: { spelling: root.spelling, ...(root.meaning !== '' && { meaning: root.meaning }) },
  }
}

export function spellingOf(contentId: string): string {
  return (wordsById.get(contentId) ?? rootsById.get(contentId))?.spelling ?? ''
}

/** The book it was added from first, then the others that hold it. */
export function sourceBookIds(entry: NotebookEntry): readonly string[] {
  // Expired books are skipped here, but the entry's own source book is put in front without that
  // test. The set keeps the first place of a repeated id: source b with holders a and b gives b,
  // a.
  const holding = books
    .filter((book) => !book.expired && book.origin.has(entry.content_id))
    .map((book) => book.id)
  return [...new Set([...(entry.source_book_id === null ? [] : [entry.source_book_id]), ...holding])]
}

export function describeEntry(learner: Learner, entry: NotebookEntry) {
  const { account } = learner
  // The order of the spreads matters: `nothing` supplies the undefined defaults and `contentOf`
  // then overwrites those that apply. Turned round, the defaults would wipe out the content.
  return {
    id: entry.id,
    target_type_id: entry.target_type_id,
    content_id: entry.content_id,
    is_mastered: entry.is_mastered,
    is_removed: entry.is_removed,
    source_book_id: entry.source_book_id,
    source_day_number: entry.source_day_number,
    source_side: entry.source_side,
    ...nothing,
    ...contentOf(learner, entry),
    reviewed_in_vocabulary: isReviewedInNotebook(account, entry.content_id),
    unknown_count: unknownCount(account, entry.content_id),
    sources: sourceBookIds(entry).map((book_id) => ({ book_id })),
    created_at: isoTime(entry.created_at),
    updated_at: isoTime(entry.updated_at),
  }
}
