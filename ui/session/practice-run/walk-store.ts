import { createStore } from 'zustand'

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
