/*
 * Marks a Base UI menu group with a data-slot that callers may override.
 */
import { Menu } from '@base-ui/react/menu'
import type { ComponentProps } from 'react'

export function DropdownMenuGroup(props: ComponentProps<typeof Menu.Group>) {
  return <Menu.Group data-slot="dropdown-menu-group" {...props} />
}
