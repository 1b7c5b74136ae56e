import { type KeyboardEvent, type ReactNode, useEffect, useState } from 'react'
import { Tooltip, TooltipContent, type TooltipProps, TooltipTrigger } from './tooltip'

interface ToggleTipProps {
  readonly text: string
  readonly children: ReactNode
}

type TipState = 'closed' | 'open' | 'pinned'

/** The pointer or the focus opens the tip for as long as they stay; a click pins it. */
export function ToggleTip({ text, children }: ToggleTipProps) {
  const [tip, setTip] = useState<TipState>('closed')
  const isPinned = tip === 'pinned'

  useEffect(() => {
    if (!isPinned) return
    const close = () => setTip('closed')
    document.addEventListener('scroll', close, { capture: true, passive: true })
    return () => document.removeEventListener('scroll', close, { capture: true })
  }, [isPinned])

  const changeOpen: TooltipProps['onOpenChange'] = (open, details) => {
    const onlyLeft = details.reason === 'trigger-hover' || details.reason === 'trigger-focus'
    if (isPinned && onlyLeft) details.cancel()
    else setTip(open ? 'open' : 'closed')
  }

  return (
    <Tooltip escapeKey="consume" open={tip !== 'closed'} onOpenChange={changeOpen}>
      <TooltipTrigger
        type="button"
        closeOnClick={false}
        data-full-text-tip={tip === 'closed' ? 'closed' : 'open'}
        className="truncated-text-tip-trigger block w-full min-w-0 border-0 bg-transparent p-0 text-start"
        onClick={() => setTip(isPinned ? 'closed' : 'pinned')}
        onKeyDown={swallowActivation}
        onKeyUp={swallowActivation}
      >
        {children}
      </TooltipTrigger>
      <TooltipContent
        align="start"
        alignOffset={-13}
        className="max-w-[32rem] whitespace-normal text-caption"
      >
        {text}
      </TooltipContent>
    </Tooltip>
  )
}

/** The focus shows the tip already, and the row around must not take the key for its own. */
function swallowActivation(event: KeyboardEvent) {
  if (event.key !== 'Enter' && event.key !== ' ') return
  event.preventDefault()
  event.stopPropagation()
}
