import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** The row of controls above a list; pills in it are as high as its buttons. */
export function ListToolbar({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      role="toolbar"
      data-slot="list-toolbar"
      {...rest}
      className={mergeClassNames(
        'flex h-control-md items-center gap-2 [--pill-height:var(--spacing-control-md)]',
        className,
      )}
    />
  )
}
