/*
 * Reads the running attempt again and puts the answer into the store. The promise under way is
 * kept in `resync`, where later callers find it, and the `start` object seen at the outset tells
 * whether the answer still belongs to what the store holds.
 */
import type { DaySession } from '@/shared/contracts/learning/days'
import {
  type AttemptSurroundings,
  type DayAttemptStore,
  failureOf,
  idle,
  runningAttempt,
} from './attempt-state'

/**
 * Reads where the attempt stands, which the screen has lost. Null when there is none any more, or no screen for it. All
 * who ask meanwhile share the answer.
 */
export function resynchronize(
  store: DayAttemptStore,
  surroundings: () => AttemptSurroundings,
): Promise<DaySession | null> {
  const { resync } = store.getState()
  if (resync.status === 'running') return resync.answer
  const answer = readAttempt(store, surroundings)
  // Set before the answer can be handled, since promise callbacks never run synchronously;
  // `isCurrent` relies on finding `running` there.
  if (answer) store.setState({ resync: { status: 'running', answer } })
  return answer ?? Promise.resolve(null)
}

function readAttempt(
  store: DayAttemptStore,
  surroundings: () => AttemptSurroundings,
): Promise<DaySession | null> | null {
  const { start } = store.getState()
  const attempt = runningAttempt(start)
  if (start.status !== 'ready' || !attempt) return null
  // Compares `start` by identity: a replaced one, even for the same attempt, makes this answer
  // stale.
  const isCurrent = () => store.getState().start === start && store.getState().resync.status === 'running'

  return surroundings()
    .requests.readProgress(start.session.progress_id)
    .then(
      (session) => {
        if (!isCurrent()) return null
        const goesOn = session.session_entry.attempt?.id === attempt.id
        store.setState(goesOn ? { start: { ...start, session }, resync: idle } : { resync: idle })
        if (goesOn) return session
        surroundings().onInvalidated()
        return null
      },
      (error: unknown) => {
        if (isCurrent()) store.setState({ resync: failureOf(error, '同步这一遍失败') })
        // Thrown on even when stale, so everyone who shares the promise sees the rejection.
        throw error
      },
    )
}
