import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { ListColumnId } from '@/ui/word/columns/list-columns'

export interface VocabularyCollectionSkeletonProps {
  readonly displayMode: WordView
  readonly visibleColumns: readonly ListColumnId[]
}

// NOT BUILT
/** Has the shape of the entries that are on their way. */
export function VocabularyCollectionSkeleton(_props: VocabularyCollectionSkeletonProps) {
  return null
}
