/*
 * Lines up a dialog's buttons at its end; the caller's classes are merged in after the layout.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function DialogFooter({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="dialog-footer"
      {...rest}
      className={mergeClassNames('flex items-center justify-end gap-2', className)}
    />
  )
}
