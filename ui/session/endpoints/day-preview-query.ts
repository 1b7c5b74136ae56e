import { keepPreviousData, queryOptions } from '@tanstack/react-query'
import { exclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { ExclusionFlags } from '@/shared/contracts/learning/exclusions'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { fetchDayPreview, type PlannedDay } from './days'

const FRESH_MS = 300_000

/** The Day as it would be passed now, with these words left out. Until it is read anew, the Day of before stays. */
export function dayPreviewQuery(day: PlannedDay, flags: ExclusionFlags, fetchPreview = fetchDayPreview) {
  return queryOptions({
    queryKey: queryKeys.dayPreview(day.bookId, day.mode, day.dayNumber, flags),
    queryFn: () => fetchPreview(day, { exclusions: exclusionFields(flags) }),
    staleTime: FRESH_MS,
    placeholderData: keepPreviousData,
    meta: contentQueryMeta,
  })
}
