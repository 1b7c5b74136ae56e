import type { Ref } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

export interface VocabularyDetailPanelProps {
  readonly entry: VocabularyItem
  readonly onClose: () => void
  /** Lets the page play the word's pronunciation. */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

// NOT BUILT
/** All there is to know of one entry, in the column at the right. */
export function VocabularyDetailPanel(_props: VocabularyDetailPanelProps) {
  return null
}
