import { Tooltip } from '@base-ui/react/tooltip'

/** Lets many triggers share one tooltip, which shows what the trigger in question gives it, and code open it too. */
export const createTooltipHandle = Tooltip.createHandle
