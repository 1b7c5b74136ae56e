// NOT BUILT
import type { MarkupSource, SentenceKind } from '@/shared/contracts/content/markup-source'

export interface SentenceAudioButtonProps {
  readonly bookId: string
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly source?: MarkupSource | null | undefined
  /** What the sentence is called: "例句". */
  readonly label: string
  readonly autoPlay?: boolean
}

export function SentenceAudioButton(_props: SentenceAudioButtonProps) {
  return null
}
