/*
 * Draws a menu item that can be ticked, with its check mark ahead of the label. It does not read
 * StayOpenContext as DropdownMenuItem does, so a closeOnClick from the caller goes straight to
 * Base UI. The caller's classes are merged after the shared item classes.
 */
import { Menu } from '@base-ui/react/menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { MenuCheckMark } from './MenuCheckMark'
import { useMenuItemClass } from './menu-context'

export interface DropdownMenuCheckboxItemProps extends PartProps<typeof Menu.CheckboxItem> {
  readonly inset?: boolean
}

export function DropdownMenuCheckboxItem({
  inset,
  className,
  children,
  ...rest
}: DropdownMenuCheckboxItemProps) {
  return (
    <Menu.CheckboxItem
      data-slot="dropdown-menu-checkbox-item"
      data-inset={inset}
      {...rest}
      className={mergeClassNames(useMenuItemClass(inset), className)}
    >
      <MenuCheckMark slot="dropdown-menu-checkbox-item-indicator" indicator={Menu.CheckboxItemIndicator} />
      {children}
    </Menu.CheckboxItem>
  )
}
