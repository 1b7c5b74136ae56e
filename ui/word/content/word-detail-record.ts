import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import type { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import type { WordCollocations, WordDetail, WordFrequencies } from '@/shared/contracts/content/word-detail'

export type ZoneSentences = Pick<
  SentenceZone,
  | 'examples'
  | 'exam_examples'
  | 'exam_level_examples'
  | 'long_sentences'
  | 'available_difficulty_bands'
  | 'requested_difficulty_band'
  | 'book_difficulty_band'
>

/** Everything about one word, put together from what has arrived so far. */
export interface WordDetailRecord extends Readonly<WordDetail>, Readonly<Partial<ZoneSentences>> {
  /** The book that the sentences belong to. Their sound and the words in them can be had only with it. */
  readonly book_id?: string | undefined
  /** "ready", "empty", "loading", "error", "context_missing" or what the server says in place of sentences. */
  readonly sentence_zone_status?: string | undefined
  readonly sentence_zone_error?: unknown
  readonly sentence_zone_deferral?: QuotaDeferral | undefined
  readonly content_deferral?: QuotaDeferral | undefined
  readonly frequencies?: WordFrequencies | undefined
  readonly frequencies_error?: boolean | undefined
  readonly collocations?: WordCollocations | undefined
  readonly collocations_error?: unknown
  readonly content_source?: MarkupSource | null | undefined
  /** These three come with the words of a review session. */
  readonly review_round?: string | undefined
  readonly review_hint?: string | undefined
  readonly review_example?: { readonly sentence: string } | undefined
}
