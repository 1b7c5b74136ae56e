/*
 * Renders the button that opens the popover, with a data-slot callers may override.
 */
import { Popover } from '@base-ui/react/popover'
import type { ComponentProps } from 'react'

export function PopoverTrigger(props: ComponentProps<typeof Popover.Trigger>) {
  return <Popover.Trigger data-slot="popover-trigger" {...props} />
}
