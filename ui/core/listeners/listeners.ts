import { createAnnouncer } from './announcer'

export interface Listeners {
  /** Returns a function that stops listening. */
  subscribe(listener: () => void): () => void
  notify(): void
  readonly isHeard: boolean
}

/** Listeners to something that costs while it runs: it starts with the first of them and stops with the last. */
export function createListeners(start: () => () => void): Listeners {
  const changes = createAnnouncer<void>()
  let stop: (() => void) | undefined
  return {
    subscribe(listener) {
      const stopListening = changes.subscribe(listener)
      stop ??= start()
      return () => {
        stopListening()
        if (changes.isHeard) return
        stop?.()
        stop = undefined
      }
    },
    notify: changes.announce,
    get isHeard() {
      return changes.isHeard
    },
  }
}
