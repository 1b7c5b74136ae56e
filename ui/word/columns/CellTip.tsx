import { cloneElement, type PointerEventHandler, type ReactElement, useEffect, useState } from 'react'
import { isOverlayGroupWarm, WarmOpenGroup } from '@/ui/kit/motion/warm-open'
import { Tooltip } from '@/ui/kit/tooltips/Tooltip'
import { TooltipContent } from '@/ui/kit/tooltips/TooltipContent'

/** An element that passes its handlers on to the page. */
export type CellMark = ReactElement<{
  onPointerEnter?: PointerEventHandler
  onPointerLeave?: PointerEventHandler
}>

interface CellTipProps {
  readonly text: string
  readonly children: CellMark
}

/**
 * Shows the text above a mark of a list while the pointer is on it. A tooltip costs far more than the mark itself, and
 * many rows appear at once while scrolling, so there is none until the pointer comes.
 */
export function CellTip({ text, children }: CellTipProps) {
  const [pointedAt, setPointedAt] = useState<Element | null>(null)
  return (
    <>
      {cloneElement(children, {
        onPointerEnter: ({ currentTarget }) => setPointedAt(currentTarget),
        onPointerLeave: () => setPointedAt(null),
      })}
      {pointedAt && <TipAbove anchor={pointedAt} text={text} />}
    </>
  )
}

const OPEN_DELAY_MS = 600
const GROUP = 'cell-tip'

function TipAbove({ anchor, text }: { readonly anchor: Element; readonly text: string }) {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    // Who reads one mark after the other doesn't wait again for each.
    const timer = setTimeout(() => setIsOpen(true), isOverlayGroupWarm(GROUP) ? 0 : OPEN_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Tooltip open={isOpen} onOpenChange={setIsOpen}>
      <TooltipContent anchor={anchor}>
        <WarmOpenGroup group={GROUP}>{() => text}</WarmOpenGroup>
      </TooltipContent>
    </Tooltip>
  )
}
