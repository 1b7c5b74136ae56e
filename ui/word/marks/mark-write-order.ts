import type { QueryClient, QueryKey } from '@tanstack/react-query'
import type { SessionMarks } from '@/shared/contracts/learning/marks'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchSessionMarksBatch } from './mark-reads'

/**
 * While marks are written none are read: an answer from before the write would take back what the screen shows
 * already. Reads under way are dropped and made again after the last write, and new ones wait for it.
 */
interface MarkWrites {
  pending: number
  readonly settled: Promise<void>
  readonly release: () => void
  /** The dropped reads by their hash. */
  readonly interrupted: Map<string, QueryKey>
}

const writesOf = new WeakMap<QueryClient, MarkWrites>()

const markFamilies = [queryKeys.wordAnalysisSeenRoot(), queryKeys.mnemonicMarksRoot()]
const allFamilies = [...markFamilies, queryKeys.sessionMarksRoot()]

export const isMarkQueryKey = (queryKey: QueryKey) => markFamilies.some(([family]) => family === queryKey[0])

function currentWrites(client: QueryClient): MarkWrites {
  const known = writesOf.get(client)
  if (known && known.pending > 0) return known
  let release = () => {}
  const settled = new Promise<void>((resolve) => {
    release = resolve
  })
  const writes = { pending: 0, settled, release, interrupted: known?.interrupted ?? new Map() }
  writesOf.set(client, writes)
  return writes
}

/** Comes before every write of a mark. `endMarkWrite` has to follow, however the write ends. */
export async function beginMarkWrite(client: QueryClient): Promise<void> {
  const writes = currentWrites(client)
  writes.pending += 1
  const reads = client.getQueryCache().findAll({ fetchStatus: 'fetching' })
  for (const { queryHash, queryKey } of reads) {
    if (isMarkQueryKey(queryKey)) writes.interrupted.set(queryHash, queryKey)
  }
  await Promise.all(allFamilies.map((queryKey) => client.cancelQueries({ queryKey })))
}

/** Resolves when the reads that the writes interrupted have been made again. */
export async function endMarkWrite(client: QueryClient): Promise<void> {
  const writes = writesOf.get(client)
  if (!writes || writes.pending === 0) return
  writes.pending -= 1
  if (writes.pending > 0) return
  const interrupted = [...writes.interrupted.values()]
  writes.interrupted.clear()
  writes.release()
  await Promise.all(
    interrupted.map((queryKey) => client.refetchQueries({ queryKey, exact: true, type: 'active' })),
  )
}

/** Another write may begin while one waits for the last. */
export async function untilMarksSettle(client: QueryClient, signal: AbortSignal): Promise<void> {
  for (let writes = writesOf.get(client); writes && writes.pending > 0; writes = writesOf.get(client)) {
    await writes.settled
    signal.throwIfAborted()
  }
}

/** Both kinds of mark for a session's words, as they are after every write under way. */
export async function fetchSessionMarks(
  client: QueryClient,
  wordIds: readonly string[],
  signal: AbortSignal,
): Promise<SessionMarks> {
  await untilMarksSettle(client, signal)
  return client.fetchQuery({
    queryKey: queryKeys.sessionMarks(wordIds.join(',')),
    queryFn: () => fetchSessionMarksBatch(wordIds),
    staleTime: 0,
    gcTime: 0,
    meta: contentQueryMeta,
  })
}
