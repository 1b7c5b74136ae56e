// NOT BUILT
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { SectionStatus } from './section-status'
import type { WordDetailRecord } from './word-detail-record'

export type SentenceProjection = 'full' | 'free'
export type WordDetailLevel = 'basic' | 'sentence' | 'complete'

export interface WordCardDetailOptions {
  readonly level: WordDetailLevel
  readonly source?: MarkupSource | null | undefined
  readonly sentenceProjection?: SentenceProjection
  readonly enabled?: boolean
}

export interface WordCardDetail {
  readonly word: WordDetailRecord | undefined
  readonly isLoading: boolean
  readonly isFetching: boolean
  readonly error: unknown
  readonly sentenceZoneError: unknown
  readonly isSuccess: boolean
  readonly refetch: () => Promise<void>
  readonly basic: SectionStatus
  readonly sentenceZone: SectionStatus
  readonly frequencies: SectionStatus
  readonly collocations: SectionStatus
  readonly retryFrequencies: () => void
  readonly retryCollocations: () => void
  readonly retrySentenceZone: () => void
  readonly isRetryingFrequencies: boolean
  readonly isRetryingCollocations: boolean
  readonly isRetryingSentenceZone: boolean
}

export function useWordCardDetail(
  _wordId: string | null | undefined,
  _bookId: string | null | undefined,
  _options: WordCardDetailOptions,
): WordCardDetail {
  const idle: SectionStatus = { status: 'idle', retry: () => {} }
  return {
    word: undefined,
    isLoading: false,
    isFetching: false,
    error: null,
    sentenceZoneError: null,
    isSuccess: false,
    refetch: () => Promise.resolve(),
    basic: idle,
    sentenceZone: idle,
    frequencies: idle,
    collocations: idle,
    retryFrequencies: () => {},
    retryCollocations: () => {},
    retrySentenceZone: () => {},
    isRetryingFrequencies: false,
    isRetryingCollocations: false,
    isRetryingSentenceZone: false,
  }
}
