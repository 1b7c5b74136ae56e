/*
 * Stacks a popover's title and description in a column with a small gap between them.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function PopoverHeader({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div data-slot="popover-header" {...rest} className={mergeClassNames('flex flex-col gap-1', className)} />
  )
}
