import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { businessDateParts, businessDayText, monthDayText } from '@/ui/core/dates/date-texts'

/** From one moment to another, or to itself. */
export type DateSpan = readonly [from: string, to: string]

function rangeText(from: string, to: string): string {
  return from === to ? from : `${from}–${to}`
}

/** Says when words were skipped, as shortly as the dates that stand beside each other allow. */
export function skipDateFormatter(spans: readonly DateSpan[]) {
  const dates = spans.flat()
  const isOneDay = new Set(dates.map((date) => businessDateOf(date))).size <= 1
  const needsYear = new Set(dates.map((date) => businessDateParts(date).year)).size > 1

  function point(date: string): string {
    if (isOneDay) return businessDayText(date)
    return needsYear ? `${businessDateParts(date).year}年${monthDayText(date)}` : monthDayText(date)
  }

  function span([from, to]: DateSpan): string {
    const [first, last] = [businessDateParts(from), businessDateParts(to)]
    const isSameMonth = first.year === last.year && first.month === last.month
    return isSameMonth && first.day !== last.day
      ? rangeText(point(from), `${last.day}日`)
      : rangeText(point(from), point(to))
  }

  return { point, span }
}
