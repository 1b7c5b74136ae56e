import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { KnownEntries } from '@/ui/word/actions/use-vocabulary-toggle'
import type { InfoColumnsView } from '@/ui/word/columns/use-info-columns'

/** What all rows of a list have in common; a new one draws them all. */
export interface RecapRows {
  readonly info: InfoColumnsView
  /** Null for a word that no other book covers. */
  readonly exemptLabelOf: (word: RecapWord) => string | null
  readonly isConcealed: boolean
  readonly isDisabled: boolean
  /** Words can be ticked, which begins the selection mode. */
  readonly canSelect: boolean
  readonly isSelecting: boolean
  readonly searchQuery: string
  readonly fallbackBookId: string | undefined
  readonly knownEntries: KnownEntries
  readonly onChoose: (word: RecapWord) => void
  readonly onTick: (word: RecapWord, on: boolean) => void
}
