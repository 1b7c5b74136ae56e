import type { StalledOpening } from '@/ui/session/wrapup/wrapup-binding'
import { type SceneAction, SessionScene } from './SessionScene'

interface OpeningFailedSceneProps {
  readonly failure: StalledOpening
  readonly back: SceneAction
}

/** Stands where a session can't begin because its record doesn't open. */
export function OpeningFailedScene({ failure: { error, retry }, back }: OpeningFailedSceneProps) {
  const detail = error instanceof Error ? error.message : null
  return <SessionScene scene={{ kind: 'error', title: '开场失败', detail, retry, back }} />
}
