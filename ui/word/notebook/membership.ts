import type { QueryClient } from '@tanstack/react-query'
import { queryKeys } from '@/ui/core/cache/query-keys'

/** Every word and root says by itself whether it is in the notebook, and under which entry. */
async function invalidateContents(client: QueryClient): Promise<void> {
  // A root's page or a recap isn't read anew for one bookmark, which it shows already.
  for (const queryKey of [
    queryKeys.rootFamilyOutlinePrefix(),
    queryKeys.rootFamilySectionPrefix(),
    queryKeys.assaultModeRoot(),
    queryKeys.sweepModeRoot(),
  ]) {
    void client.invalidateQueries({ queryKey, refetchType: 'none' })
  }
  await Promise.all(
    // A popover reads the words and roots of this cache, so they have to be stale by then.
    [
      queryKeys.wordDetailPrefix(),
      queryKeys.rootMarkupDetailPrefix(),
      queryKeys.markupPopoverRequestPrefix(),
    ].map((queryKey) => client.invalidateQueries({ queryKey })),
  )
}

/** After something was added to the notebook or taken out of it. */
export async function invalidateMembership(client: QueryClient): Promise<void> {
  await Promise.all([
    client.invalidateQueries({ queryKey: queryKeys.vocabulary() }),
    invalidateContents(client),
  ])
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
    invalidateContents(client),
  ])
}
