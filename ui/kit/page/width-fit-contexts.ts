import { createContext } from 'react'
import type { WidthFitChannel } from './width-fit'

export const WidthFitChannelContext = createContext<WidthFitChannel | null>(null)

/** Whether the page glides to its next width; undefined where no page follows. */
export const WidthFitAnimatedContext = createContext<boolean | undefined>(undefined)
