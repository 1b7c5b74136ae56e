import { businessDateOf, type Instant } from '@/shared/contracts/calendar/business-date'

/**
 * A month grid works with date values at this computer's midnight. These two are the only way between them
 * and the dates "YYYY-MM-DD" of the study calendar: a date keeps its day in every time zone.
 */
export function toDateValue(date: string): Date {
  const [year = 0, month = 1, day = 1] = date.split('-').map(Number)
  return new Date(year, month - 1, day)
}

export function fromDateValue(value: Date): string {
  const parts = [value.getFullYear(), value.getMonth() + 1, value.getDate()]
  return parts.map((part) => String(part).padStart(2, '0')).join('-')
}

/** Today in the study calendar, which this computer's own date may not be. */
export function businessTodayValue(now: Instant = Date.now()): Date {
  return toDateValue(businessDateOf(now))
}

/** The month of a date, "YYYY-MM", as the calendar is asked for it. */
export function monthKeyOf(date: Date | string): string {
  return (typeof date === 'string' ? date : fromDateValue(date)).slice(0, 7)
}
