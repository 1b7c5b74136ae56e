/*
 * Stacks the title and description of an alert dialog; `shrink-0` keeps their height when room
 * gets short.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function AlertDialogHeader({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="alert-dialog-header"
      {...rest}
      className={mergeClassNames('flex shrink-0 flex-col gap-attach text-start', className)}
    />
  )
}
