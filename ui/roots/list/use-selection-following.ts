import { useCallback, useLayoutEffect, useState } from 'react'
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { useBrowseMoveKeys } from '@/ui/kit/lists/use-browse-move-keys'
import { useInViewport } from '@/ui/roots/family/use-in-viewport'
import type { RootType } from '@/ui/word/labels/root-type'
import { createSelectionFollower } from './selection-follower'
import type { ReadRoots } from './use-root-list'

/** The next page is asked for when its place is five rows below. */
const PAGE_AHEAD = '260px 0px'

interface FollowedSelection {
  readonly list: ReadRoots
  readonly type: RootType
  readonly selectedId: string | undefined
  /** False: the choice was refused. */
  readonly select: (root: RootListItem) => boolean
}

/** Keeps a list of roots and the selected one together, whoever has selected it. */
export function useSelectionFollowing({ list, type, selectedId, select }: FollowedSelection) {
  const { pages, roots, listKey, isBusy } = list
  const [follower] = useState(createSelectionFollower)
  const [viewport, viewportRef] = useState<HTMLElement | null>(null)
  const end = useInViewport(PAGE_AHEAD, viewport)
  const [scrollToItemIndex, locate] = useState<number | null>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another list begins at its top
  useLayoutEffect(() => {
    viewport?.scrollTo({ top: 0, behavior: 'instant' })
    locate(null)
  }, [viewport, listKey])
  useLayoutEffect(() => {
    // Nothing can be brought into sight before.
    if (!viewport) return
    const moves = follower.follow({
      ...{ listKey, type, roots, selectedId, isBusy },
      canReadOn: pages.hasNextPage && !pages.isFetching,
      isNearEnd: end.isIntersecting,
    })
    if (moves.select) select(moves.select)
    if (moves.locate !== undefined) locate(moves.locate)
    if (moves.readOn) void pages.fetchNextPage()
  })

  useBrowseMoveKeys({
    viewport,
    variant: 'root',
    enabled: roots.length > 0 && !isBusy,
    currentIndex: roots.findIndex(({ id }) => id === selectedId),
    totalWords: roots.length,
    onSelectIndex(index) {
      const root = roots[index]
      if (root) select(root)
    },
  })

  return {
    follower,
    viewport,
    viewportRef,
    /** Goes to what stands after the last root. */
    endRef: end.ref,
    scrollRequests: { scrollToItemIndex, onScrollToItemSettled: useCallback(() => locate(null), []) },
    onChoose: useCallback(
      (root: RootListItem) => {
        if (select(root)) follower.click(root.id)
      },
      [select, follower],
    ),
  }
}
