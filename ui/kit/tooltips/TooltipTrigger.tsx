import { Tooltip } from '@base-ui/react/tooltip'
import type { ComponentProps } from 'react'

export function TooltipTrigger(props: ComponentProps<typeof Tooltip.Trigger>) {
  return <Tooltip.Trigger data-slot="tooltip-trigger" {...props} />
}
