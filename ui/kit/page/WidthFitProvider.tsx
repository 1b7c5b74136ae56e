import type { ReactNode } from 'react'
import type { WidthFit } from './width-fit'
import { WidthFitAnimatedContext, WidthFitChannelContext } from './width-fit-contexts'

interface WidthFitProviderProps {
  readonly fit: WidthFit
  readonly children: ReactNode
}

/** Lets the tables inside say how wide the page should be. */
export function WidthFitProvider({ fit, children }: WidthFitProviderProps) {
  return (
    <WidthFitChannelContext value={fit.channel}>
      <WidthFitAnimatedContext value={fit.animated}>{children}</WidthFitAnimatedContext>
    </WidthFitChannelContext>
  )
}
