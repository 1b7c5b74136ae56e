import { Popover } from '@base-ui/react/popover'

/** Lets triggers far from the popover open it, and code too. It costs the first screen nothing of the popover itself. */
export const createPopoverHandle = Popover.createHandle
