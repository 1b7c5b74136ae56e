import { createStore } from 'zustand'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PracticeMode } from '@/ui/session/endpoints/session-kinds'
import { practiceSessionId } from './practice-identity'
import { beginWalk, type PracticeWalk } from './practice-walk'

export type PracticeRun = ReturnType<typeof createPracticeRun>

/** The practice sessions of one screen, one after the other. */
export function createPracticeRun(mode: PracticeMode, side: Side, openIntent: PracticeWalk['openIntent']) {
  const begin = (intent: PracticeWalk['openIntent']) =>
    beginWalk({
      sessionId: practiceSessionId(mode, side),
      startedAt: new Date().toISOString(),
      openIntent: intent,
    })
  const store = createStore<PracticeWalk>(() => begin(openIntent))

  return {
    mode,
    side,
    store,
    firstSessionId: store.getState().sessionId,
    walk: store.getState,
    /** What comes late must not touch the session that has taken the place of its own. */
    change(sessionId: string, next: (walk: PracticeWalk) => PracticeWalk): void {
      store.setState((walk) => (walk.sessionId === sessionId ? next(walk) : walk), true)
    },
    /** Nothing of the last session goes over into the next. */
    restart(): void {
      store.setState(begin('restart'), true)
    },
  }
}
