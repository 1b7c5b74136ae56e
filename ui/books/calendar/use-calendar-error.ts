import { useState } from 'react'
import type { useCalendarDaySummary } from './calendar-day'
import { type CalendarErrorScope, calendarErrorCopy, calendarErrorDetail } from './calendar-error'
import type { CalendarPhase } from './calendar-month'

export interface CalendarMonthError {
  readonly error: unknown
  /** Tells whether the month is there now. */
  readonly retry: () => Promise<boolean>
}

interface CalendarErrorOptions {
  readonly date: string
  readonly phase: CalendarPhase
  readonly monthError: CalendarMonthError | null
  readonly day: ReturnType<typeof useCalendarDaySummary>
  readonly dayShowing: boolean
}

interface CalendarRetry {
  readonly date: string
  readonly scope: CalendarErrorScope
  /** Of the error that it began with. */
  readonly detail: string | undefined
  readonly isOver: boolean
}

/** Why nothing can be told of the date. While it is read again, the error stays. */
export function useCalendarError({ date, phase, monthError, day, dayShowing }: CalendarErrorOptions) {
  const [latestRetry, setLatestRetry] = useState<CalendarRetry | null>(null)
  // How the reading of the month ended is known here a moment before `phase` says so.
  if (latestRetry?.isOver && phase !== 'loading') setLatestRetry(null)
  const running = latestRetry?.date === date ? latestRetry : null

  const copy = calendarErrorCopy({
    monthFailed: monthError !== null,
    dayFailed: day.isError,
    dayShowing,
    retrying: running?.scope ?? null,
  })
  if (!copy) return null

  const { scope, title } = copy
  const detail = running
    ? running.detail
    : calendarErrorDetail(scope === 'month' ? monthError?.error : day.error)

  /** Fails when anything could not be read again. */
  async function retry(): Promise<void> {
    const begun = { date, scope, detail, isOver: false }
    setLatestRetry(begun)
    const readMonth = scope === 'month' && monthError?.retry()
    const readDay = day.refetch()
    try {
      const [isMonthThere, { isError }] = await Promise.all([readMonth, readDay])
      if ((readMonth && !isMonthThere) || isError) throw new Error('The calendar could not be read again')
    } finally {
      setLatestRetry((latest) => (latest === begun ? { ...begun, isOver: true } : latest))
    }
  }
  return { title, detail, retry }
}
