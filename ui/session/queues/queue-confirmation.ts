import { hashKey, type QueryClient } from '@tanstack/react-query'
import { createStore } from 'zustand'
import type { CacheKey } from '@/ui/core/cache/query-keys'

/** A read of the cache that gives the words to go through. */
export interface PoolQuery {
  readonly refetch: (options?: { readonly cancelRefetch?: boolean }) => Promise<unknown>
  readonly queryKey: CacheKey
}

interface PoolRead {
  readonly poolId: string
  readonly isFresh: boolean
}

async function readAnew(client: QueryClient, { queryKey, refetch }: PoolQuery): Promise<boolean> {
  const before = client.getQueryState(queryKey)
  // A read under way may have begun before the words changed. Any other is joined.
  if (before?.isInvalidated) void client.cancelQueries({ queryKey, exact: true })
  await refetch({ cancelRefetch: false })
  const after = client.getQueryState(queryKey)
  // A cancelled read leaves what was known before, and looks like a success.
  return after?.status === 'success' && after.dataUpdateCount > (before?.dataUpdateCount ?? 0)
}

/** Sees to it that a pool was read anew before its words are gone through. */
export function createQueueConfirmation(client: QueryClient) {
  const states = createStore<{ readonly lastRead: PoolRead | null }>()(() => ({ lastRead: null }))
  let running: { readonly poolId: string; readonly result: Promise<boolean> } | null = null

  return {
    states,

    /** Whoever asks while the same read runs hears its result. */
    async confirm(pool: PoolQuery): Promise<boolean> {
      const poolId = hashKey(pool.queryKey)
      const isCurrent = !client.getQueryState(pool.queryKey)?.isInvalidated
      if (running?.poolId === poolId && isCurrent) return running.result
      const own = { poolId, result: readAnew(client, pool) }
      running = own
      states.setState({ lastRead: null })
      try {
        const isFresh = await own.result
        if (running === own) states.setState({ lastRead: { poolId, isFresh } })
        return isFresh
      } finally {
        if (running === own) running = null
      }
    },

    /** Whether the pool was read anew, or is being read. */
    isSeenTo(queryKey: CacheKey): boolean {
      const poolId = hashKey(queryKey)
      const { lastRead } = states.getState()
      return running?.poolId === poolId || (lastRead?.poolId === poolId && lastRead.isFresh)
    },

    /** The screen that waits for the read under way is leaving, and the cache gives the read up with it. */
    abandon(): void {
      running = null
    },
  }
}
