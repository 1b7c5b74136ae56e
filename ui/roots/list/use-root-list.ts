import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { RootSort } from './browser-view-state'
import { type ListedRoots, rootListQuery } from './root-list-query'

interface RootListInput extends Omit<ListedRoots, 'shuffleSeed'> {
  readonly enabled: boolean
  readonly onSortChange: (sort: RootSort) => void
}

export type ReadRoots = ReturnType<typeof useRootList>

/** The roots of one type as far as they were read. While another type or order is on its way, the last one stays. */
export function useRootList({ enabled, onSortChange, ...list }: RootListInput) {
  const [seed, setSeed] = useState(randomUuid)
  const shuffleSeed = list.sort === 'random' ? seed : undefined
  const pages = useInfiniteQuery({
    ...rootListQuery({ ...list, shuffleSeed }),
    enabled,
    placeholderData: keepPreviousData,
  })
  return {
    pages,
    roots: useMemo(() => pages.data?.pages.flatMap(({ items }) => items) ?? [], [pages.data]),
    /** Tells one list from another. */
    listKey: [list.type, list.sort, list.bookId, shuffleSeed].join(' '),
    /** The roots are not those asked for yet, or are being read anew. */
    isBusy: pages.isPending || pages.isPlaceholderData || pages.isRefetching,
    selectSort(sort: RootSort) {
      // Chosen again, it gives another order.
      if (sort === 'random') setSeed(randomUuid())
      onSortChange(sort)
    },
  }
}
