/*
 * Draws the rows that stand in the list while roots are loading: a single one for a further page,
 * or a whole column of them for the first.
 */
import { useRef } from 'react'
import { useFillRowCount } from '@/ui/kit/surfaces/use-fill-row-count'
import { WordEntryRowSkeleton } from '@/ui/word/tiles/WordEntryRowSkeleton'
import { rootRowClass } from './RootRow'

interface RootRowSkeletonProps {
  readonly showMeaning: boolean
}

export function RootRowSkeleton({ showMeaning }: RootRowSkeletonProps) {
  return (
    <div className={rootRowClass}>
      <WordEntryRowSkeleton showMeaning={showMeaning} />
    </div>
  )
}

/** As many as there is room for. */
export function RootRowSkeletons({ showMeaning }: RootRowSkeletonProps) {
  // Still null during the first render, so the row count of that render can't rest on the size of
  // the element.
  const rowsRef = useRef<HTMLDivElement>(null)
  const rowCount = useFillRowCount(rowsRef, 8)
  return (
    <div ref={rowsRef}>
      {Array.from({ length: rowCount }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have nothing but their place
        <RootRowSkeleton key={row} showMeaning={showMeaning} />
      ))}
    </div>
  )
}
