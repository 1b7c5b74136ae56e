/*
 * Draws a page's heading as an `h1`, with the caller's classes merged after the defaults.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function PageTitle({ className, ...rest }: ComponentPropsWithRef<'h1'>) {
  return (
    <h1 data-slot="page-title" {...rest} className={mergeClassNames('text-l0 text-foreground', className)} />
  )
}
