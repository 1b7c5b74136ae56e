/*
 * Lays out the controls over the word list: search, concealing, filters, and a popover for sort
 * order and columns. It holds no state of its own. Search text, filters and sorting come from the
 * filter hook of the parent, columns from the preferences, and concealing from a hook of the list
 * view.
 */
import type { RefObject } from 'react'
import { ConcealToggleButton } from '@/ui/kit/lists/ConcealToggleButton'
import { ListFilterButton } from '@/ui/kit/lists/ListFilterButton'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { ListToolbarFilledSearch } from '@/ui/kit/lists/ListToolbarSearch'
import { Separator } from '@/ui/kit/surfaces/Separator'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { DisplaySelectRow } from '@/ui/word/columns/DisplaySelectRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'
import type { ColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import {
  DEFAULT_RECAP_SORT,
  parseRecapSort,
  recapSortOptions,
  recapWordListView,
} from './recap-word-list-view'
import type { useRecapWordFilters } from './use-recap-word-filters'

interface RecapListToolbarProps {
  /**
   * The whole result of the hook is handed in, so the toolbar and the list below it work on the
   * same search, filters and order.
   */
  readonly list: ReturnType<typeof useRecapWordFilters>
  readonly columns: ColumnPreferences
  /**
   * Owned by the parent, which also gives it to the keyboard handling of the list.
   */
  readonly searchRef: RefObject<HTMLInputElement | null>
}

export function RecapListToolbar({ list, columns, searchRef }: RecapListToolbarProps) {
  // Read here and not passed in as a prop, unlike the filters and columns.
  const [isConcealed, setConcealed] = recapWordListView.useConceal()
  // The select hands back a plain value that has to be parsed before it becomes the sort order;
  // one that doesn't parse turns into the default order.
  const { searchQuery, setSearchQuery, view, sortBy, setSortBy } = list
  return (
    <ListToolbar aria-label="单词列表工具栏">
      <ListToolbarFilledSearch
        inputRef={searchRef}
        ariaLabel="搜索单词"
        placeholder="搜索单词"
        value={searchQuery}
        onValueChange={setSearchQuery}
      />
      <div className="flex shrink-0 items-center">
        <ConcealToggleButton concealed={isConcealed} onToggle={() => setConcealed(!isConcealed)} />
        <ListFilterButton view={view} />
        <ListDisplayPopover>
          <DisplaySelectRow
            label="排序"
            value={sortBy}
            options={recapSortOptions}
            onValueChange={(value) => setSortBy(parseRecapSort(value) ?? DEFAULT_RECAP_SORT)}
          />
          <Separator />
          <ColumnVisibilityPills columns={columns} />
          <Separator />
          <DisplayResetRow
            onAction={() => {
              // The reset covers what the popover offers, order and columns. Search text, filters
              // and concealing are not touched by it.
              setSortBy(DEFAULT_RECAP_SORT)
              columns.reset()
            }}
          />
        </ListDisplayPopover>
      </div>
    </ListToolbar>
  )
}
