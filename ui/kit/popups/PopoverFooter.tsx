/*
 * Lays out a popover's closing row, with its children at the end and a gap between them.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function PopoverFooter({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="popover-footer"
      {...rest}
      className={mergeClassNames('flex items-center justify-end gap-2', className)}
    />
  )
}
