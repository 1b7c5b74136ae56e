import type { Ref } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { InspectorWord } from './inspector-word'

export interface RelatedWordsProps {
  readonly externalSelectedWord: InspectorWord | null
  readonly onClose: () => void
  readonly currentBookId: string | null | undefined
  /** Lets the page play the word's pronunciation. */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

/** NOT BUILT */
export function RelatedWords({ externalSelectedWord }: RelatedWordsProps) {
  return <div>{externalSelectedWord?.spelling}</div>
}
