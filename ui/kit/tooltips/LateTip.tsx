import { cloneElement, type ReactElement, type Ref, useEffect, useRef, useState } from 'react'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'
import { Tooltip, TooltipContent, TooltipTrigger } from './tooltip'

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
    const listening = new AbortController()
    const waitAfter = (...events: readonly string[]) => {
      for (const event of events)
        element.addEventListener(event, wait, { signal: listening.signal, once: true })
    }
    let cancel = () => {}
    const wait = () => {
      cancel()
      cancel = whenAtRest(() => {
        // With its tip it is another element, which would lose the focus, and the second half of a click.
        if (document.activeElement === element) waitAfter('blur')
        // A dialog over the page may have to hand the focus back to it.
        else if (element.closest('[inert], [aria-hidden=true]')) waitAfter('focus', 'pointerenter')
        else setHasTip(true)
      })
    }
    wait()
    return () => {
      cancel()
      listening.abort()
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
