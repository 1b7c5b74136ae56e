import type { WordCardDetail } from '@/ui/word/content/use-word-card-detail'
import type { WordCardContext } from './word-card-context'

/** The ways to read again what failed beside the word itself. */
export type SectionRetries = Pick<
  WordCardDetail,
  | 'retryFrequencies'
  | 'retryCollocations'
  | 'retrySentenceZone'
  | 'isRetryingFrequencies'
  | 'isRetryingCollocations'
  | 'isRetryingSentenceZone'
>

/** The same as a word card takes them. */
export const sectionRetries = (detail: SectionRetries) =>
  ({
    onRetryFrequencies: detail.retryFrequencies,
    onRetryCollocations: detail.retryCollocations,
    onRetrySentenceZone: detail.retrySentenceZone,
    isRetryingFrequencies: detail.isRetryingFrequencies,
    isRetryingCollocations: detail.isRetryingCollocations,
    isRetryingSentenceZone: detail.isRetryingSentenceZone,
  }) satisfies Partial<WordCardContext>
