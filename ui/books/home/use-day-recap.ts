import { useQuery } from '@tanstack/react-query'
import { resolveDayActionTarget, subjectOfPlanDay } from '@/ui/books/day-actions/day-actions'
import { bookPlanQueryOptions } from '@/ui/core/books/book-plan'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import type { RouteTarget } from '@/ui/session/records/route-target'
import type { HomeToday } from './today'

/** Where today's Day can be looked back on; null until it is finished and its record is known. */
export function useDayRecap(bookId: string | null, today: HomeToday | null): RouteTarget | null {
  const finishedDay = today?.isDayDone && today.period !== 'maintenance' ? today : null
  // Only the recap needs the plan here, so it is not read before.
  const { data: plan } = useQuery({
    ...bookPlanQueryOptions(bookId, finishedDay?.period === 'review' ? 'review' : 'study'),
    enabled: finishedDay !== null,
    // Without it the recap is not offered, and that is all.
    meta: silentQueryMeta,
  })
  const day = finishedDay && plan?.days.find(({ day_number }) => day_number === finishedDay.dayNumber)
  if (!day) return null
  const recap = resolveDayActionTarget({ bookId, day: subjectOfPlanDay(day), action: 'recap' })
  return recap.ok ? recap.target : null
}
