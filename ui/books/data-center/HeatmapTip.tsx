import { useEffect, useState } from 'react'
import { afterTwoFrames } from '@/ui/kit/motion/after-two-frames'
import { Tooltip, TooltipContent } from '@/ui/kit/tooltips/tooltip'

interface HeatmapTipProps {
  readonly anchor: HTMLElement | null
  readonly label: string
  readonly isOpen: boolean
  readonly onDismiss: () => void
}

/** The one tip of all blocks: it opens in its place, and glides from there to the next block. */
export function HeatmapTip({ anchor, label, isOpen, onDismiss }: HeatmapTipProps) {
  const [glides, setGlides] = useState(false)
  useEffect(() => {
    if (!isOpen) return
    const cancel = afterTwoFrames(() => setGlides(true))
    return () => {
      cancel()
      setGlides(false)
    }
  }, [isOpen])
  return (
    <Tooltip
      open={isOpen}
      disableHoverablePopup
      onOpenChange={(_open, { reason }) => {
        // Pressing a block is no press beside the tip.
        if (reason === 'escape-key') onDismiss()
      }}
    >
      <TooltipContent
        anchor={anchor}
        positionerClassName={glides ? 'motion-fade transition-[left,top,transform]' : undefined}
        className="tabular-nums whitespace-nowrap"
      >
        {label}
      </TooltipContent>
    </Tooltip>
  )
}
