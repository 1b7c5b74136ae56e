import type { ExclusionReason, Side } from '@/shared/contracts/learning/enumerations'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import type { JudgmentStatusFacts } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'

export const STATUS_DIMENSION_KEY = 'status'
export const UNJUDGED_STATUS = 'unjudged'
export const SKIPPED_STATUS = 'skipped'
export const EXEMPT_STATUS = 'exempt'

/** What a page knows of one word. */
export interface WordFacts {
  /** Never judged. */
  readonly unjudged: boolean
  readonly analysisMarked: boolean
  readonly mnemonicMarked: boolean
  /** Passed by reading only. */
  readonly browsed: boolean
  readonly skipReason?: ExclusionReason | undefined
  /** Another book covers the word. */
  readonly exemptLabel?: string | undefined
}

interface WordStatusFilterOptions {
  readonly factsOf: (wordId: string) => WordFacts | undefined
  /** The side on which a word that was never judged was not judged. */
  readonly unjudgedSide: Side | 'both'
  readonly includeExempt?: boolean
}

interface WordStatusFilter {
  readonly dimension: ListFilterDimension<{ readonly id: string }>
  /** The word's facts as lists show them. */
  readonly factsOf: (
    wordId: string,
    base: Pick<JudgmentStatusFacts, 'pending' | 'fresh' | 'latest'>,
  ) => ListWordFacts
}

export function wordStatusFilter(_: WordStatusFilterOptions): WordStatusFilter {
  throw new Error('NOT BUILT')
}
