/*
 * Lists the tabs it is given as radio items and sends a choice through the same context that the
 * row reads, so the menu keeps no selection of its own.
 */
import {
  DropdownMenuContent,
  DropdownMenuRadioGroup,
  DropdownMenuRadioItem,
} from '@/ui/kit/popups/dropdown-menu'
import type { OverflowTabItem } from './overflow-tab-item'
import { useOverflowTabs } from './overflow-tabs-context'

interface OverflowMenuProps {
  readonly menuId: string
  readonly items: readonly OverflowTabItem[]
  readonly lang: string | undefined
}

/** The tabs that the row has no room for. */
export function OverflowMenu({ menuId, items, lang }: OverflowMenuProps) {
  // The list draws this menu, so an error about a missing OverflowTabs names the list. If the
  // selected tab has its place in the row, no item here is checked.
  const { value, onValueChange } = useOverflowTabs('OverflowTabsList')
  return (
    <DropdownMenuContent align="start" data-overflow-menu={menuId}>
      <DropdownMenuRadioGroup value={value} onValueChange={onValueChange}>
        {items.map((item) => (
          <DropdownMenuRadioItem key={item.value} value={item.value} closeOnClick>
            <span lang={lang}>{item.label}</span>
          </DropdownMenuRadioItem>
        ))}
      </DropdownMenuRadioGroup>
    </DropdownMenuContent>
  )
}
