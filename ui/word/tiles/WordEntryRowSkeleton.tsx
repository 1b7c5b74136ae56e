/*
 * Draws grey bars in the layout of a `WordEntryRow`, hidden from screen readers.
 */
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { wordEntryRowClass } from './WordEntryRow'

/** Keeps the room of a row that is still on its way. */
export function WordEntryRowSkeleton({ showMeaning = true }: { readonly showMeaning?: boolean }) {
  // Each bar sits in a box one text line high, so the row keeps its height although the bars are
  // lower than the text.
  return (
    <div aria-hidden="true" className={wordEntryRowClass}>
      <div className="min-w-0 flex-1">
        <div className="flex h-lh items-center text-body">
          <Skeleton className="h-3.5 w-24" />
        </div>
        {showMeaning && (
          <div className="flex h-lh items-center text-caption">
            <Skeleton className="h-3 w-40" />
          </div>
        )}
      </div>
    </div>
  )
}
