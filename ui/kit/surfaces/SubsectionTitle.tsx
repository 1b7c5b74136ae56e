/*
 * Renders a subsection heading, an `h3` by default, whose classes come from a table of variants,
 * with an optional rule after the text.
 */
import type { ComponentPropsWithRef, ElementType } from 'react'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'

interface SubsectionTitleProps extends ComponentPropsWithRef<'h3'> {
  readonly as?: ElementType
  readonly variant?: 'default' | 'nested' | 'reading'
  /** A hairline from the text to the end of the line. */
  readonly withRule?: boolean
}

/**
 * `withRule` has no entry for false, which adds nothing. The rule is a pseudo-element that grows
 * into the space the text leaves.
 */
const subsectionTitleClasses = defineVariantClasses('text-foreground', {
  variants: {
    variant: {
      default: 'text-l3',
      nested: 'text-reading font-semibold',
      reading: 'text-section',
    },
    withRule: {
      true: 'flex items-center gap-3 after:h-px after:min-w-4 after:flex-1 after:bg-border',
    },
  },
})

export function SubsectionTitle({
  as: Element = 'h3',
  variant = 'default',
  withRule = false,
  className,
  ...rest
}: SubsectionTitleProps) {
  // The default variant and a missing rule write no data attribute.
  return (
    <Element
      data-slot="subsection-title"
      data-variant={variant === 'default' ? undefined : variant}
      data-with-rule={withRule ? '' : undefined}
      {...rest}
      className={subsectionTitleClasses({ variant, withRule, className })}
    />
  )
}
