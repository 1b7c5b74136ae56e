import type { CSSProperties } from 'react'
import type { AuxPresencePhase } from '@/ui/kit/motion/aux-presence'
import { motionDurationMs } from '@/ui/kit/motion/durations'

interface ColumnMotion {
  readonly phases: readonly AuxPresencePhase[]
  /** Nothing moves for a learner who wants less movement, before the reveal, or under a handle that is dragged. */
  readonly isStill: boolean
}

/** How the columns make room for a wing that comes, or take the place of one that goes. */
export function columnTransition({ phases, isStill }: ColumnMotion): CSSProperties | undefined {
  if (isStill) return undefined
  const transition = (durationMs: number, ease: string) => ({
    transition: ['left', 'right', 'width'].map((each) => `${each} ${durationMs}ms ${ease}`).join(', '),
  })
  if (phases.includes('entering')) return transition(motionDurationMs('emphasis'), 'var(--motion-ease-out)')
  if (phases.includes('exiting')) return transition(motionDurationMs('base'), 'var(--motion-ease-exit)')
  return undefined
}
