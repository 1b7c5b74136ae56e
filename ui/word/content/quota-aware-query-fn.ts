import type { QueryClient } from '@tanstack/react-query'
import type { QuotaCategory, QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import type { CacheKey } from '@/ui/core/cache/query-keys'
import { isContentQuotaError } from '@/ui/core/failures/content-quota'
import { quotaRegistryOf } from './quota-registry'

export function findQuotaDeferral(
  deferrals: readonly QuotaDeferral[],
  category: QuotaCategory,
): QuotaDeferral | undefined {
  return deferrals.find((deferral) => deferral.category === category)
}

interface QuotaRules<Answer> {
  readonly deferralOf: (answer: Answer) => QuotaDeferral | undefined
  /**
   * What stands in for an answer that is known to be refused. Given nothing, the read fails as it did before; without
   * this rule the server is asked every time.
   */
  readonly deliveredOnBlock?: () => Answer | undefined
}

/** A read that remembers what the server withheld of it. */
export function quotaAwareQueryFn<
  Answer,
  Context extends { readonly client: QueryClient; readonly queryKey: CacheKey; readonly pageParam?: unknown },
>(
  read: (context: Context) => Promise<Answer>,
  { deferralOf, deliveredOnBlock }: QuotaRules<Answer>,
): (context: Context) => Promise<Answer> {
  return async (context) => {
    const { client, queryKey, pageParam } = context
    const registry = quotaRegistryOf(client)
    const blocking = deliveredOnBlock && registry.blocking(queryKey)
    if (blocking) {
      const delivered = deliveredOnBlock()
      if (delivered === undefined) throw blocking.error
      return delivered
    }
    try {
      const answer = await read(context)
      const deferral = deferralOf(answer)
      if (deferral) registry.record(queryKey, { kind: 'partial', deferral })
      // A later page that came in full says nothing of those before it.
      else if (!pageParam) registry.forget(queryKey)
      return answer
    } catch (error) {
      if (isContentQuotaError(error)) registry.record(queryKey, { kind: 'rejected', error })
      throw error
    }
  }
}
