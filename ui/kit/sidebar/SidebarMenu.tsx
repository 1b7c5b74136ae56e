/*
 * Renders the column of entries as a list; props passed in can replace the data attributes, while
 * `className` is merged.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function SidebarMenu({ className, ...rest }: ComponentPropsWithRef<'ul'>) {
  return (
    <ul
      data-sidebar="menu"
      data-slot="sidebar-menu"
      {...rest}
      className={mergeClassNames('flex min-w-0 flex-col gap-1', className)}
    />
  )
}
