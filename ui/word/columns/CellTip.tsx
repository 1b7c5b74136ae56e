import type { ReactElement } from 'react'
import { Tooltip } from '@/ui/kit/tooltips/Tooltip'
import { TooltipContent } from '@/ui/kit/tooltips/TooltipContent'
import { TooltipTrigger } from '@/ui/kit/tooltips/TooltipTrigger'

interface CellTipProps {
  readonly text: string
  readonly children: ReactElement
}

/** Shows the text above a mark of a list while the pointer is on it. */
export function CellTip({ text, children }: CellTipProps) {
  return (
    <Tooltip>
      <TooltipTrigger render={children} />
      <TooltipContent>{text}</TooltipContent>
    </Tooltip>
  )
}
