import type { ReactNode, RefObject } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'

export interface RecapWorkbenchProps {
  /** The sound of the shown word. */
  readonly audioControllerRef: RefObject<AudioButtonHandle | null>
  /** The list. */
  readonly sidebar: ReactNode
  readonly wordId: string | undefined
  readonly wordSpelling: string | undefined
  readonly sourceBookId: string | undefined
  readonly sourceDayNumber: number | undefined
  /** While words are ticked, there is nothing to read. */
  readonly selectionActive?: boolean
  readonly readEnabled?: boolean
}

// NOT BUILT
export function RecapWorkbench({ sidebar }: RecapWorkbenchProps) {
  return sidebar
}
