import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'

export interface VocabularyToolbarProps {
  readonly notebook: VocabularyNotebook
  readonly onDisplayModeChange: (mode: WordView) => void
  /** Hears how wide the toolbar with all its controls is, in whole px. */
  readonly onComfortWidthChange: (width: number) => void
}

// NOT BUILT
export function VocabularyToolbar(_props: VocabularyToolbarProps) {
  return null
}
