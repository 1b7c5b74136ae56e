import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { ExclusionFlags } from '@/shared/contracts/learning/exclusions'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { fetchDayPreview, type PlannedDay } from '@/ui/session/endpoints/days'

/**
 * The Day as its session found it. One read before the page opened is of no use: a Day is out of date as soon as it was
 * studied, and would be started although it is finished.
 */
export function useDayPreview({ bookId, mode, dayNumber }: PlannedDay, flags: ExclusionFlags) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each Day that is opened is read anew
  const opening = useMemo(() => randomUuid(), [bookId, mode, dayNumber])
  const { data, error, isPending, refetch } = useQuery({
    queryKey: appendKey(queryKeys.dayPreviewSession(bookId, mode, dayNumber, flags), opening),
    queryFn: () =>
      fetchDayPreview(
        { bookId, mode, dayNumber },
        { exclusions: exclusionFields(flags), fields: 'metadata' },
      ),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    meta: contentQueryMeta,
  })

  async function readAnew(): Promise<DayPreview> {
    const read = await refetch({ throwOnError: true })
    if (!read.data) throw new Error('这一天的预览不在了')
    return read.data
  }
  return {
    preview: data,
    /** A preview that can't be read again leaves the session as it is. */
    error: data ? null : error,
    isLoading: isPending && error === null,
    readAnew,
  }
}
