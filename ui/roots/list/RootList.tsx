import type { RootListItem } from '@/shared/contracts/content/root-family'

export interface RootListProps {
  readonly currentBookId: string | null | undefined
  readonly selectedRootId: string | undefined
  /** False: the choice was refused. */
  readonly onRootClick: (root: RootListItem) => boolean
  readonly isLoading?: boolean
  readonly virtualScrollThreshold?: number
}

/** NOT BUILT */
export function RootList({ selectedRootId }: RootListProps) {
  return <div>{selectedRootId}</div>
}
