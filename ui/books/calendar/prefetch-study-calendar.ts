import { useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { getCachedActiveBook } from '@/ui/core/books/books-query'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { monthKeyOf } from '@/ui/core/dates/date-values'
import { calendarDayQueryOptions } from './calendar-day'
import { calendarMonthQueryOptions } from './calendar-month'
import { lateDaySummaryRing } from './late-day-summary-ring'
import { lateStudyCalendarPanel } from './late-study-calendar-panel'

/** Reads this month and today, and loads what draws them, while the learner is still on the way to the calendar. */
export function usePrefetchStudyCalendar(): () => void {
  const client = useQueryClient()
  return useCallback(() => {
    const today = businessDateOf()
    const bookId = getCachedActiveBook(client)?.id ?? null
    void client.prefetchQuery(preloadQueryOptions(calendarMonthQueryOptions(monthKeyOf(today), bookId)))
    void client.prefetchQuery(preloadQueryOptions(calendarDayQueryOptions(today, bookId)))
    void lateStudyCalendarPanel.preload()
    void lateDaySummaryRing.preload()
  }, [client])
}
