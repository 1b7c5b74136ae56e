/*
 * Narrows `useWordCardDetail` to a flat result without section statuses, for screens that treat
 * the word as one thing. A single flag picks the level: everything by default, the word alone when
 * it is false.
 */
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { type SentenceProjection, useWordCardDetail, type WordCardDetail } from './use-word-card-detail'

interface WordContentOptions {
  readonly bookId?: string | null | undefined
  /** Sentences, frequencies and collocations, too. */
  readonly includeStudyMetadata?: boolean
  readonly enabled?: boolean
  readonly source?: MarkupSource | null | undefined
  readonly sentenceProjection?: SentenceProjection
}

type WordContent = Pick<
  WordCardDetail,
  | 'word'
  | 'isLoading'
  | 'isFetching'
  | 'error'
  | 'isSuccess'
  | 'refetch'
  | 'retryFrequencies'
  | 'retryCollocations'
  | 'isRetryingFrequencies'
  | 'isRetryingCollocations'
>

/** A word for a screen that shows it whole or not at all. */
export function useWordContent(
  wordId: string | null | undefined,
  { bookId, includeStudyMetadata = true, ...options }: WordContentOptions = {},
): WordContent {
  // The remaining options pass through unchanged; those left out get their defaults in
  // `useWordCardDetail`.
  return useWordCardDetail(wordId, bookId, { ...options, level: includeStudyMetadata ? 'complete' : 'basic' })
}
