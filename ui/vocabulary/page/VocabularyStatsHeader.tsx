import type { VocabularyStats } from '@/shared/contracts/notebook/figures'

export interface VocabularyStatsHeaderProps {
  readonly stats: VocabularyStats | undefined
  readonly loading: boolean
  readonly error: unknown
  readonly onRetry: () => void
}

// NOT BUILT
/** How much the notebook holds. Removes what the learner knows already. */
export function VocabularyStatsHeader(_props: VocabularyStatsHeaderProps) {
  return null
}
