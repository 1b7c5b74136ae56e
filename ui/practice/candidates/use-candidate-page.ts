/*
 * Joins the fetched page with a memory of what each page has shown and with the judgments made on
 * it. The page index selects the fetched words; words seen there earlier but now missing go to the
 * judgment hook as rows to retain, and its rows feed the visible list. State that depends on new
 * data is corrected during render, so React renders again before anything outdated is painted.
 */
import { useCallback, useMemo, useState } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PagedPractice } from '@/ui/practice/entry-dialog/paged-practice'
import { usePreviewListJudgment } from '@/ui/session/list-judging/use-preview-list-judgment'
import { useSessionPreviewList } from '@/ui/session/preview-shell/use-session-preview-list'
import { toStatusCell } from '@/ui/word/columns/judgment-status'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import type { ListColumnPage } from '@/ui/word/columns/list-columns'
import { nothingSeen, withSeenPage } from './seen-pages'
import { usePracticePreviewPages } from './use-practice-preview-pages'

const PRACTICE_PREVIEW_COLUMNS: Pick<ListColumnPage, 'available' | 'defaults'> = {
  available: ['phonetic', 'definition', 'status'],
  defaults: ['phonetic', 'definition', 'status'],
}

interface PracticedBook {
  readonly bookId: string
  readonly mode: PagedPractice
  readonly side: Side
}

/** The page of candidates on screen, with what the learner judges on it, and the way to the others. */
export function useCandidatePage({ bookId, mode, side }: PracticedBook) {
  const [page, setPage] = useState(0)
  const pages = usePracticePreviewPages({ bookId, mode, side, page })
  const { words, chainKey } = pages

  // Another filter or order makes another list, in which the old page index means nothing.
  const [shownChain, setShownChain] = useState(chainKey)
  if (shownChain !== chainKey) {
    setShownChain(chainKey)
    setPage(0)
  }
  const wordIds = useMemo(() => words.map(({ id }) => id), [words])
  const [seenBefore, setSeen] = useState(nothingSeen)
  // The result is used in this same pass. withSeenPage returns the object it was given when
  // nothing is new, and that is what ends the rerendering.
  const seen = withSeenPage(seenBefore, chainKey, page, wordIds)
  if (seen !== seenBefore) setSeen(seen)
  const seenPage = seen.pages.get(page)
  // A word that is still listed has its place there, which another order may have changed.
  const noLongerListed = useMemo(() => {
    // If a page showed word101 to word200 and now lists word102 to word201, word101 alone is
    // retained.
    const listed = new Set(wordIds)
    return new Set([...(seenPage?.wordIds ?? [])].filter((id) => !listed.has(id)))
  }, [seenPage, wordIds])

  // A book id that is no UUID gets no scope, and the list is then drawn without judging.
  const judgment = usePreviewListJudgment({
    scope: isUuid(bookId) ? { source: 'practice_preview_list', bookId, page: { side, mode } } : null,
    rows: words,
    retainWithin: noLongerListed,
  })
  const { rows, latestByWordId, isUnconfirmed } = judgment
  const factsOf = useCallback<FactsOf>(
    (id) => {
      const judged = latestByWordId.get(id)
      return {
        status: toStatusCell({ pending: isUnconfirmed(id), fresh: judged && { judgment: judged } }),
      }
    },
    [latestByWordId, isUnconfirmed],
  )
  const list = useSessionPreviewList({
    host: 'practice-preview',
    words: rows,
    columns: PRACTICE_PREVIEW_COLUMNS,
    factsOf,
  })

  // pageCount is at least 1, so this is never below 0. With 201 words cut to 200, it falls from 2
  // to 1.
  const lastPage = pages.pageCount - 1
  // The words after this page have moved up, and it is gone.
  if (page > lastPage && rows.length === 0 && !pages.isLoading && !pages.error) setPage(lastPage)

  // A page whose words are all retained can lie beyond the last one: index 2 with two pages left
  // still counts as 3 of 3.
  return {
    pages,
    page,
    pageCount: Math.max(pages.pageCount, page + 1),
    turnPage: useCallback(
      (by: 1 | -1) => setPage((now) => Math.max(0, Math.min(now + by, lastPage))),
      [lastPage],
    ),
    judgment,
    list,
    startWordId: seenPage?.anchor ?? rows[0]?.id,
  }
}
