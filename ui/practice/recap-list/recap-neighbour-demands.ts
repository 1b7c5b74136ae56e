import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { ContentDemand } from '@/ui/word/supply/content-demand'
import { buildNeighbourDemands } from '@/ui/word/supply/neighbour-demands'

interface RecapNeighbourhood {
  readonly bookId: string | null | undefined
  /** As the list shows them. */
  readonly visibleWords: readonly RecapWord[]
  readonly selectedWord: Pick<RecapWord, 'word_id'> | null | undefined
}

/** The content of the selected word, and of those that the arrow keys lead to. */
export function recapNeighbourDemands({
  bookId,
  visibleWords,
  selectedWord,
}: RecapNeighbourhood): readonly ContentDemand[] {
  if (!bookId || !selectedWord) return []
  return buildNeighbourDemands({
    items: visibleWords,
    selectedIndex: visibleWords.findIndex(({ word_id }) => word_id === selectedWord.word_id),
    resolve: ({ word_id }) => ({ wordId: word_id, bookId }),
  })
}
