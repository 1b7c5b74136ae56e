import { Tooltip } from '@base-ui/react/tooltip'
import type { ComponentProps } from 'react'

/** Tooltips inside share their delays: once one has opened, its neighbours open at once. */
export function TooltipProvider(props: ComponentProps<typeof Tooltip.Provider>) {
  return <Tooltip.Provider {...props} />
}
