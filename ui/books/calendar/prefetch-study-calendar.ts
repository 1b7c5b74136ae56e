import { useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { findActiveBook } from '@/ui/core/books/book'
import { booksQueryOptions } from '@/ui/core/books/books-query'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { monthKeyOf } from '@/ui/core/dates/date-values'
import { calendarDayQueryOptions } from './calendar-day'
import { calendarMonthQueryOptions } from './calendar-month'
import { lazyDaySummaryRing } from './lazy-day-summary-ring'
import { lazyStudyCalendarPanel } from './lazy-study-calendar-panel'

/** Reads this month and today, and loads what draws them, while the learner is still on the way to the calendar. */
export function usePrefetchStudyCalendar(): () => void {
  const client = useQueryClient()
  return useCallback(() => {
    void lazyStudyCalendarPanel.preload()
    void lazyDaySummaryRing.preload()
    const books = client.getQueryData(booksQueryOptions().queryKey)
    // As long as the active book is not known, what is read would show as that of no book, and then vanish.
    if (!books) return
    const today = businessDateOf()
    const bookId = findActiveBook(books)?.id ?? null
    void client.prefetchQuery(preloadQueryOptions(calendarMonthQueryOptions(monthKeyOf(today), bookId)))
    void client.prefetchQuery(preloadQueryOptions(calendarDayQueryOptions(today, bookId)))
  }, [client])
}
