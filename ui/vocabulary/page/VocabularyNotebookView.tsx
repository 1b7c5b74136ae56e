import { useNavigate, useSearch } from '@tanstack/react-router'
import { useCallback, useMemo, useRef, useState } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { AuxColumnGroup } from '@/ui/kit/columns/AuxColumnGroup'
import { useBrowseMoveKeys } from '@/ui/kit/lists/use-browse-move-keys'
import { pageContentWidthVar } from '@/ui/kit/page/content-width'
import { PageContentViewport } from '@/ui/kit/page/PageContentViewport'
import { useWidthFitChannel } from '@/ui/kit/page/use-width-fit-channel'
import { WidthFitProvider } from '@/ui/kit/page/WidthFitProvider'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { SelectionActionBarScope } from '@/ui/kit/selection/SelectionActionBarScope'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { useVocabularyLocate } from '@/ui/vocabulary/notebook/use-vocabulary-locate'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { useVocabularySelection } from '@/ui/vocabulary/notebook/use-vocabulary-selection'
import { validateLocateSearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { isWordTargetType, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'
import { useFocusNearby } from './use-focus-nearby'
import { useShownEntry } from './use-shown-entry'
import { VocabularyCollection } from './VocabularyCollection'
import { VocabularyDetailColumn } from './VocabularyDetailColumn'
import { VocabularyListFooter } from './VocabularyListFooter'
import { VocabularyListStates } from './VocabularyListStates'
import { VocabularySelectionBar } from './VocabularySelectionBar'
import { VocabularyStatsHeader } from './VocabularyStatsHeader'
import { VocabularyToolbar } from './VocabularyToolbar'
import { vocabularyDetailDemands } from './vocabulary-detail-demands'

const noEntries: readonly VocabularyItem[] = []

/** The notebook's list, and beside it the detail of one entry. */
export function VocabularyNotebookView(notebook: VocabularyNotebook) {
  const { vocabularyList, listError, listErrorAt, displayMode } = notebook
  const entries = vocabularyList?.items ?? noEntries
  const isReady = !notebook.listLoading || entries.length > 0

  const navigate = useNavigate()
  const search = validateLocateSearch(useSearch({ strict: false }))
  const locate = useVocabularyLocate({
    entries,
    isReady,
    search,
    listParams: notebook.listParams,
    canLoadMore: notebook.canLoadMore,
    isLoadingMore: notebook.listFetching,
    loadMore: notebook.handleLoadMore,
    isRefetching: notebook.listRefetching,
    resetScope: notebook.handleResetFilters,
    consumeSearch: () => void navigate({ to: '/vocabulary', search: {}, replace: true }),
  })

  const workspaceRef = useRef<HTMLDivElement>(null)
  const opensFirst = useLocalPreferencesStore((state) => state.learning.vocabulary_auto_open_detail)
  const shown = useShownEntry({
    workspaceRef,
    entries,
    isReady,
    opensFirst,
    isLocating: search.locate_word_id !== undefined,
    locatedId: locate.locatedItemId,
  })
  const { activeEntry, activeIndex, isDetailVisible, showEntry, closeDetail } = shown
  const isFirstAwaited = notebook.listLoading && shown.mayOpenFirst && !shown.isNarrow
  const [lastEntry, setLastEntry] = useState<VocabularyItem>()
  const leavingEntry = isFirstAwaited ? undefined : lastEntry
  const detailEntry = isDetailVisible ? activeEntry : leavingEntry
  if (detailEntry !== lastEntry) setLastEntry(detailEntry)

  const [viewport, setViewport] = useState<HTMLDivElement | null>(null)
  const detailRef = useRef<HTMLDivElement>(null)

  const selection = useVocabularySelection(entries)
  const { selectedIds, replaceSelection, clearSelection } = selection
  useKeyBindings({
    enabled: entries.length > 0,
    bindings: useMemo(
      () => [bindingFromCatalog('list.selectAll', () => replaceSelection(entries.map(({ id }) => id)))],
      [entries, replaceSelection],
    ),
  })
  useKeyBindings({
    enabled: selectedIds.size > 0,
    bindings: useMemo(() => [bindingFromCatalog('browse.clear', clearSelection)], [clearSelection]),
  })

  const [follow, setFollow] = useState<{ readonly id: string | null; readonly key: number }>({
    id: null,
    key: 0,
  })
  const isFocusNearby = useFocusNearby(workspaceRef)
  useBrowseMoveKeys({
    enabled: isFocusNearby && entries.length > 0,
    currentIndex: isDetailVisible ? activeIndex : -1,
    totalWords: entries.length,
    onSelectIndex(index) {
      const entry = entries[index]
      if (!entry) return
      showEntry(entry.id)
      setFollow(({ key }) => ({ id: entry.id, key: key + 1 }))
    },
  })
  const endFollow = useCallback(() => setFollow(({ key }) => ({ id: null, key })), [])

  const audioRef = useRef<AudioButtonHandle>(null)
  const { owner } = usePlaybackOwner()
  const showsWord = isDetailVisible && activeEntry && isWordTargetType(activeEntry.target_type_id)
  const readAloud = () => void audioRef.current?.play(issuePlaybackIntent(owner, 'manual'))
  useWordCapabilities(workspaceRef, { read: showsWord ? readAloud : undefined })
  useContentSupplyDemands({
    scope: 'vocabulary-detail',
    demands: useMemo(() => vocabularyDetailDemands(entries, activeEntry), [entries, activeEntry]),
  })

  // To the query, a second failure in a row is the same error.
  const [retriedErrorAt, setRetriedErrorAt] = useState(0)
  const hasLoadMoreFailed = listError !== null && listErrorAt !== retriedErrorAt

  const [comfortWidth, setComfortWidth] = useState(0)
  const fit = useWidthFitChannel(comfortWidth, pageContentWidthVar('medium'))

  const list = (
    <VocabularyCollection
      entries={entries}
      displayMode={displayMode}
      conceal={notebook.concealDefinitions}
      selectedIds={selectedIds}
      onSelectedIdsChange={replaceSelection}
      onToggleItem={selection.toggleItem}
      onShowDetail={useCallback((entry: VocabularyItem) => showEntry(entry.id), [showEntry])}
      activeId={isDetailVisible && activeEntry ? activeEntry.id : null}
      visibleColumns={notebook.columns.visible}
      sort={notebook.sort}
      onSortChange={notebook.handleSortChange}
      scrollToItemIndex={locate.locateScrollIndex}
      onScrollToItemSettled={locate.clearLocateScroll}
      followItemIndex={follow.id !== null && follow.id === activeEntry?.id ? activeIndex : null}
      followRequestKey={follow.key}
      onFollowItemSettled={endFollow}
      flashItemId={locate.locateFlashItemId}
      footer={
        notebook.canLoadMore && (
          <VocabularyListFooter
            viewport={viewport}
            isBusy={notebook.listRefetching}
            hasFailed={hasLoadMoreFailed}
            onLoadMore={notebook.handleLoadMore}
            onRetry={() => {
              setRetriedErrorAt(listErrorAt)
              notebook.handleLoadMore()
            }}
          />
        )
      }
      viewportRef={setViewport}
    />
  )

  const main = (
    <SelectionActionBarScope
      className="workspace-panel h-full"
      onReturnFocus={() => viewport?.focus({ preventScroll: true })}
      bar={
        <VocabularySelectionBar
          selectedIds={selectedIds}
          selectedWordIds={selection.selectedWordIds}
          itemTypes={selection.itemTypes}
          capacity={vocabularyList?.total ?? 0}
          onStartStudy={notebook.startBatchStudy}
          studyDisabledReason={notebook.batchStudyDisabledReason}
          onClearSelection={clearSelection}
        />
      }
    >
      <PageContentViewport width="wide" gutter="overlay" contentClassName="h-full px-0">
        <WidthFitProvider fit={fit}>
          <div className="mx-auto flex h-full flex-col gap-4" style={fit.style}>
            <Reveal className="px-4">
              <section aria-label="生词本概览">
                <h1 className="sr-only">生词本</h1>
                <VocabularyStatsHeader
                  stats={notebook.stats}
                  loading={notebook.statsLoading}
                  error={notebook.statsError}
                  onRetry={notebook.handleRetryStats}
                />
              </section>
            </Reveal>
            <Reveal delayStep={1} className="px-4">
              <VocabularyToolbar
                notebook={notebook}
                onDisplayModeChange={notebook.setDisplayMode}
                onComfortWidthChange={setComfortWidth}
              />
            </Reveal>
            <Reveal delayStep={2} className="min-h-0 flex-1">
              <section aria-label="生词列表" className="h-full">
                <VocabularyListStates notebook={notebook}>{list}</VocabularyListStates>
              </section>
            </Reveal>
          </div>
        </WidthFitProvider>
      </PageContentViewport>
    </SelectionActionBarScope>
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
          content: (
            <VocabularyDetailColumn
              ref={detailRef}
              entry={detailEntry}
              onClose={closeDetail}
              audioControllerRef={audioRef}
            />
          ),
        }}
      />
    </WorkspacePanels>
  )
}
