/*
 * Gives the library's `PanelGroup` its flex layout and the storage from `getSafeStorage`; `rest`
 * is spread after `storage`, so a caller can pass another, while `className` is merged with the
 * base classes.
 */
import type { ComponentProps } from 'react'
import { PanelGroup } from 'react-resizable-panels'
import { getSafeStorage } from '@/ui/core/storage/safe-storage'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** Panels that share its room. With `autoSaveId` it remembers how. */
export function ResizablePanelGroup({ className, ...rest }: ComponentProps<typeof PanelGroup>) {
  return (
    <PanelGroup
      data-slot="resizable-panel-group"
      storage={getSafeStorage('local')}
      {...rest}
      className={mergeClassNames('flex size-full data-[panel-group-direction=vertical]:flex-col', className)}
    />
  )
}
