/*
 * Defines the queries for both recaps, keyed by Day or book and by mode, and flattens the Days of
 * a sweep into one list with a lookup of each word's Day.
 */
import { queryOptions, skipToken } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord, SweepRecapResult } from '@/shared/contracts/learning/recap'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchAssaultRecapWords, fetchSweepRecapWords } from '@/ui/practice/recap-list/recap-requests'

const MINUTE = 60_000

export function assaultRecapQuery(dayId: string, mode: Side) {
  return queryOptions({
    queryKey: queryKeys.assaultModeWords(dayId, mode),
    queryFn: () => fetchAssaultRecapWords(dayId, mode),
    staleTime: 10 * MINUTE,
    meta: silentQueryMeta,
  })
}

/**
 * Without a book, skipToken keeps the query from fetching, so no request is sent and its data
 * stays undefined.
 */
export function sweepRecapQuery(bookId: string | undefined, mode: Side) {
  return queryOptions({
    queryKey: queryKeys.sweepModeWords(bookId, mode),
    queryFn: bookId === undefined ? skipToken : () => fetchSweepRecapWords(bookId, mode),
    staleTime: 5 * MINUTE,
    meta: silentQueryMeta,
  })
}

interface SweptWords {
  readonly words: readonly RecapWord[]
  readonly dayOf: ReadonlyMap<string, number>
}

/** The words of all Days as one list, and the Day of each. */
export function sweptWords({ words_by_day }: SweepRecapResult): SweptWords {
  // The Days keep the order of the answer. A word under two Days is listed twice, while the Map
  // keeps the later Day: Day 1 with a and b and Day 2 with b give the list a, b, b, and b belongs
  // to Day 2.
  return {
    words: words_by_day.flatMap(({ words }) => words),
    dayOf: new Map(
      words_by_day.flatMap(({ day_number, words }) =>
        words.map(({ word_id }) => [word_id, day_number] as const),
      ),
    ),
  }
}
