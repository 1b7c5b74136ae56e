/*
 * Lays out the controls above the sample list: the switch between views at the start, and search,
 * concealing, filters and column display pushed to the end. It keeps no state of its own; each
 * control shows a value from the props and reports changes to the owner, which has to pass the new
 * value back in.
 */
import { ConcealToggleButton } from '@/ui/kit/lists/ConcealToggleButton'
import { ListFilterButton } from '@/ui/kit/lists/ListFilterButton'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { ListToolbarExpandableSearch } from '@/ui/kit/lists/ListToolbarSearch'
import type { ListViewState } from '@/ui/kit/lists/list-filters'
import { PreviewWordViewSwitch, type WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { Separator } from '@/ui/kit/surfaces/Separator'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'
import type { ColumnPreferences } from '@/ui/word/columns/use-column-preferences'

interface SampleListToolbarProps {
  /**
   * The type of the rows stays unknown, as the toolbar handles only the query and the filters,
   * never a row.
   */
  readonly list: ListViewState<unknown>
  /**
   * The pills and the reset in the popover work on this same object, so a reset shows in the
   * pills.
   */
  readonly columns: ColumnPreferences
  readonly view: WordView
  readonly onViewChange: (view: WordView) => void
  /**
   * The button reports the opposite of this value, so an outdated one would make a click do
   * nothing.
   */
  readonly concealed: boolean
  readonly onConcealedChange: (concealed: boolean) => void
}

export function SampleListToolbar({
  list,
  columns,
  view,
  onViewChange,
  concealed,
  onConcealedChange,
}: SampleListToolbarProps) {
  return (
    <ListToolbar aria-label="单词工具栏">
      <PreviewWordViewSwitch view={view} onViewChange={onViewChange} />
      <div className="ms-auto flex items-center gap-1">
        <ListToolbarExpandableSearch
          ariaLabel="搜索单词"
          placeholder="搜索单词"
          maxLength={100}
          value={list.searchQuery}
          onValueChange={list.setSearchQuery}
        />
        <ConcealToggleButton concealed={concealed} onToggle={() => onConcealedChange(!concealed)} />
        <ListFilterButton view={list} />
        <ListDisplayPopover>
          <ColumnVisibilityPills columns={columns} />
          <Separator />
          <DisplayResetRow onAction={columns.reset} />
        </ListDisplayPopover>
      </div>
    </ListToolbar>
  )
}
