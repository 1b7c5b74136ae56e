/*
 * Placeholder for the preview words, shaped like the view that will replace it: a table for the
 * list view, a wall of tiles for anything else.
 */
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { WordTableSkeleton } from '@/ui/word/table/WordTableSkeleton'
import { WordWallSkeleton } from '@/ui/word/tiles/WordWallSkeleton'

interface PreviewWordSkeletonProps {
  readonly view: WordView
  readonly visibleColumns: readonly ListColumnId[]
  readonly selection: boolean
}

/** Stands where the words of a preview will. */
export function PreviewWordSkeleton({ view, visibleColumns, selection }: PreviewWordSkeletonProps) {
  // `visibleColumns` and `selection` shape only the table; the wall takes no settings.
  return view === 'list' ? (
    <WordTableSkeleton
      visibleColumns={visibleColumns}
      selection={selection}
      className="h-full overflow-hidden"
    />
  ) : (
    <WordWallSkeleton />
  )
}
