/*
 * Joins the queue, the learner's judgments and the list that shows them. The queue becomes rows,
 * the judgment hook tracks what is judged among them, and `withListJudgments` puts both together
 * into the words on display. Filters and cell facts derive from those words. Memos chain the
 * steps, so a stable reference at each one keeps the next from being rebuilt.
 */
import { useCallback, useMemo } from 'react'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import { wordStatusFilter } from '@/ui/session/facts/word-status-filter'
import { usePreviewListJudgment } from '@/ui/session/list-judging/use-preview-list-judgment'
import { useSessionPreviewList } from '@/ui/session/preview-shell/use-session-preview-list'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { dueFilter, sourceDayFilter } from './review-filters'
import { dueBucketOf, type ReviewWord, reviewWords, withListJudgments } from './review-words'

const SMART_REVIEW_PREVIEW_COLUMNS = {
  available: ['phonetic', 'definition', 'marks', 'sourceDay', 'status', 'schedule'],
  defaults: ['phonetic', 'definition', 'status', 'schedule'],
} as const

/**
 * One shared array, so the memos below see the same reference on each render while the queue is
 * missing.
 */
const noWords: readonly ReviewWord[] = []

/**
 * The words of today's smart review with what the learner judges among them, and the list that shows them.
 * Without a book nothing can be judged.
 */
export function useReviewList(bookId: string, queue: ReviewQueue | undefined) {
  const listed = useMemo(() => (queue ? reviewWords(queue) : noWords), [queue])
  const judgment = usePreviewListJudgment({
    scope: bookId ? { source: 'fsrs_preview_list', bookId } : null,
    rows: listed,
  })
  const { rows, latestByWordId, isUnconfirmed } = judgment
  // `listed` goes in beside `rows` to tell which judged words are still in the latest queue; the
  // others lose their skip reason.
  const words = useMemo(() => withListJudgments(rows, latestByWordId, listed), [rows, latestByWordId, listed])

  // Read on each render, but as a string it changes the memos below just when the day does.
  const today = businessDateOf()
  const wordOf = useMemo(() => new Map(words.map((word) => [word.id, word])), [words])
  const status = useMemo(
    () => wordStatusFilter({ factsOf: (id) => wordOf.get(id), unjudgedSide: 'both' }),
    [wordOf],
  )
  const factsOf = useCallback<FactsOf>(
    (id) => {
      // The list may ask for an id that isn't among the words; it then gets no facts.
      const word = wordOf.get(id)
      if (!word) return undefined
      const judged = latestByWordId.get(id)
      return {
        ...status.factsOf(id, { pending: isUnconfirmed(id), fresh: judged && { judgment: judged } }),
        overdueDays: dueBucketOf(word, today)?.overdueDays,
        sourceDay: word.sourceDay ?? undefined,
      }
    },
    [wordOf, status, latestByWordId, isUnconfirmed, today],
  )
  const dimensions = useMemo(() => [dueFilter(today), sourceDayFilter, status.dimension], [today, status])
  const list = useSessionPreviewList({
    host: 'fsrs-preview',
    words,
    dimensions,
    columns: SMART_REVIEW_PREVIEW_COLUMNS,
    factsOf,
  })
  return { judgment, list }
}
