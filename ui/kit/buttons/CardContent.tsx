/*
 * Pads its children sideways by the `--card-spacing` inherited from an enclosing card, so one size
 * governs both.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function CardContent({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div data-slot="card-content" {...rest} className={mergeClassNames('px-(--card-spacing)', className)} />
  )
}
