// NOT BUILT
import type { MouseEvent, ReactNode } from 'react'
import type { MarkupSource, SentenceKind } from '@/shared/contracts/content/markup-source'

interface SentenceSourceProviderProps {
  readonly source: MarkupSource | null | undefined
  readonly children: ReactNode
}

/** Tells the sentences inside where their word was opened from. */
export const SentenceSourceProvider = ({ children }: SentenceSourceProviderProps) => children

export interface LookedUpSentence {
  /** As the element shows it. Pieces of it say where they begin in `data-sentence-start`. */
  readonly text: string
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly zoneBookId: string | null | undefined
}

/** Opens the word of a sentence that is pressed with the right mouse button. */
export function useSentenceWordLookup(_sentence: LookedUpSentence): (event: MouseEvent<HTMLElement>) => void {
  return () => {}
}
