import type { QueryClient } from '@tanstack/react-query'

let registered: QueryClient | null = null

/** Lets code outside the screens reach the page's one query cache. Returns a function that takes it back. */
export function registerQueryClient(client: QueryClient): () => void {
  registered = client
  return () => {
    if (registered === client) registered = null
  }
}

export function getQueryClient(): QueryClient | null {
  return registered
}
