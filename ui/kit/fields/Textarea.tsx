/*
 * Draws a native textarea on the surface that controls share. Its height follows the text through
 * the CSS `field-sizing`, without any script, and `min-h-16` keeps an empty one from collapsing to
 * a single line.
 */
import type { ComponentPropsWithRef } from 'react'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { defineVariantClasses } from '@/ui/kit/theme/class-names'
import { disabledClass, focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'

/**
 * The keys are also the permitted values of `size`, as the props derive their type from them; a
 * new entry here is all that a new size needs. The default changes its text style from the `md`
 * breakpoint on.
 */
const sizes = {
  default: 'text-l2 font-normal md:text-body',
  reading: 'text-reading',
  sm: 'text-control',
  xs: 'text-control-sm',
} as const

const textareaClasses = defineVariantClasses(
  [
    controlSurfaceInteractiveClass,
    'field-sizing-content min-h-16 w-full border px-control-inset-lg py-2 transition-[color,border-color,box-shadow] placeholder:text-muted-foreground',
    focusRingClass,
    invalidRingClass,
    disabledClass,
  ],
  { variants: { size: sizes }, defaultVariants: { size: 'default' } },
)

export interface TextareaProps extends ComponentPropsWithRef<'textarea'> {
  readonly size?: keyof typeof sizes
}

/** Several lines of text; it grows with them. */
export function Textarea({ size = 'default', className, ...rest }: TextareaProps) {
  return (
    <textarea
      data-slot="textarea"
      data-size={size}
      {...rest}
      className={textareaClasses({ size, className })}
    />
  )
}
