import { hashKey, type QueryClient } from '@tanstack/react-query'
import type { QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import type { CacheKey } from '@/ui/core/cache/query-keys'
import { type ContentQuotaDetail, contentQuotaDetailOf } from '@/ui/core/failures/content-quota'
import { createAnnouncer } from '@/ui/core/listeners/announcer'

interface RejectedOutcome {
  readonly kind: 'rejected'
  readonly error: unknown
}

/** What became of a read while the learner had opened too much new content: nothing came, or not all of it. */
export type QuotaOutcome = RejectedOutcome | { readonly kind: 'partial'; readonly deferral: QuotaDeferral }

export interface QuotaRegistry {
  setClock(clock: () => number): void
  /** The refusal for which the key needn't be asked for again yet. */
  blocking(key: CacheKey): RejectedOutcome | null
  record(key: CacheKey, outcome: QuotaOutcome): void
  forget(key: CacheKey): void
  clear(): void
  /** Tells which keys can be read in full again. Returns a function that stops listening. */
  onResumed(listener: (keys: readonly CacheKey[]) => void): () => void
}

const MINUTE = 60_000
const WINDOWS_MS = {
  '10m': 10 * MINUTE,
  '1h': 60 * MINUTE,
  '24h': 1440 * MINUTE,
  '30d': 43_200 * MINUTE,
} as const satisfies Record<ContentQuotaDetail['window'], number>
const LONGEST_TIMER_MS = 2 ** 31 - 1

/**
 * Never longer than the quota's window, and never less than a minute: a computer whose clock is wrong would otherwise
 * wait for days or ask without end.
 */
function waitOf(outcome: QuotaOutcome, now: number): number {
  const detail = outcome.kind === 'partial' ? outcome.deferral : contentQuotaDetailOf(outcome.error)
  const wait = detail ? Date.parse(detail.resume_at) - now : Number.NaN
  return Math.min(Math.max(wait || 0, MINUTE), detail ? WINDOWS_MS[detail.window] : MINUTE)
}

export function createQuotaRegistry(): QuotaRegistry {
  const held = new Map<string, { key: CacheKey; outcome: QuotaOutcome; until: number }>()
  const resumed = createAnnouncer<readonly CacheKey[]>()
  let clock: () => number = Date.now
  let timer: ReturnType<typeof setTimeout> | undefined

  function waitForNext(): void {
    clearTimeout(timer)
    if (held.size === 0) return
    const next = Math.min(...[...held.values()].map(({ until }) => until))
    timer = setTimeout(resume, Math.min(Math.max(next - clock(), 0), LONGEST_TIMER_MS))
  }

  function resume(): void {
    const now = clock()
    const due = [...held].filter(([, { until }]) => until <= now)
    for (const [hash] of due) held.delete(hash)
    waitForNext()
    if (due.length === 0) return
    resumed.announce(due.map(([, { key }]) => key))
  }

  return {
    setClock(next) {
      clock = next
      waitForNext()
    },
    blocking(key) {
      const found = held.get(hashKey(key))
      return found?.outcome.kind === 'rejected' && clock() < found.until ? found.outcome : null
    },
    record(key, outcome) {
      const now = clock()
      held.set(hashKey(key), { key, outcome, until: now + waitOf(outcome, now) })
      waitForNext()
    },
    forget(key) {
      if (held.delete(hashKey(key))) waitForNext()
    },
    clear() {
      held.clear()
      waitForNext()
    },
    onResumed: resumed.subscribe,
  }
}

const registries = new WeakMap<QueryClient, QuotaRegistry>()

/** What is withheld of the content in this cache. What a screen shows of it is read anew once it can be had. */
export function quotaRegistryOf(client: QueryClient): QuotaRegistry {
  const known = registries.get(client)
  if (known) return known
  const registry = createQuotaRegistry()
  registry.onResumed((keys) => {
    for (const queryKey of keys) void client.invalidateQueries({ queryKey, exact: true })
  })
  registries.set(client, registry)
  return registry
}

export function clearQuotaRegistry(client: QueryClient): void {
  registries.get(client)?.clear()
}
