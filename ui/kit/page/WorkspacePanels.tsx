import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** The panels of a page, side by side, with a gutter around them. A page without panels reaches the window's edges. */
export function WorkspacePanels({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="workspace-panels"
      {...rest}
      className={mergeClassNames(
        'size-full overflow-hidden px-(--app-workspace-gutter) pb-(--app-workspace-gutter)',
        className,
      )}
    />
  )
}
