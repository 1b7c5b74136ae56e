import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'

export interface RecapWordListSidebarProps {
  /** After the word count. */
  readonly heading?: string | undefined
  readonly words: readonly RecapWord[]
  readonly mode?: Side
  readonly selectedWordId?: string | undefined
  readonly onSelectWord: (word: RecapWord) => void
  /** Of words without a book of their own. */
  readonly fallbackBookId?: string | undefined
  readonly disabled?: boolean
  /** Without it no words can be ticked. */
  readonly onJudgeSelected?: ((words: readonly RecapWord[]) => void) | undefined
  /** Any change of it ends the selection mode. */
  readonly selectionResetSignal?: number
  readonly onSelectionModeChange?: ((selecting: boolean) => void) | undefined
  /** Is told the words as filtered and sorted. */
  readonly onVisibleWordsChange?: ((words: readonly RecapWord[]) => void) | undefined
}

// NOT BUILT
export function RecapWordListSidebar(_props: RecapWordListSidebarProps) {
  return null
}
