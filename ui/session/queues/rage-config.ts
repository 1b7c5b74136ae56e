import { queryOptions } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { type ExclusionFields, exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { normalizeExclusionFlags } from '@/shared/contracts/learning/exclusions'
import type { RageConfig } from '@/shared/contracts/learning/practice'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { fetchRageConfig } from '@/ui/session/endpoints/practice'

/** Which words rage practice draws on; how many are left depends on it. */
export interface RagePool extends ExclusionFields {
  readonly hide_done: boolean
}

export const EMPTY_RAGE_POOL: RagePool = {
  hide_done: false,
  ...exclusionFields(normalizeExclusionFlags({})),
}

interface AskedRageConfig {
  readonly bookId: string
  readonly side: Side
  readonly pool: RagePool
}

export function rageConfigQuery({ bookId, side, pool }: AskedRageConfig) {
  return queryOptions({
    queryKey: appendKey(queryKeys.rageConfig(bookId, side), pool),
    queryFn: () => fetchRageConfig({ book_id: bookId, side, ...pool }),
    staleTime: 60_000,
    meta: contentQueryMeta,
  })
}

/** The same figures once the target is another. */
export function withDailyTarget(config: RageConfig, daily_target: number): RageConfig {
  return {
    ...config,
    daily_target,
    remaining_days: daily_target > 0 ? Math.ceil(config.remaining_candidates / daily_target) : 0,
    remaining_today: Math.max(0, daily_target - config.done_today),
  }
}

/** A figure can be set up to what is given; its lowest value is always among those offered. */
export const limitBounds = (min: number, given: number) => ({ min, max: Math.max(min, given) })
