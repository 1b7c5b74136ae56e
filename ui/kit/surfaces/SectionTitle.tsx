/*
 * Renders a section heading, an `h2` unless `as` says otherwise; the caller can override the slot
 * name, and added classes are merged with the heading's own.
 */
import type { ComponentPropsWithRef, ElementType } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SectionTitleProps extends ComponentPropsWithRef<'h2'> {
  readonly as?: ElementType
}

export function SectionTitle({ as: Element = 'h2', className, ...rest }: SectionTitleProps) {
  return (
    <Element
      data-slot="section-title"
      {...rest}
      className={mergeClassNames('text-l1 text-foreground', className)}
    />
  )
}
