import { cloneElement, type ReactElement, type Ref, useEffect, useRef, useState } from 'react'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'
import { Tooltip } from './Tooltip'
import { TooltipContent } from './TooltipContent'
import { TooltipTrigger } from './TooltipTrigger'

/** An element that can be found on the page. */
export type TippedElement = ReactElement<{ readonly ref?: Ref<HTMLElement> }>

interface LateTipProps {
  readonly text: string
  readonly children: TippedElement
}

/** A tip on what lists draw by the dozen: none has it before the list has come to rest. */
export function LateTip({ text, children }: LateTipProps) {
  const elementRef = useRef<HTMLElement>(null)
  const [hasTip, setHasTip] = useState(false)

  useEffect(() => {
    const element = elementRef.current
    if (hasTip || !element) return
    let cancel = () => {}
    const wait = () => {
      cancel = whenAtRest(() => {
        // With its tip it is another element, which would lose the focus, and the second half of a click.
        if (document.activeElement === element) element.addEventListener('blur', wait, { once: true })
        else setHasTip(true)
      })
    }
    wait()
    return () => {
      cancel()
      element.removeEventListener('blur', wait)
    }
  }, [hasTip])

  if (!hasTip || text === '') return cloneElement(children, { ref: elementRef })
  return (
    <Tooltip>
      <TooltipTrigger render={children} />
      <TooltipContent>{text}</TooltipContent>
    </Tooltip>
  )
}
