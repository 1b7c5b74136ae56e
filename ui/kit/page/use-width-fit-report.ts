import { useIsPresent } from 'motion/react'
import { useContext, useLayoutEffect, useState } from 'react'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { createWidthFitReporter } from './create-width-fit-reporter'
import type { WidthFitIntent } from './width-fit'
import { WidthFitAnimatedContext, WidthFitChannelContext } from './width-fit-contexts'

/** Tells the page around how wide it should be; does nothing where no page listens. */
export function useWidthFitReport(): (intent: WidthFitIntent) => void {
  const channel = useContext(WidthFitChannelContext)
  const isPresent = useIsPresent()
  const [reporter] = useState(createWidthFitReporter)
  useLayoutEffect(() => reporter.setPresent(isPresent), [reporter, isPresent])
  useLayoutEffect(() => (channel ? reporter.enter(channel) : undefined), [channel, reporter])
  return reporter.report
}

/** How long the page takes to change its width; undefined where no page follows. */
export function useWidthFitTransitionMs(): number | undefined {
  const animated = useContext(WidthFitAnimatedContext)
  if (animated === undefined) return undefined
  return animated ? motionDurationMs('base') : 0
}

export function useInWidthFitChannel(): boolean {
  return useContext(WidthFitChannelContext) !== null
}
