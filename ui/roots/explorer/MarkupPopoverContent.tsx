import type { ComponentProps, ReactNode } from 'react'
import type { PopoverContent } from '@/ui/kit/popups/popover'
import type { MarkupPopoverLayer, MarkupPopoverRequest } from '@/ui/word/links/markup-popover'

type Placement = ComponentProps<typeof PopoverContent>

export interface BreadcrumbStep {
  readonly title: string
  readonly current: boolean
  readonly onNavigate?: (() => void) | undefined
}

export interface MarkupPopoverContentProps {
  readonly target: Omit<MarkupPopoverRequest, 'onDismiss'>
  readonly layer: Exclude<MarkupPopoverLayer, 'page'>
  readonly anchor: Placement['anchor']
  readonly positionAlign: Placement['align']
  readonly positionSide?: Placement['side']
  readonly open: boolean
  /** False: the close button was pressed. */
  readonly onOpenChange: (open: boolean) => void
  readonly onCloseAll: () => void
  readonly breadcrumb?: readonly BreadcrumbStep[]
  /** Goes one step back in the chain. */
  readonly onBack?: (() => void) | undefined
  readonly limitHintVisible?: boolean
  readonly finalFocus?: Placement['finalFocus']
  /** The popover beside this one. */
  readonly nestedPopoverSlot?: ReactNode
}

/** NOT BUILT */
export function MarkupPopoverContent({ nestedPopoverSlot }: MarkupPopoverContentProps) {
  return nestedPopoverSlot
}
