import type { ListInteraction } from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import type { InfoColumnsView } from '@/ui/word/columns/use-info-columns'
import type { PreviewWord } from './preview-word'
import type { useLocatedWord } from './use-located-word'

/** What both views of a preview's words are drawn with. */
export interface PreviewWordViewProps {
  readonly words: readonly PreviewWord[]
  readonly info: InfoColumnsView
  readonly concealed: boolean
  readonly located: ReturnType<typeof useLocatedWord>
  readonly bodyFetch: { readonly bookId: string } | undefined
  readonly interaction: ListInteraction | undefined
  /** False for a word that can't be ticked. */
  readonly canSelect: ((wordId: string) => boolean) | undefined
}
