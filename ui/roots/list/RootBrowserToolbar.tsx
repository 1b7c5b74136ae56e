/*
 * Draws the bar above the root list: the tabs of the root types, a button that conceals, and a
 * popover with the order and the columns. It reads and writes the concealment itself through the
 * shared view state, while order and columns come from the parent, which has more to do when the
 * order changes. The tabs get neither a value nor a handler here; these belong to the OverflowTabs
 * that RootList puts around the bar.
 */
import { ConcealToggleButton } from '@/ui/kit/lists/ConcealToggleButton'
import { ListToolbar } from '@/ui/kit/lists/ListToolbar'
import { Separator } from '@/ui/kit/surfaces/Separator'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { ColumnVisibilityPills } from '@/ui/word/columns/ColumnVisibilityPills'
import { DisplayResetRow } from '@/ui/word/columns/DisplayResetRow'
import { DisplaySelectRow } from '@/ui/word/columns/DisplaySelectRow'
import { ListDisplayPopover } from '@/ui/word/columns/ListDisplayPopover'
import type { ColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { rootTypeNames } from '@/ui/word/labels/root-type'
import {
  browsedRootTypes,
  parseRootSort,
  type RootSort,
  rootSortOptions,
  useRootBrowserViewState,
} from './browser-view-state'

const typeTabs = browsedRootTypes.map((type) => ({ value: type, label: rootTypeNames[type] }))

interface RootBrowserToolbarProps {
  readonly sort: RootSort
  /**
   * Gets 'default' if the chosen value is none of the known orders.
   */
  readonly onSortChange: (sort: RootSort) => void
  readonly columns: ColumnPreferences
}

/** Stands in the tabs of the types. */
export function RootBrowserToolbar({ sort, onSortChange, columns }: RootBrowserToolbarProps) {
  const { isConcealed, setConcealed } = useRootBrowserViewState()
  return (
    <ListToolbar data-slot="root-browser-toolbar" aria-label="词根列表工具栏">
      <OverflowTabsList fill items={typeTabs} aria-label="词根类型" moreLabel="更多词根类型" />
      <ConcealToggleButton concealed={isConcealed} onToggle={() => setConcealed(!isConcealed)} />
      <ListDisplayPopover>
        <DisplaySelectRow
          label="排序"
          value={sort}
          options={rootSortOptions}
          onValueChange={(value) => onSortChange(parseRootSort(value) ?? 'default')}
        />
        <Separator />
        <ColumnVisibilityPills columns={columns} />
        <Separator />
        <DisplayResetRow
          onAction={() => {
            // Goes through the parent like a choice by hand, so that the list hears of it too. The
            // type and the concealment stay as they are.
            onSortChange('default')
            columns.reset()
          }}
        />
      </ListDisplayPopover>
    </ListToolbar>
  )
}
