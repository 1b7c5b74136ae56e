import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SeparatorProps extends ComponentPropsWithRef<'hr'> {
  readonly orientation?: 'horizontal' | 'vertical'
}

/** A hairline between things that stand one under another, or side by side. */
export function Separator({ orientation = 'horizontal', className, ...rest }: SeparatorProps) {
  return (
    <hr
      data-slot="separator"
      aria-orientation={orientation}
      {...rest}
      className={mergeClassNames(
        'shrink-0 border-0 bg-border',
        orientation === 'horizontal' ? 'h-px w-full' : 'h-auto w-px self-stretch',
        className,
      )}
    />
  )
}
