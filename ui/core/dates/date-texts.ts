import {
  addDays,
  businessDateOf,
  businessDayStartOf,
  type Instant,
} from '@/shared/contracts/calendar/business-date'

export interface BusinessDateParts {
  readonly year: number
  /** 1 to 12. */
  readonly month: number
  readonly day: number
}

/** The parts of the study day that a moment, or a date "YYYY-MM-DD", belongs to. */
export function businessDateParts(instant: Instant): BusinessDateParts {
  const [year = 0, month = 0, day = 0] = businessDateOf(instant).split('-').map(Number)
  return { year, month, day }
}

/** "3月5日", for places where the year goes without saying. */
export function monthDayText(instant: Instant): string {
  const { month, day } = businessDateParts(instant)
  return `${month}月${day}日`
}

/** The same, with the year when it is not this one: "2027年1月5日". */
export function fullDateText(instant: Instant, now: Instant = Date.now()): string {
  const { year } = businessDateParts(instant)
  return year === businessDateParts(now).year ? monthDayText(instant) : `${year}年${monthDayText(instant)}`
}

/** The day as one speaks of it: "今天", "昨天", else its date. */
export function businessDayText(instant: Instant, now: Instant = Date.now()): string {
  const date = businessDateOf(instant)
  const today = businessDateOf(now)
  if (date === today) return '今天'
  return date === addDays(today, -1) ? '昨天' : fullDateText(date, now)
}

function timeOfDayText(instant: Instant): string {
  const minutes = Math.floor((new Date(instant).getTime() - businessDayStartOf(instant)) / 60_000)
  return [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')
}

/** A moment from outside: it may be missing or unreadable. */
type MaybeInstant = Instant | null | undefined

function isReadable(instant: MaybeInstant): instant is Instant {
  return instant != null && !Number.isNaN(new Date(instant).getTime())
}

export interface DateTimeTextOptions {
  /** "今天 14:05", "昨天 14:05", then the date and the time. */
  readonly recent?: boolean
  /** The date and the time: "3月5日 14:05". Without both, the date alone. */
  readonly minutes?: boolean
  /** Stands for a moment that cannot be read. */
  readonly fallback?: string
  readonly now?: Instant
}

export function formatBusinessDateTime(
  instant: MaybeInstant,
  { recent = false, minutes = false, fallback = '', now = Date.now() }: DateTimeTextOptions = {},
): string {
  if (!isReadable(instant)) return fallback
  const day = recent ? businessDayText(instant, now) : fullDateText(instant, now)
  return recent || minutes ? `${day} ${timeOfDayText(instant)}` : day
}

/** "3/5", for axes and narrow places; null for a moment that cannot be read. */
export function shortDateText(instant: MaybeInstant): string | null {
  if (!isReadable(instant)) return null
  const { month, day } = businessDateParts(instant)
  return `${month}/${day}`
}

/** "3/5 14:05", likewise. */
export function shortDateTimeText(instant: MaybeInstant): string | null {
  return isReadable(instant) ? `${shortDateText(instant)} ${timeOfDayText(instant)}` : null
}
