import type { QueryClient } from '@tanstack/react-query'

/** NOT BUILT */
export async function prefetchRootsEntry(
  _client: QueryClient,
  _rootId: string | undefined,
  _stage: 'preload' | 'enter',
): Promise<void> {}
