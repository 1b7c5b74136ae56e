import { queryOptions, useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchAnalysisSeenMarks, fetchMnemonicMarks, markIdsKey, uniqueMarkIds } from './mark-reads'
import { untilMarksSettle } from './mark-write-order'

const ANALYSIS_MARKS_FRESH_MS = 300_000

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
  const { data, isSuccess } = useQuery(query)
  const marked = useMemo(() => new Set(data?.items.map((item) => item.word_id)), [data])
  return {
    isMarked: (wordId: string) => marked.has(wordId),
    isReady: !query.enabled || isSuccess,
  }
}
