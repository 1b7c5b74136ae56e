import type { QueryClient } from '@tanstack/react-query'
import type { AssaultRecapResult, RecapWord, SweepRecapResult } from '@/shared/contracts/learning/recap'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { NotebookTarget } from './notebook-target'

/** Tells the recaps on screen of one bookmark: all words of a book are too many to be read anew for it. */
export function patchRecapCaches(
  client: QueryClient,
  { targetType, contentId }: NotebookTarget,
  entryId: string | null,
): void {
  if (targetType !== 'word') return
  const patched = (words: readonly RecapWord[]) =>
    words.map((word) => (word.word_id === contentId ? { ...word, vocabulary_id: entryId } : word))
  client.setQueriesData<AssaultRecapResult>(
    { queryKey: queryKeys.assaultModeRoot() },
    (recap) => recap && { ...recap, words: patched(recap.words) },
  )
  client.setQueriesData<SweepRecapResult>(
    { queryKey: queryKeys.sweepModeRoot() },
    (recap) =>
      recap && {
        ...recap,
        words_by_day: recap.words_by_day.map((day) => ({ ...day, words: patched(day.words) })),
      },
  )
}
