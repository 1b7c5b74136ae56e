/*
 * Defines how the two review settings are read and cached. Each read fetches the server's answer
 * first, then lets the hand-over send what is still kept on this computer.
 */
import { queryOptions, skipToken } from '@tanstack/react-query'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { handOverDailyLimits, handOverMemoryStrength } from './hand-over'
import { fetchArrangement, fetchMemoryStrength } from './review-settings-requests'

export function memoryStrengthQuery() {
  return queryOptions({
    queryKey: queryKeys.learningFsrsMemoryStrength(),
    async queryFn() {
      const choice = await fetchMemoryStrength()
      // The hand-over gives null when nothing was sent, the save failed or its answer was too
      // slow; what was fetched then stands.
      return (await handOverMemoryStrength(choice)) ?? choice
    },
    meta: contentQueryMeta,
  })
}

/** How much smart review a day the book may bring. */
export function arrangementQuery(bookId: string | null | undefined) {
  return queryOptions({
    queryKey: queryKeys.learningFsrsArrangement(bookId ?? ''),
    queryFn: bookId
      ? async () => {
          const arrangement = await fetchArrangement(bookId)
          return (await handOverDailyLimits(arrangement)) ?? arrangement
        }
      : skipToken,
    meta: contentQueryMeta,
  })
}
