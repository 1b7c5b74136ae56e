/*
 * Marks a Base UI radio group with a data-slot; value and change handler pass through.
 */
import { Menu } from '@base-ui/react/menu'
import type { ComponentProps } from 'react'

export function DropdownMenuRadioGroup(props: ComponentProps<typeof Menu.RadioGroup>) {
  return <Menu.RadioGroup data-slot="dropdown-menu-radio-group" {...props} />
}
