/*
 * Marks the review queue and the session records as stale when the study day changes, so that
 * those on screen are fetched again.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { useBusinessDayRollover } from '@/ui/books/day-actions/use-business-day-rollover'
import { queryKeys } from '@/ui/core/cache/query-keys'

/** Whoever left the page open yesterday finds the words of today. */
export function useNewReviewDay(): void {
  const client = useQueryClient()
  useBusinessDayRollover(
    useCallback(() => {
      // The root keys match by prefix and so cover each query below them.
      void client.invalidateQueries({ queryKey: queryKeys.fsrsReviewQueueRoot() })
      void client.invalidateQueries({ queryKey: queryKeys.sessionRecordsRoot() })
    }, [client]),
  )
}
