import { Popover } from '@base-ui/react/popover'

/** Lets triggers far from the popover open it, and code too. */
export const createPopoverHandle = Popover.createHandle
