/*
 * Reads the analysis and mnemonic marks for a list of words through two queries, and answers for a
 * single word whether it has each.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { analysisSeenMarksQuery, mnemonicMarksQuery } from '@/ui/word/marks/mark-queries'
import { uniqueMarkIds } from '@/ui/word/marks/mark-reads'
import { fetchSessionMarks } from '@/ui/word/marks/mark-write-order'

/** Which marks the words of a session have. One request brings both kinds, to where marks are kept anyway. */
export function useWordMarkFlags(wordIds: readonly string[]) {
  // Sorted and without duplicates, so the same words in another order ask for the same thing.
  const ids = uniqueMarkIds(wordIds).toSorted()
  const analysis = useQuery({
    ...analysisSeenMarksQuery(ids),
    // Both queries fetch the combined answer, and each keeps its own half.
    queryFn: async ({ client, signal }) => (await fetchSessionMarks(client, ids, signal)).word_analysis_seen,
  })
  const mnemonic = useQuery({
    ...mnemonicMarksQuery(ids),
    queryFn: async ({ client, signal }) => (await fetchSessionMarks(client, ids, signal)).mnemonic_marks,
  })
  const seenItems = analysis.data?.items
  const markedItems = mnemonic.data?.items

  return useMemo(() => {
    // Until the data is there the set is empty, so every word reads as unmarked.
    const seen = new Set(seenItems?.map((item) => item.word_id))
    const marked = new Set(markedItems?.map((item) => item.word_id))
    return {
      isSeen: (wordId: string) => seen.has(wordId),
      isMarked: (wordId: string) => marked.has(wordId),
    }
  }, [seenItems, markedItems])
}
