import { sampleId } from '@/ui/session/endpoints/study-fixtures'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/** For tests: the notebook's entry of the word with that number. */
export const sampleVocabularyWord = (
  number: number,
  fields: Partial<VocabularyItem> = {},
): VocabularyItem => ({
  id: sampleId(100 + number),
  target_type_id: 1,
  content_id: sampleId(number),
  spelling: `word${number}`,
  is_mastered: false,
  is_removed: false,
  unknown_count: 0,
  reviewed_in_vocabulary: false,
  source_book_id: sampleId(900),
  created_at: '2026-03-01T02:00:00Z',
  updated_at: '2026-03-01T02:00:00Z',
  ...fields,
})
