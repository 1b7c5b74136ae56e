/*
 * Renders one option of a radio group in a menu: the shared item look, a check mark that shows
 * while the option is chosen, then the caller's children.
 */
import { Menu } from '@base-ui/react/menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { MenuCheckMark } from './MenuCheckMark'
import { useMenuItemClass } from './menu-context'

export interface DropdownMenuRadioItemProps extends PartProps<typeof Menu.RadioItem> {
  readonly inset?: boolean
}

export function DropdownMenuRadioItem({ inset, className, children, ...rest }: DropdownMenuRadioItemProps) {
  // The rest props may override the data attributes before them, but className comes last and is
  // merged with the shared look.
  return (
    <Menu.RadioItem
      data-slot="dropdown-menu-radio-item"
      data-inset={inset}
      {...rest}
      className={mergeClassNames(useMenuItemClass(inset), className)}
    >
      <MenuCheckMark slot="dropdown-menu-radio-item-indicator" indicator={Menu.RadioItemIndicator} />
      {children}
    </Menu.RadioItem>
  )
}
