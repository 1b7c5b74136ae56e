/*
 * Draws the placeholder with a selection column and action slots, then without them, then the
 * compact one; boxes of fixed height cut off what is taller in the first two.
 */
import { WordTableCompactSkeleton } from './WordTableCompactSkeleton'
import { WordTableSkeleton } from './WordTableSkeleton'

export const title = '单词表的占位'

export default function TableSkeletonsShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <div className="h-56 overflow-hidden">
        <WordTableSkeleton
          visibleColumns={['phonetic', 'definition', 'missCount', 'status']}
          selection
          actionSlots={2}
        />
      </div>
      <div className="h-56 overflow-hidden">
        <WordTableSkeleton visibleColumns={['phonetic', 'learned']} wordHeader="词条" />
      </div>
      <WordTableCompactSkeleton count={3} />
    </div>
  )
}
