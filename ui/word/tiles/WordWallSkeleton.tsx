/*
 * Fills a wall with placeholder tiles, using the wall's own row and cell classes so that the
 * columns match. Each tile covers a real `WordTile` with a sample spelling, which gives the cover
 * its size, and adds bars for the lines below.
 */
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import { WordTile } from './WordTile'
import { wordWallCellClass, wordWallClass, wordWallRowClass } from './word-wall'

/**
 * A fixed number, whatever the collection will hold; what doesn't fit is cut off by the shell's
 * `overflow-hidden`.
 */
const TILES = 24

interface WordWallSkeletonProps {
  /** Of small text below each spelling. */
  readonly lines?: number
}

/** Stands where a wall of tiles will. */
export function WordWallSkeleton({ lines = 0 }: WordWallSkeletonProps) {
  useTableWidthFit({ fill: true })
  return (
    <SkeletonShell className="h-full overflow-hidden">
      <div className={`${wordWallClass} ${wordWallRowClass}`}>
        {namesOf('tile', TILES).map((tile) => (
          <div key={tile} className={`${wordWallCellClass} flex flex-col items-start gap-1.5 p-2.5`}>
            <SkeletonCover className="rounded-sm">
              <WordTile variant="grid" spelling="example" definition={null} />
            </SkeletonCover>
            {namesOf('line', lines).map((line) => (
              <Skeleton key={line} className="h-3.5 w-full last:w-2/3" />
            ))}
          </div>
        ))}
      </div>
    </SkeletonShell>
  )
}

const namesOf = (part: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${part} ${index}`)
