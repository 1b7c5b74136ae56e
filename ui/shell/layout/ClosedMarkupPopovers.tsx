import type { ReactNode } from 'react'
import { createPopoverHandle } from '@/ui/kit/popups/popover'
import { type MarkupPopoverController, MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'

const handle = createPopoverHandle()

const refusesAll: MarkupPopoverController = {
  getHandle: () => handle,
  openFromTrigger: () => false,
}

/** Lets links stand in texts while nothing opens behind them. `MarkupPopoverProvider` of `ui/roots/explorer` takes its place. */
export function ClosedMarkupPopovers({ children }: { readonly children: ReactNode }) {
  return <MarkupPopoverControllerContext value={refusesAll}>{children}</MarkupPopoverControllerContext>
}
