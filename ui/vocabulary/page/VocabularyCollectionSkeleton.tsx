/*
 * Draws rows or tiles in place of entries that are loading. The rows take their word header and
 * action slots from the modules of the real table, so a change there reaches the skeleton too.
 */
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { WordTableSkeleton } from '@/ui/word/table/WordTableSkeleton'
import { WordWallSkeleton } from '@/ui/word/tiles/WordWallSkeleton'
import { VOCABULARY_ACTION_SLOTS } from './VocabularyRowActions'
import { VOCABULARY_WORD_HEADER } from './VocabularyTable'

interface VocabularyCollectionSkeletonProps {
  readonly displayMode: WordView
  readonly visibleColumns: readonly ListColumnId[]
}

/** Has the shape of the entries that are on their way. */
export function VocabularyCollectionSkeleton({
  displayMode,
  visibleColumns,
}: VocabularyCollectionSkeletonProps) {
  if (displayMode === 'list') {
    return (
      <WordTableSkeleton
        visibleColumns={visibleColumns}
        wordHeader={VOCABULARY_WORD_HEADER}
        selection
        actionSlots={VOCABULARY_ACTION_SLOTS}
        className="h-full overflow-hidden"
      />
    )
  }
  // The phonetic counts for one line and the definition for two: both give 3, the definition alone
  // 2, neither 0. Other columns add no line.
  const lines =
    (visibleColumns.includes('phonetic') ? 1 : 0) + (visibleColumns.includes('definition') ? 2 : 0)
  return (
    <div className="h-full px-4">
      <WordWallSkeleton lines={lines} />
    </div>
  )
}
