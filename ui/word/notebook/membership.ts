import type { QueryClient } from '@tanstack/react-query'
import { invalidateVocabulary } from '@/ui/core/cache/invalidation'
import { queryKeys } from '@/ui/core/cache/query-keys'

/** Every word says by itself whether it is in the notebook, and under which entry. */
const invalidateWords = (client: QueryClient) =>
  client.invalidateQueries({ queryKey: queryKeys.wordDetailPrefix() })

/** After something was added to the notebook or taken out of it. */
export async function invalidateMembership(client: QueryClient): Promise<void> {
  await Promise.all([invalidateVocabulary(client), invalidateWords(client)])
}

const [, LIST] = queryKeys.vocabularyListPrefix()
const [, STATS] = queryKeys.vocabularyStats()

/** The same after `patchVocabularyListCaches`, which has seen to the lists and the figures. */
export async function invalidateMembershipBesideLists(client: QueryClient): Promise<void> {
  await Promise.all([
    client.invalidateQueries({
      queryKey: queryKeys.vocabulary(),
      predicate: ({ queryKey: [, name] }) => name !== LIST && name !== STATS,
    }),
    invalidateWords(client),
  ])
}
