/*
 * Renders the item that opens a submenu and picks its opening delay from the aim of the menu
 * around it. Without that context the primitive's own delay holds.
 */
import { Menu } from '@base-ui/react/menu'
import { useContext } from 'react'
import { ChevronRightIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { useMenuItemClass } from './menu-context'
import { SubmenuAimContext } from './submenu-aim'

export interface DropdownMenuSubTriggerProps extends PartProps<typeof Menu.SubmenuTrigger> {
  readonly inset?: boolean
}

/**
 * While a submenu is open, its neighbours open at once under the pointer, unless the pointer only crosses them on
 * its way to that submenu.
 */
export function DropdownMenuSubTrigger({
  inset,
  delay,
  onPointerEnter,
  className,
  children,
  ...rest
}: DropdownMenuSubTriggerProps) {
  const aim = useContext(SubmenuAimContext)
  // Warm and not aiming gives a delay of 0; otherwise undefined leaves it to the primitive. A
  // delay from the caller wins over both.
  const switchesAtOnce = aim?.warm && !aim.aiming
  // The caller's handler is taken out of the rest props and called here, after the aim has
  // settled.
  const settleAim: DropdownMenuSubTriggerProps['onPointerEnter'] = (event) => {
    aim?.settleAim(event)
    onPointerEnter?.(event)
  }
  return (
    <Menu.SubmenuTrigger
      data-slot="dropdown-menu-sub-trigger"
      data-inset={inset}
      {...rest}
      delay={delay ?? (switchesAtOnce ? 0 : undefined)}
      onPointerEnter={settleAim}
      className={mergeClassNames(useMenuItemClass(inset), className)}
    >
      {children}
      <ChevronRightIcon className="ms-auto size-icon-md [[data-slot=dropdown-menu-value]~&]:ms-0" />
    </Menu.SubmenuTrigger>
  )
}
