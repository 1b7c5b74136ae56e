import type { VocabularyItem } from './vocabulary-item'

/** For tests: an entry of the notebook, and a word unless the fields say otherwise. */
export const sampleEntry = (spelling: string, fields: Partial<VocabularyItem> = {}): VocabularyItem => ({
  id: `entry-${spelling}`,
  target_type_id: 1,
  content_id: spelling,
  spelling,
  is_mastered: false,
  is_removed: false,
  unknown_count: 0,
  reviewed_in_vocabulary: false,
  created_at: '2026-01-01T00:00:00Z',
  updated_at: '2026-01-01T00:00:00Z',
  ...fields,
})
