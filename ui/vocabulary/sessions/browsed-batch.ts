/*
 * Turns notebook entries into the words of a reading session and lays them in the order of the
 * session's record. Entries that are not words drop out first; the rest are matched with the
 * record by content id, which is why that id, and not the entry's own, becomes the id of a word.
 */
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import { orderByRecordRoster } from '@/ui/session/records/roster-order'
import { isWordTargetType, sourceBookOfEntry, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

export function browseWordsOf(items: readonly VocabularyItem[]): readonly BrowseWord[] {
  return items
    .filter((item) => isWordTargetType(item.target_type_id))
    .map((item) => ({
      id: item.content_id,
      spelling: item.spelling,
      pronunciation: item.pronunciation ?? '',
      meaning: item.definition_cn,
      dayNumber: item.source_day_number,
      bookId: sourceBookOfEntry(item),
    }))
}

export interface BrowsedBatch {
  readonly words: readonly BrowseWord[]
  /** Where the reading goes on; undefined without a record. */
  readonly startIndex?: number
  readonly isWalkedThrough: boolean
}

/** The words in the order that their record has fixed, once it is open. */
export function inRecordOrder(
  words: readonly BrowseWord[],
  opening: SessionRecordOpening | null,
): BrowsedBatch {
  // Until a record is open the words keep the order of the list and carry no `rosterIndex`.
  if (!opening) return { words, isWalkedThrough: false }
  const { word_ids, position } = opening.record
  const roster = orderByRecordRoster(words, ({ id }) => id, word_ids, position)
  // Each word is copied before it gets its place in the record, so the words passed in stay as
  // they were.
  return {
    words: roster.words.map((word) => ({ ...word, rosterIndex: roster.rosterIndexById.get(word.id) })),
    startIndex: roster.startIndex,
    isWalkedThrough: roster.walkedThrough,
  }
}
