/*
 * Loads the full list for the address and splits it into a batch by the chosen ids and the target
 * type. The list query is handed back too, so that callers can read its state.
 */
import { useMemo } from 'react'
import { entryIdsOf, type VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { splitVocabularyBatch } from '@/ui/vocabulary/sessions/vocabulary-batch'
import { useVocabularyFullList } from '@/ui/word/notebook/list-queries'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { batchStudyListParams } from './batch-list-params'

/**
 * One shared array keeps its identity between renders, so the memo holds while there is no data.
 */
const noEntries: readonly VocabularyItem[] = []

/** The entries that the address asks for, as the notebook has them now. */
export function useBatch(search: VocabularySearch) {
  const list = useVocabularyFullList(batchStudyListParams(search))
  const entries = list.data?.items ?? noEntries
  const { vocabulary_ids, filter_target_type } = search
  const batch = useMemo(
    () => splitVocabularyBatch(entries, new Set(entryIdsOf({ vocabulary_ids })), filter_target_type),
    [entries, vocabulary_ids, filter_target_type],
  )
  return { list, batch }
}
