import type { QueryClient } from '@tanstack/react-query'
import { clearQuotaRegistry } from '@/ui/word/content/quota-registry'
import { type ContentSupply, createContentSupply } from './content-supply'

const supplies = new WeakMap<QueryClient, ContentSupply>()

/** The supply that fills this cache. */
export function getContentSupply(queryClient: QueryClient): ContentSupply {
  const supply = supplies.get(queryClient) ?? createContentSupply({ queryClient })
  supplies.set(queryClient, supply)
  return supply
}

/** Forgets everything that was fetched for the learner. */
export function resetContentSupply(queryClient: QueryClient): void {
  supplies.get(queryClient)?.reset()
  clearQuotaRegistry(queryClient)
}
