import { Menu } from '@base-ui/react/menu'
import type { ComponentProps } from 'react'
import { StayOpenContext } from './menu-context'

export interface DropdownMenuProps extends ComponentProps<typeof Menu.Root> {
  /** For menus in which several things are chosen one after another. */
  readonly stayOpenOnItemClick?: boolean
}

export function DropdownMenu({ stayOpenOnItemClick = false, ...rest }: DropdownMenuProps) {
  return (
    <StayOpenContext value={stayOpenOnItemClick}>
      <Menu.Root {...rest} />
    </StayOpenContext>
  )
}
