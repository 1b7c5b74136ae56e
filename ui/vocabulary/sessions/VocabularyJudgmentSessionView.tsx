import type { ReactNode } from 'react'
import type { VocabularyJudgmentSession } from './vocabulary-judgment-session'

export interface VocabularyJudgmentSessionViewProps {
  readonly result: VocabularyJudgmentSession
  readonly entry?: 'vocabulary' | 'recap'
  readonly onExit?: (() => void) | undefined
  /** Only where the batch has filters. */
  readonly onClearFilters?: (() => void) | undefined
  /** Stands on the end screen. */
  readonly summaryExtraAction?: ReactNode
}

// NOT BUILT
/** Shows a pass over entries of the notebook in which the learner judges each word. */
export function VocabularyJudgmentSessionView(_props: VocabularyJudgmentSessionViewProps) {
  return null
}
