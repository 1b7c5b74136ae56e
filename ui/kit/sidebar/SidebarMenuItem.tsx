/*
 * Renders one list entry, whose props can replace the data attributes.
 */
import type { ComponentPropsWithRef } from 'react'

export function SidebarMenuItem(props: ComponentPropsWithRef<'li'>) {
  return <li data-sidebar="menu-item" data-slot="sidebar-menu-item" {...props} />
}
