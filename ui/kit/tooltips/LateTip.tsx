import { cloneElement, type ReactElement, type Ref, useEffect, useRef, useState } from 'react'
import { whenStaying } from '@/ui/kit/surfaces/when-staying'
import { Tooltip } from './Tooltip'
import { TooltipContent } from './TooltipContent'
import { TooltipTrigger } from './TooltipTrigger'

/** An element that can be found on the page. */
export type TippedElement = ReactElement<{ readonly ref?: Ref<HTMLElement> }>

interface LateTipProps {
  readonly text: string
  readonly children: TippedElement
}

/** A tip on what lists draw by the dozen: no element has one before it has been there for a moment. */
export function LateTip({ text, children }: LateTipProps) {
  const elementRef = useRef<HTMLElement>(null)
  const [hasTip, setHasTip] = useState(false)

  useEffect(() => {
    if (hasTip) return
    let cancel = () => {}
    const wait = () => {
      cancel = whenStaying(() => {
        // With its tip it is another element, which would lose the focus or half a click.
        if (elementRef.current?.matches(':active, :focus')) wait()
        else setHasTip(true)
      })
    }
    wait()
    return () => cancel()
  }, [hasTip])

  if (!hasTip) return cloneElement(children, { ref: elementRef })
  return (
    <Tooltip>
      <TooltipTrigger render={children} />
      <TooltipContent>{text}</TooltipContent>
    </Tooltip>
  )
}
