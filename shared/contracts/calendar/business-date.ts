/**
 * The study day, "YYYY-MM-DD", is the date in Shanghai, wherever the learner is. Shanghai has kept the same
 * distance from UTC since 1991, so plain arithmetic finds it.
 */
const SHANGHAI_AHEAD_MS = 8 * 60 * 60 * 1000
export const DAY_MS = 24 * 60 * 60 * 1000

/** A moment: a date value, milliseconds since 1970, or an ISO text with its zone. */
export type Instant = Date | number | string

/** Whole days since 1970, on the calendar of Shanghai. */
function dayIndexOf(instant: Instant): number {
  const epochMs = typeof instant === 'number' ? instant : new Date(instant).getTime()
  return Math.floor((epochMs + SHANGHAI_AHEAD_MS) / DAY_MS)
}

/** Figures ask for the date of every judgment, thousands on a few hundred days: each is written once. */
const writtenDates = new Map<number, string>()

function dateAt(dayIndex: number): string {
  const written = writtenDates.get(dayIndex)
  if (written) return written
  const date = new Date(dayIndex * DAY_MS).toISOString().slice(0, 10)
  writtenDates.set(dayIndex, date)
  return date
}

/** The study day that a moment belongs to. An unreadable moment throws a RangeError. */
export function businessDateOf(instant: Instant = Date.now()): string {
  return dateAt(dayIndexOf(instant))
}

/** When the study day of a moment began, in milliseconds since 1970. */
export function businessDayStartOf(instant: Instant = Date.now()): number {
  return dayIndexOf(instant) * DAY_MS - SHANGHAI_AHEAD_MS
}

export function addDays(date: string, days: number): string {
  return dateAt(Date.parse(date) / DAY_MS + days)
}

/** Whole days from one date to another; negative when `to` comes first. */
export function daysBetween(from: string, to: string): number {
  return (Date.parse(to) - Date.parse(from)) / DAY_MS
}

/** The Monday of the week that holds the date. */
export function mondayOf(date: string): string {
  const weekday = new Date(date).getUTCDay()
  return addDays(date, -((weekday + 6) % 7))
}
