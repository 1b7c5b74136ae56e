/*
 * Serves a skipped list from words that are already in memory, so loading a page is filtering and
 * slicing, not fetching. The groups count the opening words alone, though a load can also name the
 * segment of a later visit.
 */
import {
  OPENING_SEGMENT,
  type OpeningSkippedWord,
  type ResumeSkippedWord,
} from '@/shared/contracts/learning/settlement'
import { countReasons, skipGroupsFromCounts } from './skipped-groups'
import type { SkippedList } from './skipped-list'
import { listedWord } from './skipped-pages'

const PAGE_LENGTH = 50

/** Words that came all at once; those skipped at later visits are read by the segment of the visit. */
export function skippedListFromWords(
  openingWords: readonly OpeningSkippedWord[],
  resumeWords: readonly ResumeSkippedWord[] = [],
): SkippedList {
  const wordsOf = (segment: string): readonly (OpeningSkippedWord | ResumeSkippedWord)[] =>
    segment === OPENING_SEGMENT
      ? openingWords
      : resumeWords.filter(({ segment_id }) => segment_id === segment)
  return {
    groups: skipGroupsFromCounts(countReasons(openingWords)),
    async loadWords(reason, offset, segment = OPENING_SEGMENT) {
      const words = wordsOf(segment).filter((word) => word.reason === reason)
      // With 120 matching words, offset 50 gives words 50 to 99 and a next offset of 100; offset
      // 100 gives the last 20 and null.
      const next = offset + PAGE_LENGTH
      return {
        words: words.slice(offset, next).map(listedWord),
        nextOffset: next < words.length ? next : null,
      }
    },
  }
}
