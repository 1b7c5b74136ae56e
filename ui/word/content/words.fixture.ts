/*
 * Builds complete sample objects for tests from a few values. In each builder `fields` is spread
 * last, so a test names only what matters to it and may override anything, though nested objects
 * are replaced whole and not merged.
 */
import type { QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import type { SentenceZone, WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { WordDetail } from '@/shared/contracts/content/word-detail'
import { outlineWord } from './word-outline'

/** For tests: a word whose id is also its spelling, without any texts. */
export const sampleWordDetail = (id: string, fields: Partial<WordDetail> = {}): WordDetail =>
  outlineWord({
    id,
    spelling: id,
    pronunciation: `/${id}-us/`,
    pronunciation_us: `/${id}-us/`,
    pronunciation_uk: `/${id}-uk/`,
    pronunciations: { us: `/${id}-us/`, uk: `/${id}-uk/` },
    definition_cn: `${id} 的释义`,
    content_book_id: 'book',
    ...fields,
  })

/**
 * The id also appears in both texts, so 's1' gives 'This is s1.' and a test can tell sentences
 * apart.
 */
export const sampleSentence = (id: string, fields: Partial<WordSentence> = {}): WordSentence => ({
  id,
  sentence: `This is ${id}.`,
  translation: `这是 ${id}。`,
  ...fields,
})

/** For tests: what the server says of a word without sentences. */
export const sampleSentenceZone = (fields: Partial<SentenceZone> = {}): SentenceZone => ({
  status: 'ready',
  book_id: 'book',
  examples: [],
  exam_examples: [],
  exam_level_examples: [],
  long_sentences: [],
  available_difficulty_bands: [],
  requested_difficulty_band: null,
  book_difficulty_band: null,
  quota_deferrals: [],
  ...fields,
})

/**
 * The quota tests rely on these values: the `1h` window is what limits a block to 60 minutes
 * there.
 */
export const sampleDeferral = (fields: Partial<QuotaDeferral> = {}): QuotaDeferral => ({
  category: 'full_word',
  scope: 'category',
  window: '1h',
  resume_at: '2026-01-01T10:30:00Z',
  policy_version: 1,
  ...fields,
})
