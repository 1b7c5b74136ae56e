// NOT BUILT
import type { NotebookSource, NotebookTarget } from '@/ui/word/notebook/notebook-target'

export interface ToggledEntry extends Partial<NotebookTarget>, NotebookSource {
  /** The entry that the caller knows of; null when it is not in the notebook. */
  readonly vocabularyId: string | null
  readonly label: string
}

export interface VocabularyToggle {
  readonly isFavorite: boolean
  readonly isPending: boolean
  readonly toggle: () => void
}

export function useVocabularyToggle(_entry: ToggledEntry): VocabularyToggle {
  return { isFavorite: false, isPending: false, toggle() {} }
}
