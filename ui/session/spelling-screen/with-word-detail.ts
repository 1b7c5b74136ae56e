import type { WordParts } from '@/ui/word/content/assemble-word-detail'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'

/** A word as its session lists it, to which what was loaded is added. */
type ListedWord = Pick<WordDetailRecord, 'id' | 'spelling'> & Partial<WordDetailRecord>

export function withBasicDetail<Word extends ListedWord>(
  _word: Word,
  _basic: WordDetailRecord,
): Word & WordDetailRecord {
  throw new Error('NOT BUILT')
}

export function withSentenceZone<Word extends ListedWord>(
  _word: Word,
  _parts: WordParts,
): Word & WordDetailRecord {
  throw new Error('NOT BUILT')
}

/** Without anything loaded the word stays as it is. */
export function withFullWordDetail(_word: ListedWord, _parts: WordParts | null): WordDetailRecord {
  throw new Error('NOT BUILT')
}
