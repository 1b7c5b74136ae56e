import type { DataCenterSnapshot, TrendDay } from '@/shared/contracts/books/data-center'
import { mondayOf } from '@/shared/contracts/calendar/business-date'

/** The last days that a trend covers. */
export const TREND_WINDOWS = ['7', '15', '30'] as const
export type TrendWindow = (typeof TREND_WINDOWS)[number]

export interface TrendPoint extends TrendDay {
  readonly minutes: number
}

export function trendWindowSeries(
  { daily }: DataCenterSnapshot['trends'],
  window: TrendWindow,
): readonly TrendDay[] {
  if (window === '7') return daily['7'] ?? []
  const month = daily['30'] ?? []
  return window === '15' ? month.slice(-15) : month
}

/** The dates that an axis has room to name; in a month these are the Mondays. */
export function thinTrendTicks(dates: readonly string[], window: TrendWindow): readonly string[] {
  switch (window) {
    case '7':
      return dates
    case '15':
      return dates.filter((_, index) => index % 2 === 0)
    case '30':
      return dates.filter((date) => mondayOf(date) === date)
  }
}

export function toTrendPoints(days: readonly TrendDay[]): readonly TrendPoint[] {
  return days.map((day) => ({ ...day, minutes: day.focus_time_seconds / 60 }))
}

/** The last day with study, which need not be today; -1 when there is none. */
export function lastActiveTrendIndex(points: readonly TrendPoint[]): number {
  return points.findLastIndex((point) => point.focus_time_seconds > 0)
}
