/*
 * Draws a thin line between menu items, with negative side margins that widen it into the padding
 * around the items.
 */
import { Menu } from '@base-ui/react/menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function DropdownMenuSeparator({ className, ...rest }: PartProps<typeof Menu.Separator>) {
  return (
    <Menu.Separator
      data-slot="dropdown-menu-separator"
      {...rest}
      className={mergeClassNames('-mx-1 my-1 h-px bg-border', className)}
    />
  )
}
