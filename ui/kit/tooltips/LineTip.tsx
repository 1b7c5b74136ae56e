import { type ReactElement, type RefObject, useLayoutEffect, useState } from 'react'
import { Tooltip, TooltipContent, TooltipTrigger } from './tooltip'

interface LineTipProps {
  readonly text: string
  readonly line: ReactElement
  readonly lineRef: RefObject<HTMLElement | null>
}

const controls = 'a, button, [role=option], [role^=menuitem]'

/** Shows the text while the pointer or the keyboard is on its line. In a control, the keyboard stops at that alone. */
export function LineTip({ text, line, lineRef }: LineTipProps) {
  const [isStop, setIsStop] = useState(false)
  useLayoutEffect(() => setIsStop(!lineRef.current?.closest(controls)), [lineRef])
  return (
    <Tooltip>
      <TooltipTrigger render={line} className="rounded-xs" tabIndex={isStop ? 0 : undefined} />
      <TooltipContent className="max-w-[32rem] whitespace-normal">{text}</TooltipContent>
    </Tooltip>
  )
}
