import { useState } from 'react'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { widestCount } from '@/ui/core/phrases/numbers'
import { ConcealToggleButton } from '@/ui/kit/lists/ConcealToggleButton'
import { ListFilterButton } from '@/ui/kit/lists/ListFilterButton'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { PreviewWordViewSwitch, type WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { FilteredCount } from './FilteredCount'
import { ReviewAllButton } from './ReviewAllButton'
import { useToolbarCompaction } from './use-toolbar-compaction'
import { VocabularyAdjustPopover } from './VocabularyAdjustPopover'
import { VocabularySearchField } from './VocabularySearchField'

export interface VocabularyToolbarProps {
  readonly notebook: VocabularyNotebook
  readonly onDisplayModeChange: (mode: WordView) => void
  /** Hears how wide the toolbar with all its controls is, in whole px. */
  readonly onComfortWidthChange: (width: number) => void
}

const OVERLAY_OWNER = 'vocabulary-toolbar'

/** Most notebooks hold some hundreds of entries: with room for them, the toolbar stays as it is when they arrive. */
const LIKELY_TOTAL = 100

export function VocabularyToolbar({
  notebook,
  onDisplayModeChange,
  onComfortWidthChange,
}: VocabularyToolbarProps) {
  const { concealDefinitions, setConcealDefinitions, stats } = notebook
  const total = notebook.vocabularyList?.total
  const widestTotal = widestCount(Math.max(stats?.total ?? total ?? LIKELY_TOTAL, total ?? 0))
  const { toolbarRef, layout } = useToolbarCompaction({
    overlayOwner: OVERLAY_OWNER,
    contentKey: widestTotal,
    onComfortWidthChange,
  })

  const [bindings] = useState(() => [
    // A closed search leaves the focus on its trigger, which wouldn't hear of it again.
    bindingFromCatalog('browse.search', () =>
      toolbarRef.current?.querySelector<HTMLElement>('[data-slot=search-field-trigger]')?.click(),
    ),
  ])
  useKeyBindings({ enabled: true, bindings })

  return (
    // Narrow gaps, so that all of it fits beside an open entry in a window of the usual size.
    <ListToolbar ref={toolbarRef} aria-label="生词工具栏" className={`gap-1 vocabulary-toolbar-${layout}`}>
      <div className="flex shrink-0">
        <PreviewWordViewSwitch
          ariaLabel="生词展示视图"
          view={notebook.displayMode}
          onViewChange={onDisplayModeChange}
          size="sm"
        />
      </div>
      <div className="ms-auto flex min-w-0 items-center gap-1">
        {layout === 'expanded' && (
          <FilteredCount
            count={notebook.hasActiveFilters ? total : undefined}
            isOutdated={notebook.isListOutdated}
            widestCount={widestTotal}
          />
        )}
        <VocabularySearchField
          text={notebook.searchQuery}
          onTextChange={notebook.handleSearchQueryChange}
          overlayOwner={OVERLAY_OWNER}
        />
        <ConcealToggleButton
          concealed={concealDefinitions}
          onToggle={() => setConcealDefinitions(!concealDefinitions)}
        />
        <ListFilterButton
          view={notebook.filterView}
          overlayOwner={OVERLAY_OWNER}
          open={notebook.filtersMenuOpen}
          onOpenChange={notebook.setFiltersMenuOpen}
        />
        <VocabularyAdjustPopover
          sort={notebook.sort}
          onSortChange={notebook.handleSortChange}
          columns={notebook.columns}
          overlayOwner={OVERLAY_OWNER}
        />
        <ReviewAllButton notebook={notebook} isCompact={layout === 'compact'} />
      </div>
    </ListToolbar>
  )
}
