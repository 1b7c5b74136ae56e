/*
 * Builds the rows of the Day's list in stages: the planned words, then the judgments made in this
 * list laid over them, then the words that other books cover. The finished rows are indexed by id,
 * and both the status filter and the cells read their facts from that index, so a judgment shows
 * in filters and columns alike. The memos follow the same chain, and each stage is recomputed when
 * the one before it changes.
 */
import { useCallback, useMemo } from 'react'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { useBookScope } from '@/ui/books/scope/book-scope'
import { dedupeSummary } from '@/ui/core/phrases/dedupe'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import { wordStatusFilter } from '@/ui/session/facts/word-status-filter'
import { usePreviewListJudgment } from '@/ui/session/list-judging/use-preview-list-judgment'
import { useSessionPreviewList } from '@/ui/session/preview-shell/use-session-preview-list'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { learnedFilter, roundFilter } from './day-filters'
import type { PreviewedDayKind } from './day-kind'
import {
  exemptListedWords,
  type ListedDayWord,
  listedWords,
  withListJudgment,
  wordFactsOf,
} from './listed-words'

/**
 * Marks and round can be switched on but are hidden at first.
 */
const columns = {
  available: ['phonetic', 'definition', 'marks', 'round', 'learned', 'status'],
  defaults: ['phonetic', 'definition', 'learned', 'status'],
} as const

/**
 * One shared array, so that the memos below see the same value on each render while there is no
 * Day.
 */
const noWords: readonly ListedDayWord[] = []

/** The words of the Day with what the learner judges among them, and the list that shows them. */
export function useDayWordList(bookId: string, day: DayPreview | undefined, kind: PreviewedDayKind) {
  const planned = useMemo(() => (day ? listedWords(day) : noWords), [day])
  // Without a Day or a book there is no scope to judge in, and null is passed in its place.
  const judgment = usePreviewListJudgment({
    scope: day && bookId ? { source: 'planned_day_list', bookId, dayId: day.day_id } : null,
    rows: planned,
  })
  const { rows, latestByWordId, isUnconfirmed } = judgment

  const candidates = useBookScope(bookId).data?.candidates
  const words = useMemo(() => {
    // Until the candidates have loaded this map is empty, and labelOf then summarises an empty
    // list of names. Ids without a name are left out in the same way.
    const nameOf = new Map(candidates?.map(({ book_id, name }) => [book_id, name]))
    const labelOf = (bookIds: readonly string[]) =>
      dedupeSummary(bookIds.flatMap((id) => nameOf.get(id) ?? []))
    // Only on a Day of kind 'advances' may any study judgment complete a word. Exempt words are
    // added after the overlay, so list judgments never touch them.
    return [
      ...rows.map((word) => withListJudgment(word, latestByWordId.get(word.id), kind === 'advances')),
      ...(day ? exemptListedWords(day, labelOf) : noWords),
    ]
  }, [rows, latestByWordId, kind, day, candidates])

  const wordOf = useMemo(() => new Map(words.map((word) => [word.id, word])), [words])
  const isReview = day?.mode === 'review'
  const status = useMemo(
    () =>
      wordStatusFilter({
        factsOf(id) {
          const word = wordOf.get(id)
          return word && wordFactsOf(word)
        },
        unjudgedSide: isReview ? 'both' : 'study',
        includeExempt: true,
      }),
    [wordOf, isReview],
  )
  const factsOf = useCallback<FactsOf>(
    (id) => {
      const word = wordOf.get(id)
      if (!word) return undefined
      const judged = latestByWordId.get(id)
      // 'fresh' is the judgment made in this list, 'latest' the one on the row, which already has
      // the overlay applied. Either is undefined if there is none.
      const base = {
        pending: isUnconfirmed(id),
        fresh: judged && { judgment: judged },
        latest: word.latest && { judgment: word.latest },
      }
      // Learned and round come after the spread, so the Day's own values win over any of the same
      // name.
      return { ...status.factsOf(id, base), learned: word.isCompleted, round: word.round }
    },
    [wordOf, status, latestByWordId, isUnconfirmed],
  )
  // A filter by round is offered on review Days alone, because it is there that a word waits in a
  // particular round.
  const dimensions = useMemo<readonly ListFilterDimension<ListedDayWord>[]>(
    () => [learnedFilter, ...(isReview ? [roundFilter] : []), status.dimension],
    [status, isReview],
  )
  const list = useSessionPreviewList({ host: 'day-preview', words, dimensions, columns, factsOf })
  return { words, judgment, list }
}
