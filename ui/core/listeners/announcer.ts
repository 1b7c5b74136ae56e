export interface Announcer<News> {
  /** Returns a function that stops listening. */
  subscribe(listener: (news: News) => void): () => void
  announce(news: News): void
  readonly isHeard: boolean
}

/** Tells all who listen, in the order in which they came. */
export function createAnnouncer<News>(): Announcer<News> {
  const listeners = new Set<(news: News) => void>()
  return {
    subscribe(listener) {
      // One function may listen twice, each time for itself.
      const ownListener = (news: News) => listener(news)
      listeners.add(ownListener)
      return () => {
        listeners.delete(ownListener)
      }
    },
    announce(news) {
      for (const listener of [...listeners]) listener(news)
    },
    get isHeard() {
      return listeners.size > 0
    },
  }
}
