import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { pillClasses } from './pill-variants'

/** A label in the shape of a pill. */
export function Pill({ className, ...rest }: ComponentPropsWithRef<'span'>) {
  return <span data-slot="pill" {...rest} className={mergeClassNames(pillClasses('static'), className)} />
}
