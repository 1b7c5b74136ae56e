/*
 * Describes how mnemonic and analysis marks are read into the cache, and tells which words have a
 * mnemonic mark. The cache key is made of the cleaned and sorted ids, so lists of the same words
 * share an entry. Each read waits for untilMarksSettle before it fetches, and is switched off when
 * no id is left.
 */
import { type QueryKey, queryOptions, useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchAnalysisSeenMarks, fetchMnemonicMarks, markIdsKey, uniqueMarkIds } from './mark-reads'
import { untilMarksSettle } from './mark-write-order'

/**
 * Five minutes, in which a cached answer isn't read again just because another component asks for
 * it.
 */
const ANALYSIS_MARKS_FRESH_MS = 300_000

/**
 * A list that is read page by page asks for all its words anew with each page. What is known of the first ones goes
 * on showing meanwhile.
 */
export function marksWhileGrowing(wordIds: readonly string[]) {
  return <Marks>(known: Marks | undefined, before: { readonly queryKey: QueryKey } | undefined) => {
    // The key ends with the joined ids, so the earlier words can be read back from it. After
    // 'w1,w2', a list of w1, w2 and w3 keeps the known marks, while one of w2 and w3 drops them.
    // This relies on ids without commas.
    const wordsBefore = String(before?.queryKey.at(-1)).split(',')
    return wordsBefore.every((wordId) => wordIds.includes(wordId)) ? known : undefined
  }
}

export function mnemonicMarksQuery(wordIds: readonly string[]) {
  const ids = uniqueMarkIds(wordIds)
  return queryOptions({
    queryKey: queryKeys.mnemonicMarks(markIdsKey(ids)),
    async queryFn({ client, signal }) {
      await untilMarksSettle(client, signal)
      return fetchMnemonicMarks(ids)
    },
    enabled: ids.length > 0,
    meta: contentQueryMeta,
  })
}

export function analysisSeenMarksQuery(wordIds: readonly string[]) {
  const ids = uniqueMarkIds(wordIds).toSorted()
  return queryOptions({
    queryKey: queryKeys.wordAnalysisSeen(markIdsKey(ids)),
    async queryFn({ client, signal }) {
      await untilMarksSettle(client, signal)
      return fetchAnalysisSeenMarks(ids)
    },
    enabled: ids.length > 0,
    staleTime: ANALYSIS_MARKS_FRESH_MS,
    meta: contentQueryMeta,
  })
}

/** Which of many words have a mnemonic mark. */
export function useIsMnemonicMarked(wordIds: readonly string[]) {
  const query = mnemonicMarksQuery(wordIds)
  const { data, isSuccess } = useQuery({ ...query, placeholderData: marksWhileGrowing(wordIds) })
  // With no ids the query is off and would not succeed, so it counts as ready. Placeholder marks
  // count as success too: while a list grows, ready may speak for its earlier words only.
  const isReady = !query.enabled || isSuccess
  return useMemo(() => {
    // Without data the set is empty and isMarked says false, so look at isReady before taking that
    // for an answer.
    const marked = new Set(data?.items.map((item) => item.word_id))
    return { isMarked: (wordId: string) => marked.has(wordId), isReady }
  }, [data, isReady])
}
