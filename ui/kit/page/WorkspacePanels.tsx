import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** All the room that a page has, for the panels that stand in it side by side. */
export function WorkspacePanels({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="workspace-panels"
      {...rest}
      className={mergeClassNames('size-full overflow-hidden', className)}
    />
  )
}
