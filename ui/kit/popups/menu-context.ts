import { createContext, useContext } from 'react'

export type MenuSize = 'default' | 'sm'

/** A submenu is as large as the menu around it, unless it says otherwise. */
export const MenuSizeContext = createContext<MenuSize>('default')

/** Whether items leave the menu open when they are clicked. */
export const StayOpenContext = createContext(false)

const itemClass = [
  'relative flex min-h-control-md cursor-default select-none items-center gap-1.5 rounded-md px-control-inset-sm py-1 outline-none',
  'data-highlighted:bg-surface-popover-accent data-highlighted:text-accent-foreground data-popup-open:bg-surface-popover-accent',
  'data-disabled:pointer-events-none data-disabled:opacity-50',
  "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-icon-md [&_svg:not([class*='text-'])]:text-muted-foreground",
].join(' ')

/** Lines texts without an icon up with those behind one, whatever the size of the text. */
export const menuInsetClass =
  'ps-[calc(var(--spacing-control-inset-sm)+var(--spacing-icon-md)+--spacing(1.5))]'

/** The look that all items of a menu share. */
export function useMenuItemClass(inset: boolean | undefined): string {
  const size = useContext(MenuSizeContext)
  return `${itemClass} ${size === 'sm' ? 'text-control-sm' : 'text-control'} ${inset ? menuInsetClass : ''}`
}
