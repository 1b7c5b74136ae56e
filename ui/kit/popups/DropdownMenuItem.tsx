/*
 * Draws a plain or destructive menu item and decides whether a click on it closes the menu.
 */
import { Menu } from '@base-ui/react/menu'
import { useContext } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { StayOpenContext, useMenuItemClass } from './menu-context'

export interface DropdownMenuItemProps extends PartProps<typeof Menu.Item> {
  readonly inset?: boolean
  readonly variant?: 'default' | 'destructive'
}

/**
 * Icons that bring a text colour class of their own keep it; the others turn destructive.
 */
const destructiveClass =
  "text-(--readable-destructive) data-highlighted:text-(--readable-destructive) [&_svg:not([class*='text-'])]:text-destructive"

export function DropdownMenuItem({
  inset,
  variant = 'default',
  closeOnClick,
  className,
  ...rest
}: DropdownMenuItemProps) {
  // Only the menu's default: an item's own closeOnClick wins, even when false. Without one, a menu
  // that stays open gives !true, so the click leaves it open.
  const staysOpen = useContext(StayOpenContext)
  return (
    <Menu.Item
      data-slot="dropdown-menu-item"
      data-inset={inset}
      data-variant={variant}
      closeOnClick={closeOnClick ?? !staysOpen}
      {...rest}
      className={mergeClassNames(
        useMenuItemClass(inset),
        variant === 'destructive' && destructiveClass,
        className,
      )}
    />
  )
}
