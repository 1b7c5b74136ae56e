import { Tooltip as TooltipPrimitive } from '@base-ui/react/tooltip'
import { useRef } from 'react'
import { KeptEscapeContext } from './kept-escape'

/** `Payload` is what a trigger hands to a tooltip that it shares with others. */
export interface TooltipProps<Payload = unknown> extends TooltipPrimitive.Root.Props<Payload> {
  /** Whether Escape, having closed the tooltip, goes on to the dialog, menu or screen around it. */
  readonly escapeKey?: 'pass' | 'consume'
}

export function Tooltip<Payload>({
  escapeKey = 'pass',
  onOpenChange,
  actionsRef,
  ...rest
}: TooltipProps<Payload>) {
  const ownActionsRef = useRef<TooltipPrimitive.Root.Actions>(null)
  const actions = actionsRef ?? ownActionsRef
  const changeOpen: TooltipProps['onOpenChange'] = (open, details) => {
    if (details.reason === 'escape-key') details.allowPropagation()
    onOpenChange?.(open, details)
  }
  return (
    <KeptEscapeContext value={escapeKey === 'consume' ? actions : null}>
      <TooltipPrimitive.Root {...rest} actionsRef={actions} onOpenChange={changeOpen} />
    </KeptEscapeContext>
  )
}
