import { useNavigate, useSearch } from '@tanstack/react-router'
import { memo, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { AuxColumnGroup } from '@/ui/kit/columns/AuxColumnGroup'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { focusedPlace } from '@/ui/kit/lists/row-focus'
import { useBrowseMoveKeys } from '@/ui/kit/lists/use-browse-move-keys'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { SelectionActionBarScope } from '@/ui/kit/selection/SelectionActionBarScope'
import { useKeptFocus } from '@/ui/kit/surfaces/use-kept-focus'
import { VocabularyDetailColumn } from '@/ui/vocabulary/detail/VocabularyDetailColumn'
import { vocabularyDetailDemands } from '@/ui/vocabulary/detail/vocabulary-detail-demands'
import { useVocabularyLocate } from '@/ui/vocabulary/notebook/use-vocabulary-locate'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { useVocabularySelection } from '@/ui/vocabulary/notebook/use-vocabulary-selection'
import { validateLocateSearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { isWordTargetType, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'
import { useFocusNearby } from './use-focus-nearby'
import { useListPlace } from './use-list-place'
import { useReadAloudKey } from './use-read-aloud-key'
import { useSelectionKeys } from './use-selection-keys'
import { useShownEntry } from './use-shown-entry'
import { VocabularyCollection } from './VocabularyCollection'
import { VocabularyListFooter } from './VocabularyListFooter'
import { VocabularyListRegion } from './VocabularyListRegion'
import { VocabularyListStates } from './VocabularyListStates'
import { VocabularyMainColumn } from './VocabularyMainColumn'
import { VocabularySelectionBar } from './VocabularySelectionBar'

/** As it is while the arrow keys go through the list. */
const SelectionBar = memo(VocabularySelectionBar)

const noEntries: readonly VocabularyItem[] = []

/** The notebook's list, and beside it the detail of one entry. */
export function VocabularyNotebookView(notebook: VocabularyNotebook) {
  const { vocabularyList, listError, listErrorAt, displayMode } = notebook
  const entries = vocabularyList?.items ?? noEntries
  const scope = useShownScope(notebook)

  const navigate = useNavigate()
  const search = validateLocateSearch(useSearch({ strict: false }))
  const locate = useVocabularyLocate(
    notebook,
    search,
    () => void navigate({ to: '/vocabulary', search: {}, replace: true }),
  )

  const workspaceRef = useRef<HTMLDivElement>(null)
  const shown = useShownEntry(workspaceRef, {
    entries,
    isReady: !notebook.listLoading,
    opensFirst: useLocalPreferencesStore((state) => state.learning.vocabulary_auto_open_detail),
    isLocating: search.locate_word_id !== undefined,
    locatedId: locate.locatedItemId,
    scope,
  })
  const { activeEntry, isDetailVisible, isFirstAwaited } = shown

  const listRef = useRef<HTMLElement>(null)
  const { viewport, viewportRef, keepPlace } = useListPlace(displayMode, scope)
  const focusList = useCallback(() => {
    const target = viewport && !viewport.closest('[inert]') ? viewport : listRef.current
    target?.focus({ preventScroll: true })
  }, [viewport])
  useKeptFocus(focusList)
  useLayoutEffect(() => {
    // What held the focus until there was a list hands it on, so that the keys scroll the list.
    if (document.activeElement === listRef.current) focusList()
  }, [focusList])

  const { endFollowing } = shown
  const selection = useVocabularySelection(entries)
  useSelectionKeys(entries, selection)
  const { currentIndex, firstIndex } = shown.keyboardPlace
  useBrowseMoveKeys({
    viewport,
    enabled: useFocusNearby(workspaceRef) && entries.length > 0,
    currentIndex,
    totalWords: entries.length,
    onSelectIndex(index) {
      const nearest = (viewport && focusedPlace(viewport)) ?? firstIndex
      const entry = entries[currentIndex < 0 ? nearest : index]
      if (entry) shown.moveToEntry(entry)
    },
  })

  const showsWord = isDetailVisible && activeEntry && isWordTargetType(activeEntry.target_type_id)
  const audioRef = useReadAloudKey(workspaceRef, Boolean(showsWord))
  useContentSupplyDemands({
    scope: 'vocabulary-detail',
    demands: useMemo(() => vocabularyDetailDemands(entries, activeEntry), [entries, activeEntry]),
  })

  // Two failures in a row are one and the same error to the query.
  const [retriedErrorAt, setRetriedErrorAt] = useState(0)
  const footer = notebook.canLoadMore && (
    <VocabularyListFooter
      viewport={viewport}
      isBusy={notebook.listRefetching}
      hasFailed={listError !== null && listErrorAt !== retriedErrorAt}
      onLoadMore={notebook.handleLoadMore}
      onRetry={() => {
        setRetriedErrorAt(listErrorAt)
        notebook.handleLoadMore()
      }}
    />
  )

  const { clearLocateScroll } = locate
  const { setDisplayMode } = notebook
  const switchDisplayMode = useCallback(
    (mode: WordView) => {
      keepPlace()
      clearLocateScroll()
      endFollowing()
      setDisplayMode(mode)
      // After a click nothing has the focus, and the arrow keys are for the list.
      if (document.activeElement === document.body) listRef.current?.focus({ preventScroll: true })
    },
    [keepPlace, clearLocateScroll, endFollowing, setDisplayMode],
  )

  const list = (
    <VocabularyListRegion ref={listRef} scope={scope} isOutdated={notebook.isListOutdated}>
      <VocabularyListStates notebook={notebook}>
        <VocabularyCollection
          entries={entries}
          displayMode={displayMode}
          conceal={notebook.concealDefinitions}
          selectedIds={selection.selectedIds}
          onSelectedIdsChange={selection.replaceSelection}
          onToggleItem={selection.toggleItem}
          onShowDetail={shown.showEntry}
          activeId={isDetailVisible && activeEntry ? activeEntry.id : null}
          visibleColumns={notebook.columns.visible}
          sort={notebook.sort}
          onSortChange={notebook.handleSortChange}
          scrollToItemIndex={locate.locateScrollIndex}
          onScrollToItemSettled={locate.clearLocateScroll}
          followItemIndex={shown.followedIndex}
          followRequestKey={shown.moveCount}
          onFollowItemSettled={endFollowing}
          flashItemId={locate.locateFlashItemId}
          footer={footer}
          viewportRef={viewportRef}
        />
      </VocabularyListStates>
    </VocabularyListRegion>
  )
  const main = (
    <SelectionActionBarScope
      className="h-full"
      onReturnFocus={focusList}
      bar={
        <SelectionBar
          selectedIds={selection.selectedIds}
          selectedWordIds={selection.selectedWordIds}
          itemTypes={selection.itemTypes}
          capacity={vocabularyList?.total ?? 0}
          onStartStudy={notebook.startBatchStudy}
          studyDisabledReason={notebook.batchStudyDisabledReason}
          onClearSelection={selection.clearSelection}
        />
      }
    >
      <VocabularyMainColumn notebook={notebook} list={list} onDisplayModeChange={switchDisplayMode} />
    </SelectionActionBarScope>
  )
  const detail = (
    <VocabularyDetailColumn
      entry={isDetailVisible ? activeEntry : undefined}
      isFirstAwaited={isFirstAwaited}
      onClose={shown.closeDetail}
      audioControllerRef={audioRef}
    />
  )
  return (
    <WorkspacePanels ref={workspaceRef}>
      <AuxColumnGroup
        columnSet="vocabulary"
        autoSaveId="vocabulary-workspace-v3"
        auxVisible={isDetailVisible || isFirstAwaited}
        columns={[{ id: 'vocabulary-main-panel', content: main }]}
        aux={{
          id: 'vocabulary-detail-panel',
          handle: { 'aria-label': '调整生词详情宽度' },
          content: detail,
        }}
      />
    </WorkspacePanels>
  )
}

/** Filters and order of the entries on screen, which stay until those of the next scope are there. */
function useShownScope({ listParams, isListOutdated }: VocabularyNotebook): string {
  const scope = JSON.stringify(listParams)
  const [shownScope, setShownScope] = useState(scope)
  if (!isListOutdated && scope !== shownScope) setShownScope(scope)
  return isListOutdated ? shownScope : scope
}
