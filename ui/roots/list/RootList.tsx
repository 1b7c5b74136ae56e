import { useCallback, useLayoutEffect, useState } from 'react'
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { TreeStructureIcon } from '@/ui/kit/icons/icons'
import { useBrowseMoveKeys } from '@/ui/kit/lists/use-browse-move-keys'
import { longListKeys } from '@/ui/kit/surfaces/long-list-keys'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { useInViewport } from '@/ui/roots/family/use-in-viewport'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { isRootType } from '@/ui/word/labels/root-type'
import { type RootSort, rootBrowserColumns, useRootBrowserViewState } from './browser-view-state'
import { RootBrowserToolbar } from './RootBrowserToolbar'
import { RootRowSkeleton, RootRowSkeletons } from './RootRowSkeletons'
import { RootRows } from './RootRows'
import { createSelectionFollower } from './selection-follower'
import { useRootList } from './use-root-list'

export interface RootListProps {
  readonly currentBookId: string | null | undefined
  readonly selectedRootId: string | undefined
  /** False: the choice was refused. */
  readonly onRootClick: (root: RootListItem) => boolean
  /** It isn't known yet which list to read. */
  readonly isLoading?: boolean
  /** Longer lists have only the rows in sight on the page. */
  readonly virtualScrollThreshold?: number
}

/** The next page is asked for when its place is five rows below. */
const PAGE_AHEAD = '260px 0px'

/** All roots of one type, page by page. It selects the first by itself, and brings the selected one into sight. */
export function RootList({
  currentBookId,
  selectedRootId,
  onRootClick,
  isLoading = false,
  virtualScrollThreshold = 100,
}: RootListProps) {
  const { activeType, setActiveType, isConcealed, sort, setSort } = useRootBrowserViewState()
  const columns = useColumnPreferences(rootBrowserColumns)
  const { pages, roots, listKey, selectSort } = useRootList({
    type: activeType,
    sort,
    bookId: currentBookId,
    enabled: !isLoading,
    onSortChange: setSort,
  })
  const { hasNextPage, isFetchingNextPage, isPlaceholderData } = pages
  const isWaiting = isLoading || pages.isPending
  const isBusy = isWaiting || isPlaceholderData || pages.isRefetching

  const [viewport, setViewport] = useState<HTMLElement | null>(null)
  const end = useInViewport(PAGE_AHEAD, viewport)
  const [locatedIndex, setLocatedIndex] = useState<number | null>(null)
  const [follower] = useState(createSelectionFollower)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another list begins at its top
  useLayoutEffect(() => {
    viewport?.scrollTo({ top: 0, behavior: 'instant' })
    setLocatedIndex(null)
  }, [viewport, listKey])
  useLayoutEffect(() => {
    const { select, locate, readOn } = follower.follow({
      listKey,
      type: activeType,
      roots,
      selectedId: selectedRootId,
      isBusy,
      canReadOn: hasNextPage && !pages.isFetching,
      isNearEnd: end.isIntersecting,
    })
    if (select) onRootClick(select)
    if (locate !== undefined) setLocatedIndex(locate)
    if (readOn) void pages.fetchNextPage()
  })

  useBrowseMoveKeys({
    variant: 'root',
    enabled: roots.length > 0 && !isBusy,
    currentIndex: roots.findIndex(({ id }) => id === selectedRootId),
    totalWords: roots.length,
    onSelectIndex(index) {
      const root = roots[index]
      if (root) onRootClick(root)
    },
  })
  const choose = useCallback(
    (root: RootListItem) => {
      if (onRootClick(root)) follower.click(root.id)
    },
    [onRootClick, follower],
  )
  const changeType = (type: string) => {
    if (!isRootType(type)) return
    follower.switchType(type, selectedRootId)
    setActiveType(type)
  }
  const changeSort = (next: RootSort) => {
    follower.reorder()
    selectSort(next)
  }

  const showMeaning = columns.isVisible('definition')
  const failure = (
    <InlineFeedback
      message="词根列表加载失败"
      className="px-control-inset-md"
      onAction={() => (pages.data ? pages.fetchNextPage() : pages.refetch())}
      actionPending={pages.isFetching}
    />
  )
  return (
    <OverflowTabs
      value={activeType}
      onValueChange={changeType}
      className="workspace-panel flex h-full flex-col gap-0"
    >
      <div className="shrink-0 p-2">
        <RootBrowserToolbar sort={sort} onSortChange={changeSort} columns={columns} />
      </div>
      <OverflowTabsPanel className="min-h-0 flex-1">
        <ScrollView
          ref={setViewport}
          role="region"
          aria-label="词根列表"
          aria-busy={isBusy || isFetchingNextPage}
          tabIndex={-1}
          inert={isPlaceholderData}
          height="full"
          gutter="overlay"
          className={isPlaceholderData ? 'opacity-60' : undefined}
          contentClassName="grid min-h-full"
          onKeyDown={longListKeys}
        >
          <QueryBlock
            state={{ isLoading: isWaiting, isError: !pages.data, errorMessage: '' }}
            loadingFallback={<RootRowSkeletons showMeaning={showMeaning} />}
            errorFallback={renderBlockedStateFallback(pages.error, failure)}
            isEmpty={roots.length === 0}
            emptyFallback={
              <Empty fill icon={TreeStructureIcon} title="这个类型下还没有内容" description="换一个类型。" />
            }
          >
            <RootRows
              roots={roots}
              selectedId={selectedRootId}
              columns={columns}
              isConcealed={isConcealed}
              isVirtual={hasNextPage || isFetchingNextPage || roots.length > virtualScrollThreshold}
              viewport={viewport}
              onChoose={choose}
              scrollToItemIndex={locatedIndex}
              onScrollToItemSettled={useCallback(() => setLocatedIndex(null), [])}
            />
            <div ref={end.ref}>
              {isFetchingNextPage && <RootRowSkeleton showMeaning={showMeaning} />}
              {pages.isFetchNextPageError && !isFetchingNextPage && failure}
            </div>
          </QueryBlock>
        </ScrollView>
      </OverflowTabsPanel>
    </OverflowTabs>
  )
}
