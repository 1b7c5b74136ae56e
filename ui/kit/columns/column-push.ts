import type { AuxPresencePhase } from '@/ui/kit/motion/aux-presence'

const pushTiming = [
  'duration-(--motion-duration-base) ease-(--motion-ease-out)',
  'in-data-[column-push=exiting]:duration-(--motion-duration-fast) in-data-[column-push=exiting]:ease-(--motion-ease-exit)',
  'in-data-column-push-resizing:transition-none motion-reduce:transition-none',
].join(' ')

/** For handles, and for columns whose width is set. */
const widthPushClass = `transition-[width] ${pushTiming}`

/** For the panels of a group, which share its width. */
export const growthPushClass = `transition-[flex-grow] ${pushTiming}`

/** How far a side column takes part in the layout. */
export function columnPushPhase(phase: AuxPresencePhase, prepared: boolean) {
  return {
    collapsed: phase === 'hidden' || phase === 'exiting' || !prepared,
    animating: phase === 'entering' || phase === 'exiting',
  }
}

/** The properties of the container around columns, one of which slides in and out. */
export function columnPushState(phase: AuxPresencePhase, prepared: boolean) {
  const { collapsed, animating } = columnPushPhase(phase, prepared)
  return {
    collapsed,
    widthTransitionClass: animating ? widthPushClass : undefined,
    containerProps: (resizing: boolean) => ({
      'data-column-push': phase,
      'data-column-push-resizing': resizing ? '' : undefined,
    }),
  }
}
