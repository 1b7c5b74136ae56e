/*
 * Draws the placeholder for a preview's words in the view that is chosen: the table's own skeleton
 * for the list, and a wall of blank tiles for any other view.
 */
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { WordTableSkeleton } from '@/ui/word/table/WordTableSkeleton'
import { WordTile } from '@/ui/word/tiles/WordTile'
import { wordWallCellClass, wordWallClass, wordWallRowClass } from '@/ui/word/tiles/word-wall'

interface PreviewWordSkeletonProps {
  readonly view: WordView
  readonly visibleColumns: readonly ListColumnId[]
  readonly selection: boolean
}

/** Stands where the words of a preview will. */
export function PreviewWordSkeleton({ view, visibleColumns, selection }: PreviewWordSkeletonProps) {
  return view === 'list' ? (
    <WordTableSkeleton
      visibleColumns={visibleColumns}
      selection={selection}
      className="h-full overflow-hidden"
    />
  ) : (
    <TileSkeletons />
  )
}

/**
 * Made once for the module, so the 24 tiles keep the same keys, "tile 0" to "tile 23", through
 * every drawing.
 */
const tiles = Array.from({ length: 24 }, (_, index) => `tile ${index}`)

/**
 * Each placeholder wraps a real word tile that is made invisible, so its size comes from the tile
 * itself and follows when the tile's styles change. The wall classes are shared for the same
 * reason.
 */
function TileSkeletons() {
  useTableWidthFit({ fill: true })
  return (
    <SkeletonShell className="h-full overflow-hidden">
      <div className={`${wordWallClass} ${wordWallRowClass}`}>
        {tiles.map((tile) => (
          <div key={tile} className={`${wordWallCellClass} p-2.5`}>
            <Skeleton className="w-fit rounded-sm *:invisible">
              <WordTile variant="grid" spelling="example" definition={null} />
            </Skeleton>
          </div>
        ))}
      </div>
    </SkeletonShell>
  )
}
