/*
 * Renders its children as a centred status region that screen readers announce politely and as a
 * whole; the caller's props can replace those attributes, while classes merge.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** Says, also aloud, that nothing was found. */
export function CommandEmpty({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="command-empty"
      role="status"
      aria-live="polite"
      aria-atomic="true"
      {...rest}
      className={mergeClassNames('px-4 py-6 text-center text-control text-muted-foreground', className)}
    />
  )
}
