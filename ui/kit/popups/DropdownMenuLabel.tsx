/*
 * Draws the heading of a menu group. It must stand inside a group, because Base UI's GroupLabel
 * registers itself there as the group's name.
 */
import { Menu } from '@base-ui/react/menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface DropdownMenuLabelProps extends PartProps<typeof Menu.GroupLabel> {
  readonly inset?: boolean
}

/** Names the group it stands in. */
export function DropdownMenuLabel({ inset, className, ...rest }: DropdownMenuLabelProps) {
  // The inset replaces only the padding at the start, and the caller's classes come last.
  return (
    <Menu.GroupLabel
      data-slot="dropdown-menu-label"
      data-inset={inset}
      {...rest}
      className={mergeClassNames(
        'px-control-inset-sm py-1 font-medium text-control-sm text-muted-foreground',
        inset && 'ps-7',
        className,
      )}
    />
  )
}
