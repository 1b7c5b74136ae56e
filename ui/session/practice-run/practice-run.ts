import { createStore } from 'zustand'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PracticeMode } from '@/ui/session/endpoints/session-kinds'
import { practiceSessionId } from './practice-identity'
import { beginWalk, type PracticeWalk } from './practice-walk'

/** Holds where the learner stands in one session after the other. */
export function createWalkStore<Walk extends { readonly sessionId: string }>(first: Walk) {
  const store = createStore<Walk>(() => first)
  return {
    store,
    walk: store.getState,
    /** What comes late must not touch the session that has taken the place of its own. */
    change(sessionId: string, next: (walk: Walk) => Walk): void {
      store.setState((walk) => (walk.sessionId === sessionId ? next(walk) : walk), true)
    },
  }
}

export type PracticeRun = ReturnType<typeof createPracticeRun>

/** The practice sessions of one screen, one after the other. */
export function createPracticeRun(mode: PracticeMode, side: Side, openIntent: PracticeWalk['openIntent']) {
  const begin = (intent: PracticeWalk['openIntent']) =>
    beginWalk({
      sessionId: practiceSessionId(mode, side),
      startedAt: new Date().toISOString(),
      openIntent: intent,
    })
  const walks = createWalkStore<PracticeWalk>(begin(openIntent))

  return {
    mode,
    side,
    ...walks,
    firstSessionId: walks.walk().sessionId,
    /** Nothing of the last session goes over into the next. */
    restart(): void {
      walks.store.setState(begin('restart'), true)
    },
  }
}
