import type { DaySession } from '@/shared/contracts/learning/days'
import {
  type AttemptSurroundings,
  type DayAttemptStore,
  failureOf,
  idle,
  type Resynchronization,
  runningAttempt,
} from './attempt-state'

/** Reads where the attempt stands, which the screen has lost. Null when there is none, or no screen for it any more. */
export async function resynchronize(
  store: DayAttemptStore,
  surroundings: () => AttemptSurroundings,
): Promise<DaySession | null> {
  const { start } = store.getState()
  const attempt = runningAttempt(start)
  if (start.status !== 'ready' || !attempt) return null

  const running: Resynchronization = { status: 'running' }
  const isCurrent = () => store.getState().resync === running
  store.setState({ resync: running })
  try {
    const session = await surroundings().requests.readProgress(start.session.progress_id)
    if (!isCurrent()) return null
    if (session.session_entry.attempt?.id === attempt.id) {
      store.setState({ start: { ...start, session }, resync: idle })
    } else {
      store.setState({ resync: idle })
      surroundings().onInvalidated()
    }
    return session
  } catch (error) {
    if (isCurrent()) store.setState({ resync: failureOf(error, '同步这一遍失败') })
    throw error
  }
}
