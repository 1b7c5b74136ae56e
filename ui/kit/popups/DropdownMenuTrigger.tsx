/*
 * Renders the button that opens the menu, with a data-slot callers may override.
 */
import { Menu } from '@base-ui/react/menu'
import type { ComponentProps } from 'react'

export function DropdownMenuTrigger(props: ComponentProps<typeof Menu.Trigger>) {
  return <Menu.Trigger data-slot="dropdown-menu-trigger" {...props} />
}
