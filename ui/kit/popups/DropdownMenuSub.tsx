/*
 * Passes its props to the primitive root that holds one submenu's state.
 */
import { Menu } from '@base-ui/react/menu'
import type { ComponentProps } from 'react'

export function DropdownMenuSub(props: ComponentProps<typeof Menu.SubmenuRoot>) {
  return <Menu.SubmenuRoot {...props} />
}
