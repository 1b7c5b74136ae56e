import { type QueryClient, skipToken, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import type { WordDetail } from '@/shared/contracts/content/word-detail'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { NotebookTarget } from './notebook-target'

/** The latest entry of a word, which may have been taken out since. */
interface RememberedEntry {
  readonly id: string
  readonly isIn: boolean
}

/** By the ids of the words; null for one that had no entry. */
type RememberedEntries = Readonly<Record<string, RememberedEntry | null>>

function change(client: QueryClient, changed: (entries: RememberedEntries) => RememberedEntries): void {
  client.setQueryData<RememberedEntries>(queryKeys.rememberedEntries(), (entries = {}) => changed(entries))
}

/** For lists whose words don't say whether they are in the notebook. */
export function rememberEntry(
  client: QueryClient,
  { targetType, contentId }: NotebookTarget,
  entryId: string | null,
): void {
  if (targetType !== 'word') return
  const entry = entryId === null ? null : { id: entryId, isIn: true }
  change(client, (entries) => ({ ...entries, [contentId]: entry }))
}

/** The same for entries that were taken out or brought back without their words being named. */
export function rememberEntries(client: QueryClient, entryIds: readonly string[], isIn: boolean): void {
  const ids = new Set(entryIds)
  change(client, (entries) =>
    Object.fromEntries(
      Object.entries(entries).map(([wordId, entry]) => [
        wordId,
        entry && ids.has(entry.id) ? { ...entry, isIn } : entry,
      ]),
    ),
  )
}

/** The entry of the word, as far as the page has heard of one. */
export function useRememberedEntry(wordId: string): string | null {
  const { data = null } = useQuery({
    queryKey: queryKeys.rememberedEntries(),
    queryFn: skipToken,
    gcTime: Number.POSITIVE_INFINITY,
    select(entries: RememberedEntries) {
      const entry = entries[wordId]
      return entry?.isIn ? entry.id : null
    },
  })
  return data
}

/** Remembers also what the details say of a word that is opened beside the list. */
export function useEntriesOfOpenedWords(): void {
  const client = useQueryClient()
  useEffect(() => {
    const [family] = queryKeys.wordDetailPrefix()
    return client.getQueryCache().subscribe(({ query }) => {
      if (query.queryKey[0] !== family || query.state.isInvalidated) return
      const word = client.getQueryData<WordDetail>(query.queryKey)
      if (word) rememberEntry(client, { targetType: 'word', contentId: word.id }, word.vocabulary_id)
    })
  }, [client])
}
