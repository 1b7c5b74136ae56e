/*
 * Turns a list's filter dimensions into one menu: a submenu of options for each, then a row that
 * clears them all. The filter state stays in `view`; this component only reads it and passes
 * `clearFilters` on.
 */
import { DropdownMenuSeparator } from '@/ui/kit/popups/dropdown-menu'
import { ListFilterClearAll } from './ListFilterClearAll'
import { ListFilterMenu, type ListFilterMenuProps } from './ListFilterMenu'
import { ListFilterOptions } from './ListFilterOptions'
import { ListFilterSubmenu } from './ListFilterSubmenu'
import type { ListViewState } from './list-filters'

export interface ListFilterButtonProps
  extends Pick<ListFilterMenuProps, 'triggerLabel' | 'overlayOwner' | 'open' | 'onOpenChange'> {
  readonly view: Pick<ListViewState<unknown>, 'dimensions' | 'activeCount' | 'clearFilters'>
  /**
   * Left out, it arrives as undefined children, and `ListFilterClearAll` falls back to its own
   * text.
   */
  readonly clearLabel?: string
}

/** Opens the filters of a list, where it has any. */
export function ListFilterButton({ view, clearLabel, ...menu }: ListFilterButtonProps) {
  // Without dimensions the menu would hold nothing but the clearing row.
  if (view.dimensions.length === 0) return null
  return (
    <ListFilterMenu activeCount={view.activeCount} {...menu}>
      {view.dimensions.map((filter) => (
        <ListFilterSubmenu
          key={filter.key}
          icon={filter.icon}
          label={filter.label}
          valueLabel={filter.valueLabel}
        >
          <ListFilterOptions filter={filter} />
        </ListFilterSubmenu>
      ))}
      <DropdownMenuSeparator />
      <ListFilterClearAll onAction={view.clearFilters}>{clearLabel}</ListFilterClearAll>
    </ListFilterMenu>
  )
}
