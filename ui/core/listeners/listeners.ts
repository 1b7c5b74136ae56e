export interface Listeners {
  /** Returns a function that stops listening. */
  subscribe(listener: () => void): () => void
  notify(): void
  readonly isHeard: boolean
}

/** Listeners to something that costs while it runs: it starts with the first of them and stops with the last. */
export function createListeners(start: () => () => void): Listeners {
  const listeners = new Set<() => void>()
  let stop: (() => void) | undefined
  return {
    subscribe(listener) {
      // One function may listen twice, each time for itself.
      const ownListener = () => listener()
      listeners.add(ownListener)
      stop ??= start()
      return () => {
        listeners.delete(ownListener)
        if (listeners.size > 0) return
        stop?.()
        stop = undefined
      }
    },
    notify() {
      for (const listener of [...listeners]) listener()
    },
    get isHeard() {
      return listeners.size > 0
    },
  }
}
