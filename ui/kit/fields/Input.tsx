/*
 * Renders a native input with the kit's surface, size and focus styles. Caller props come after
 * the data attributes and can replace them, while `className` is merged in last.
 */
import type { ComponentPropsWithRef } from 'react'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'

/**
 * The native `size`, a width in characters, is left out so that the name can stand for height and
 * text size.
 */
export interface InputProps extends Omit<ComponentPropsWithRef<'input'>, 'size'> {
  readonly size?: 'default' | 'sm'
}

export function Input({ size = 'default', className, ...rest }: InputProps) {
  return (
    <input
      data-slot="input"
      data-size={size}
      {...rest}
      className={mergeClassNames(
        controlSurfaceInteractiveClass,
        'w-full min-w-0 border px-control-inset-lg transition-[color,border-color,box-shadow] placeholder:text-muted-foreground disabled:pointer-events-none disabled:opacity-50',
        size === 'sm' ? 'h-control-sm text-control' : 'h-control-md text-body',
        focusRingClass,
        invalidRingClass,
        className,
      )}
    />
  )
}
