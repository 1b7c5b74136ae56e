import { useRef } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { SelectAllIcon } from '@/ui/kit/icons/icons'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { useFillRowCount } from '@/ui/kit/surfaces/use-fill-row-count'
import { WordEntryRowSkeleton } from '@/ui/word/tiles/WordEntryRowSkeleton'

/** Has the shape of the word list while its words are on the way. */
export function RecapWordListSkeleton() {
  const rowsRef = useRef<HTMLDivElement>(null)
  const rowCount = useFillRowCount(rowsRef, 4)
  return (
    <aside aria-label="单词列表加载占位" className="workspace-panel flex h-full flex-col">
      <div aria-hidden="true" className="shrink-0 p-2">
        <ListToolbar role="presentation">
          <Skeleton className="h-full min-w-0 flex-1" />
          <Skeleton className="size-control-md" />
          <Skeleton className="size-control-md" />
          <Skeleton className="size-control-md" />
        </ListToolbar>
      </div>
      <div className="flex shrink-0 items-center px-control-inset-md">
        <SkeletonInline sample="100" />
        个词
        <SkeletonCover>
          <Button type="button" variant="ghost" size="icon-sm" aria-label="进入选择模式">
            <SelectAllIcon />
          </Button>
        </SkeletonCover>
      </div>
      <div ref={rowsRef} className="min-h-0 flex-1 overflow-hidden">
        {Array.from({ length: rowCount }, (_, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have nothing but their place
          <WordEntryRowSkeleton key={row} />
        ))}
      </div>
    </aside>
  )
}
