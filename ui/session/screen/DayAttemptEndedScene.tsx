import type { ReactNode } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SceneAction } from './SessionScene'

interface DayAttemptEndedSceneProps {
  readonly side: Side
  readonly dayNumber: number
  readonly remainingTasks: number
  readonly onRestart: () => void
  readonly back: SceneAction
}

/** The attempt ended before all words of its Day were done. */
export function DayAttemptEndedScene(_: DayAttemptEndedSceneProps): ReactNode {
  return 'NOT BUILT'
}
