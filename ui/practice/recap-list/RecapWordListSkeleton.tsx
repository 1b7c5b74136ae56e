/*
 * Draws a placeholder sidebar with a toolbar, a count line and as many rows as the row-count hook
 * asks for. It reuses the toolbar frame, the panel classes and the column preferences of the real
 * list, so that little moves when the words arrive.
 */
import { useRef } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { SelectAllIcon } from '@/ui/kit/icons/icons'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { useFillRowCount } from '@/ui/kit/surfaces/use-fill-row-count'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { WordEntryRowSkeleton } from '@/ui/word/tiles/WordEntryRowSkeleton'
import { recapColumns } from './recap-word-list-view'

/**
 * One entry for each icon button of the real toolbar; the strings serve only as React keys. A
 * button added there needs an entry here to keep the widths alike.
 */
const toolbarButtons = ['conceal', 'filter', 'display']

/** Has the shape of the word list while its words are on the way. */
export function RecapWordListSkeleton() {
  // Has to sit on the flexible area below the toolbar, since that is the space to be filled with
  // rows.
  const rowsRef = useRef<HTMLDivElement>(null)
  // The row count comes from the hook and not from the number of words, which isn't known yet. The
  // container hides its overflow, so a row too many is cut off and not scrolled.
  const rowCount = useFillRowCount(rowsRef, 4)
  // Follows the learner's own column choice: with definitions hidden, the placeholder rows leave
  // out the meaning as well, as the real ones will.
  const showMeaning = useColumnPreferences(recapColumns).isVisible('definition')
  return (
    <aside aria-label="单词列表加载占位" className="workspace-panel flex h-full flex-col">
      <div className="flex shrink-0 flex-col gap-1 p-2">
        <ListToolbar role="presentation">
          <Skeleton className="h-full min-w-0 flex-1 rounded-lg" />
          <div className="flex shrink-0 items-center">
            {toolbarButtons.map((button) => (
              <div key={button} className="flex size-control-md items-center justify-center">
                <Skeleton className="size-icon-md" />
              </div>
            ))}
          </div>
        </ListToolbar>
        <div className="flex min-h-control-sm items-center justify-between gap-2 text-caption text-muted-foreground">
          <span>
            <SkeletonInline sample="100" /> 个词
          </span>
          <SkeletonCover>
            <Button type="button" variant="ghost-muted" size="icon-sm" aria-label="进入选择模式">
              <SelectAllIcon />
            </Button>
          </SkeletonCover>
        </div>
      </div>
      <div ref={rowsRef} className="min-h-0 flex-1 overflow-hidden">
        {Array.from({ length: rowCount }, (_, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have nothing but their place
          <div key={row} className="flex items-center gap-3 px-control-inset-md py-1.5">
            <span className="size-icon-sm shrink-0" />
            <WordEntryRowSkeleton showMeaning={showMeaning} />
          </div>
        ))}
      </div>
    </aside>
  )
}
