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

/** The same when the lists in the cache show the change already: reading them anew would only cost time. */
export async function invalidateMembershipBesideLists(client: QueryClient): Promise<void> {
  const [, list] = queryKeys.vocabularyListPrefix()
  await Promise.all([
    client.invalidateQueries({
      queryKey: queryKeys.vocabulary(),
      predicate: ({ queryKey }) => queryKey[1] !== list,
    }),
    invalidateWords(client),
  ])
}
