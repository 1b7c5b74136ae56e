/*
 * Renders a muted text that an auto margin pushes to the item's end, and that takes the accent
 * colour while the item is highlighted.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** What an item stands at, at its end. */
export function DropdownMenuValue({ className, ...rest }: ComponentPropsWithRef<'span'>) {
  return (
    <span
      data-slot="dropdown-menu-value"
      {...rest}
      className={mergeClassNames(
        'ms-auto ps-4 text-control-sm text-muted-foreground in-data-highlighted:text-accent-foreground',
        className,
      )}
    />
  )
}
