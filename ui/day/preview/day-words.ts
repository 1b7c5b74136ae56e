/*
 * Fetches the words of one planned Day, reduced to id and spelling. The three parts of a
 * PlannedDay go into both the request and the cache key, so two Days never share an entry.
 */
import { queryOptions } from '@tanstack/react-query'
import { answerObject, z } from '@/shared/contracts/content/schema'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { apiData } from '@/ui/core/api/api-data'
import { queryKeys } from '@/ui/core/cache/query-keys'

/** All that the plain page reads of a Day. The Day's own screens will want the whole of the answer. */
const DayWords = answerObject({ words: z.array(answerObject({ id: z.string(), spelling: z.string() })) })
export type DayWord = z.infer<typeof DayWords>['words'][number]

export interface PlannedDay {
  readonly bookId: string
  readonly mode: Side
  readonly dayNumber: number
}

export function dayWordsQuery({ bookId, mode, dayNumber }: PlannedDay) {
  const query = new URLSearchParams({ book_id: bookId, mode, day_number: String(dayNumber) })
  // The key extends that of the Day's preview: invalidating by that prefix reaches this entry too,
  // while the last part keeps the two shapes of data apart. With an infinite staleTime, age alone
  // never causes a refetch.
  return queryOptions({
    queryKey: [...queryKeys.dayPreview(bookId, mode, dayNumber), 'words'],
    queryFn: async () =>
      (await apiData(DayWords, '获取 Day 单词', `/api/v1/user/learning/preview?${query}`)).words,
    staleTime: Number.POSITIVE_INFINITY,
  })
}
