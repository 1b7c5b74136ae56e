/**
 * The study day, "YYYY-MM-DD", is the date in Shanghai, wherever the learner is. Shanghai has kept the same
 * distance from UTC since 1991, so plain arithmetic finds the date many times faster than a formatter.
 */
const SHANGHAI_AHEAD_MS = 8 * 60 * 60 * 1000
export const DAY_MS = 24 * 60 * 60 * 1000

/** A moment: a date value, milliseconds since 1970, or an ISO text with its zone. */
export type Instant = Date | number | string

function epochMs(instant: Instant): number {
  return typeof instant === 'number' ? instant : new Date(instant).getTime()
}

/** The study day that a moment belongs to. An unreadable moment throws a RangeError. */
export function businessDateOf(instant: Instant = Date.now()): string {
  return new Date(epochMs(instant) + SHANGHAI_AHEAD_MS).toISOString().slice(0, 10)
}

/** When the study day of a moment began, in milliseconds since 1970. */
export function businessDayStartOf(instant: Instant = Date.now()): number {
  const shanghai = epochMs(instant) + SHANGHAI_AHEAD_MS
  return Math.floor(shanghai / DAY_MS) * DAY_MS - SHANGHAI_AHEAD_MS
}

export function addDays(date: string, days: number): string {
  return new Date(Date.parse(date) + days * DAY_MS).toISOString().slice(0, 10)
}

/** Whole days from one date to another; negative when `to` comes first. */
export function daysBetween(from: string, to: string): number {
  return Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS)
}

/** The Monday of the week that holds the date. */
export function mondayOf(date: string): string {
  const weekday = new Date(Date.parse(date)).getUTCDay()
  return addDays(date, -((weekday + 6) % 7))
}
