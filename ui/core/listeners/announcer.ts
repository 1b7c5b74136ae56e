interface Announcer<News> {
  /** Returns a function that stops listening. */
  subscribe(listener: (news: News) => void): () => void
  announce(news: News): void
}

/** Tells all who listen, in the order in which they came. */
export function createAnnouncer<News>(): Announcer<News> {
  const listeners = new Set<(news: News) => void>()
  return {
    subscribe(listener) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    announce(news) {
      for (const listener of [...listeners]) listener(news)
    },
  }
}
