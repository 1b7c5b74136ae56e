import type { ListColumnId } from '@/ui/word/columns/list-columns'

export interface WordTableSkeletonProps {
  readonly visibleColumns: readonly ListColumnId[]
  readonly wordHeader?: string
  readonly selection?: boolean
  readonly actionSlots?: number
  readonly className?: string
}

export function WordTableSkeleton(_props: WordTableSkeletonProps) {
  return null // NOT BUILT
}
