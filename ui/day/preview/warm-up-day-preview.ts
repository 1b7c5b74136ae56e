import type { QueryClient } from '@tanstack/react-query'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { dayPreviewQuery } from '@/ui/session/endpoints/day-preview-query'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import { bindPlans } from '@/ui/session/plans/plan-binding'
import { useSessionPlansStore } from '@/ui/session/plans/session-plans-store'
import { exclusionFlagsOf } from '@/ui/session/plans/skip-flags'
import { sessionEntryOf } from './session-entry'

/** Reads a Day that the learner is likely to open next, and the page that will show it. */
export async function warmUpDayPreview(client: QueryClient, day: PlannedDay): Promise<void> {
  void import('./DayPreviewRoute')
  const entry = sessionEntryOf(day.mode)
  const { effectiveConfig } = bindPlans(entry, useSessionPlansStore.getState().byMode[entry], null)
  await client.prefetchQuery(preloadQueryOptions(dayPreviewQuery(day, exclusionFlagsOf(effectiveConfig))))
}
