import type { ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { SlidersIcon } from '@/ui/kit/icons/icons'
import { useInWidthFitChannel } from '@/ui/kit/page/use-width-fit-report'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

export interface ListDisplayPopoverProps {
  readonly children: ReactNode
  readonly className?: string
  readonly triggerLabel?: string
  readonly triggerIcon?: ReactNode
  /** The toolbar that counts focus inside the popover as its own, although the popover lies elsewhere. */
  readonly overlayOwner?: string
  readonly open?: boolean
  readonly onOpenChange?: (open: boolean) => void
}

/** What a list shows, and in which order, for the learner to choose. */
export function ListDisplayPopover({
  children,
  className,
  triggerLabel = '调整',
  triggerIcon = <SlidersIcon />,
  overlayOwner,
  open,
  onOpenChange,
}: ListDisplayPopoverProps) {
  // The page may change its width for a column shown from here, and the popover would wander along.
  const pageMayMove = useInWidthFitChannel()
  const trigger = (
    <Button
      variant="ghost"
      size="icon"
      aria-label={triggerLabel}
      data-overlay-owner={overlayOwner}
      className={mergeClassNames('shrink-0 self-center', className)}
    />
  )
  return (
    <Popover open={open} onOpenChange={(next) => onOpenChange?.(next)}>
      <Tooltip>
        <TooltipTrigger render={<PopoverTrigger render={trigger} />}>{triggerIcon}</TooltipTrigger>
        <TooltipContent>{triggerLabel}</TooltipContent>
      </Tooltip>
      <PopoverContent
        align="end"
        aria-label={triggerLabel}
        data-overlay-owner={overlayOwner}
        disableAnchorTracking={pageMayMove}
      >
        {children}
      </PopoverContent>
    </Popover>
  )
}
