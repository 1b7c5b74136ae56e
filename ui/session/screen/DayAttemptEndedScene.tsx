/*
 * Turns the copy for an ended Day attempt into an empty scene, with the restart as its main action
 * and the way back beside it.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { attemptEndedCopy } from '@/ui/session/plans/scene-copy'
import { type SceneAction, SessionScene } from './SessionScene'

interface DayAttemptEndedSceneProps {
  readonly side: Side
  readonly dayNumber: number
  readonly remainingTasks: number
  readonly onRestart: () => void
  readonly back: SceneAction
}

/** The attempt ended before all words of its Day were done. */
export function DayAttemptEndedScene({
  side,
  dayNumber,
  remainingTasks,
  onRestart,
  back,
}: DayAttemptEndedSceneProps) {
  // The restart label is split off because the scene wants it inside `action`.
  const { restartLabel, ...copy } = attemptEndedCopy(side, dayNumber, remainingTasks)
  return (
    <SessionScene
      scene={{ kind: 'empty', ...copy, action: { label: restartLabel, onClick: onRestart }, back }}
    />
  )
}
