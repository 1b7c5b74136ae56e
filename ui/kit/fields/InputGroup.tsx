/*
 * Draws the frame that an input and its addons share, so that one border and ring go around them
 * all. Its state is read from its descendants by CSS `:has()`: a focused input lights the ring,
 * `aria-invalid` switches to the destructive colour, and a block-aligned addon stacks the content
 * in a column.
 */
import type { ComponentPropsWithRef } from 'react'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface InputGroupProps extends ComponentPropsWithRef<'div'> {
  readonly size?: 'default' | 'sm'
}

/** One frame around an input and what belongs to it. */
export function InputGroup({ size = 'default', className, ...rest }: InputGroupProps) {
  // `InputGroupAddon` finds this frame by its `data-slot` to focus the input, so a caller's own
  // `data-slot` would break that.
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset would say that this is a part of a form
    <div
      role="group"
      data-slot="input-group"
      data-size={size}
      {...rest}
      className={mergeClassNames(
        controlSurfaceInteractiveClass,
        'flex h-control-md w-full min-w-0 items-center border transition-[color,border-color,box-shadow]',
        'not-has-aria-invalid:has-[input:focus-visible]:border-ring has-[input:focus-visible]:ring-3 has-[input:focus-visible]:ring-(--focus-ring)',
        'has-aria-invalid:border-destructive not-has-[input:focus-visible]:has-aria-invalid:ring-3 not-has-[input:focus-visible]:has-aria-invalid:ring-destructive/20 dark:not-has-[input:focus-visible]:has-aria-invalid:ring-destructive/40',
        'has-data-[align=block-end]:h-auto has-data-[align=block-end]:flex-col has-data-[align=block-start]:h-auto has-data-[align=block-start]:flex-col',
        className,
      )}
    />
  )
}
