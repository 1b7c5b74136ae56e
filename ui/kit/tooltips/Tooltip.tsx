import { Tooltip as TooltipPrimitive } from '@base-ui/react/tooltip'
import type { ComponentProps } from 'react'

export interface TooltipProps extends ComponentProps<typeof TooltipPrimitive.Root> {
  /** Whether Escape, having closed the tooltip, goes on to the dialog, menu or screen around it. */
  readonly escapeKey?: 'pass' | 'consume'
}

export function Tooltip({ escapeKey = 'pass', onOpenChange, ...rest }: TooltipProps) {
  const changeOpen: TooltipProps['onOpenChange'] = (open, details) => {
    if (details.reason === 'escape-key' && escapeKey === 'pass') details.allowPropagation()
    onOpenChange?.(open, details)
  }
  return <TooltipPrimitive.Root {...rest} onOpenChange={changeOpen} />
}
