import type { SelectedItemTypes } from '@/ui/vocabulary/notebook/use-vocabulary-selection'

export interface VocabularySelectionBarProps {
  readonly selectedIds: ReadonlySet<string>
  readonly selectedWordIds: readonly string[]
  readonly itemTypes: SelectedItemTypes
  /** How many entries there are to select. */
  readonly capacity: number
  readonly onStartStudy: (entryIds: readonly string[]) => void
  readonly studyDisabledReason: string | undefined
  readonly onClearSelection: () => void
}

// NOT BUILT
/** What can be done with the ticked entries. */
export function VocabularySelectionBar(_props: VocabularySelectionBarProps) {
  return null
}
