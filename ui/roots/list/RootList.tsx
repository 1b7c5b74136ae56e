/*
 * Shows the roots of the active type as a paged list under the tabs of the types. The view state
 * says which type and order to read, useRootList reads the pages, and useSelectionFollowing ties
 * them to the selected root and gives the refs and scroll requests for it. A change of type or
 * order is told to the follower first and then carried out. Without any data a failure takes the
 * place of the rows, whereas a further page that fails leaves them and puts its message at their
 * end.
 */
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { TreeStructureIcon } from '@/ui/kit/icons/icons'
import { longListKeys } from '@/ui/kit/surfaces/long-list-keys'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { isRootType } from '@/ui/word/labels/root-type'
import { rootBrowserColumns, useRootBrowserViewState } from './browser-view-state'
import { RootBrowserToolbar } from './RootBrowserToolbar'
import { RootRowSkeleton, RootRowSkeletons } from './RootRowSkeletons'
import { RootRows } from './RootRows'
import { useRootList } from './use-root-list'
import { useSelectionFollowing } from './use-selection-following'

/** Longer lists have only the rows in sight on the page. */
const LONGEST_WHOLE_LIST = 100

/**
 * The parent owns the selection: the list asks for a change through onRootClick and shows whatever
 * comes back as selectedRootId.
 */
export interface RootListProps {
  readonly currentBookId: string | null | undefined
  readonly selectedRootId: string | undefined
  /** False: the choice was refused. */
  readonly onRootClick: (root: RootListItem) => boolean
  /** It isn't known yet which list to read. */
  readonly isLoading?: boolean
}

/** All roots of one type, page by page. It selects the first by itself, and brings the selected one into sight. */
export function RootList({ currentBookId, selectedRootId, onRootClick, isLoading = false }: RootListProps) {
  const { activeType, setActiveType, isConcealed, sort, setSort } = useRootBrowserViewState()
  const columns = useColumnPreferences(rootBrowserColumns)
  // The skeletons need it as well, so that they leave room for a meaning when the rows are going
  // to show one.
  const showMeaning = columns.isVisible('definition')
  // While it is disabled and has no data, the query counts as pending, so the skeletons stand
  // there until the list to read is known.
  const list = useRootList({
    type: activeType,
    sort,
    bookId: currentBookId,
    enabled: !isLoading,
    onSortChange: setSort,
  })
  const { roots, pages, isBusy } = list
  // Placeholder rows don't belong to the list that was asked for. They are dimmed and inert below,
  // so that none of them can be chosen by mistake.
  const { hasNextPage, isFetchingNextPage, isPlaceholderData } = pages
  const { follower, viewport, viewportRef, endRef, scrollRequests, onChoose } = useSelectionFollowing({
    list,
    type: activeType,
    selectedId: selectedRootId,
    select: onRootClick,
  })

  // Serves both kinds of failure. With pages at hand the button asks for the next one, without any
  // it reads the list anew: if page 3 fails, pages 1 and 2 stay and page 3 is asked for again.
  const failure = (
    <InlineFeedback
      message="词根列表加载失败"
      className="px-control-inset-md"
      onAction={() => (pages.data ? pages.fetchNextPage() : pages.refetch())}
      actionPending={pages.isFetching}
    />
  )
  // The rows are drawn whole only if no page is left to read and there are at most 100 of them: 80
  // roots with a next page are virtual, 80 without one are plain.
  return (
    <OverflowTabs
      value={activeType}
      onValueChange={(type) => {
        // Drops a value that is no root type, and narrows the type for the two calls below.
        if (!isRootType(type)) return
        // The follower hears of the switch, and of the root selected under the type being left,
        // before the new type is drawn.
        follower.switchType(type, selectedRootId)
        setActiveType(type)
      }}
      className="workspace-panel flex h-full flex-col gap-0"
    >
      <div className="shrink-0 p-2">
        <RootBrowserToolbar
          sort={sort}
          onSortChange={(next) => {
            // The follower has to know of the new order before the rows move. The change then goes
            // through the list, which was given setSort as its onSortChange, and not straight to
            // the view state.
            follower.reorder()
            list.selectSort(next)
          }}
          columns={columns}
        />
      </div>
      <OverflowTabsPanel className="min-h-0 flex-1">
        <ScrollView
          ref={viewportRef}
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
            state={{ isLoading: pages.isPending, isError: !pages.data, errorMessage: '' }}
            loadingFallback={<RootRowSkeletons showMeaning={showMeaning} />}
            errorFallback={renderBlockedStateFallback(pages.error, failure)}
            isEmpty={roots.length === 0}
            emptyFallback={
              <Empty fill icon={TreeStructureIcon} title="这个类型下还没有内容" description="换一个类型。" />
            }
          >
            <RootRows
              {...scrollRequests}
              roots={roots}
              selectedId={selectedRootId}
              columns={columns}
              isConcealed={isConcealed}
              isVirtual={hasNextPage || isFetchingNextPage || roots.length > LONGEST_WHOLE_LIST}
              viewport={viewport}
              onChoose={onChoose}
            />
            <div ref={endRef}>
              {pages.isFetchNextPageError
                ? failure
                : isFetchingNextPage && <RootRowSkeleton showMeaning={showMeaning} />}
            </div>
          </QueryBlock>
        </ScrollView>
      </OverflowTabsPanel>
    </OverflowTabs>
  )
}
