import type { ReactNode } from 'react'
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import { createPopoverHandle } from '@/ui/kit/popups/popover'
import { type MarkupPopoverController, MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'

export interface LockedTarget {
  readonly targetType: MarkupTargetType
  readonly targetId: string
}

export interface MarkupPopoverProviderProps {
  readonly children: ReactNode
  /** What no link inside may open, such as the root whose view this is. */
  readonly lockedTargets?: readonly LockedTarget[]
}

const handle = createPopoverHandle()
const refusesAll: MarkupPopoverController = { getHandle: () => handle, openFromTrigger: () => false }

/** NOT BUILT */
export function MarkupPopoverProvider({ children }: MarkupPopoverProviderProps) {
  return <MarkupPopoverControllerContext value={refusesAll}>{children}</MarkupPopoverControllerContext>
}
