import { CalendarDate } from '@/shared/contracts/calendar/calendar-date'
import { z } from '@/shared/contracts/content/schema'

/** Query fields arrive as texts. */
export const flag = z.enum(['true', 'false']).transform((text) => text === 'true')

export function wholeNumber(min: number, max = Number.MAX_SAFE_INTEGER) {
  return z.string().regex(/^\d+$/).transform(Number).pipe(z.int().min(min).max(max))
}

/** A text of at most so many UTF-16 units, as a text field counts them; the library would count characters. */
export function textUpTo(maximum: number) {
  return z.string().check(({ value, issues }) => {
    if (value.length <= maximum) return
    issues.push({ code: 'too_big', origin: 'string', maximum, inclusive: true, input: value })
  })
}

/** A date that the calendar has. */
export const realDate = CalendarDate.refine((date) => {
  const at = Date.parse(date)
  return !Number.isNaN(at) && new Date(at).toISOString().startsWith(date)
}, '没有这一天')

const skip = flag.default(false)

export const skipFlags = {
  exclude_known: skip,
  exclude_judged: skip,
  exclude_fuzzy: skip,
  exclude_unknown: skip,
  exclude_analysis_marked: skip,
  exclude_mnemonic_marked: skip,
}
