import { useQuery } from '@tanstack/react-query'
import { useMemo, useState } from 'react'
import type { JudgmentList } from '@/shared/contracts/learning/judgment-lists'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchJudgmentList } from '@/ui/session/list-judging/judgment-list-requests'
import type { PreviewWord } from '@/ui/session/preview-shell/preview-word'
import type { UnjudgedList } from './unjudged-list'

export interface UnjudgedWord extends PreviewWord {
  readonly analysisMarked: boolean
  readonly mnemonicMarked: boolean
  readonly browsed: boolean
}

const unjudgedWord = (word: JudgmentList['words'][number]): UnjudgedWord => ({
  id: word.word_id,
  spelling: word.spelling,
  pronunciation: word.pronunciation,
  analysisMarked: word.analysis_marked,
  mnemonicMarked: word.mnemonic_marked,
  browsed: word.browsed,
})

/** The words of the list as the server knew them when the list was opened. */
export function useUnjudgedWords({ bookId, source }: UnjudgedList) {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: queryKeys.judgmentList(bookId, source),
    queryFn: () => fetchJudgmentList(bookId, source),
    meta: contentQueryMeta,
  })
  // What was kept since the list was last open still has the words that were judged then: it waits until it is read anew.
  const key = `${source}:${bookId}`
  const [openKey, setOpenKey] = useState<string | null>(null)
  const isOpen = openKey === key
  if (!isOpen && data && !isFetching && !isError) setOpenKey(key)

  const words = useMemo(() => (isOpen && data ? data.words.map(unjudgedWord) : []), [isOpen, data])
  const unread = isError && !isFetching ? 'error' : 'loading'
  return {
    words,
    status: isOpen && data ? 'ready' : unread,
    retry: () => void refetch(),
  } as const
}
