import { addMonths } from 'date-fns'
import { addDays } from '@/shared/contracts/calendar/business-date'
import { fromDateValue, monthKeyOf, toDateValue } from '@/ui/core/dates/date-values'

/** As many months on, or back; the last day of the month when it has no such date. */
function shiftMonths(date: string, months: number): string {
  return fromDateValue(addMonths(toDateValue(date), months))
}

/** "2026-04" after "2026-03", and the other way round with -1. */
export function monthBeside(month: string, step: 1 | -1): string {
  return monthKeyOf(shiftMonths(`${month}-01`, step))
}

/** The date that a month opens with. */
export function dateOpenedWith(month: string, today: string): string {
  return monthKeyOf(today) === month ? today : `${month}-01`
}

const directions: Readonly<Record<string, 1 | -1>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  PageDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
  PageUp: -1,
}

/** Where a key leads from a date of the month grid, in whatever month that is; null for keys that stay in the week. */
export function dateReachedBy(
  { key, shiftKey }: Pick<KeyboardEvent, 'key' | 'shiftKey'>,
  date: string,
): string | null {
  const direction = directions[key]
  if (!direction) return null
  const isSideways = key === 'ArrowLeft' || key === 'ArrowRight'
  const isPage = key === 'PageUp' || key === 'PageDown'
  if (shiftKey) return shiftMonths(date, direction * (isSideways ? 1 : 12))
  return isPage ? shiftMonths(date, direction) : addDays(date, direction * (isSideways ? 1 : 7))
}
