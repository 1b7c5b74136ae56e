/*
 * Stacks a dialog's title and description. Dialogs with a corner button find it by its `data-slot`
 * to pad its end.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function DialogHeader({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="dialog-header"
      {...rest}
      className={mergeClassNames('flex flex-col gap-attach', className)}
    />
  )
}
