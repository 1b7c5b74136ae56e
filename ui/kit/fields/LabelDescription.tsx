/*
 * Renders a muted description as the element that the caller picks, a paragraph by default.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface LabelDescriptionProps extends ComponentPropsWithRef<'p'> {
  /** `span` inside a label. */
  readonly as?: 'p' | 'span' | 'div'
}

/**
 * A paragraph isn't valid inside a label; a `span` is, and gets `block` to stand on its own line.
 */
export function LabelDescription({ as: Element = 'p', className, ...rest }: LabelDescriptionProps) {
  return (
    <Element
      data-slot="label-description"
      {...rest}
      className={mergeClassNames(
        'text-balance font-normal text-control-sm text-muted-foreground',
        Element === 'span' && 'block',
        className,
      )}
    />
  )
}
