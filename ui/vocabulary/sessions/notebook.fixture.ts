import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/** For tests: the notebook's entry of the word with that number. */
export const sampleVocabularyWord = (number: number, fields: Partial<VocabularyItem> = {}): VocabularyItem =>
  sampleEntry(`word${number}`, {
    id: sampleId(100 + number),
    content_id: sampleId(number),
    source_book_id: sampleId(900),
    ...fields,
  })
