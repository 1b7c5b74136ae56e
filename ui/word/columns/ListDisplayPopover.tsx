import type { ReactNode } from 'react'

export interface ListDisplayPopoverProps {
  readonly children: ReactNode
  readonly className?: string
  readonly triggerLabel?: string
  readonly triggerIcon?: ReactNode
  readonly overlayOwner?: string
  readonly open?: boolean
  readonly onOpenChange?: (open: boolean) => void
}

export function ListDisplayPopover(_props: ListDisplayPopoverProps) {
  return null // NOT BUILT
}
