import { addDays } from '@/shared/contracts/calendar/business-date'
import type { Account } from '../data/account'
import { plannedDates } from './studied-dates'

/** Days in a row with a planned Day, up to a date; leave days neither add nor break. */
function runUpTo(date: string, studied: ReadonlySet<string>, leave: ReadonlySet<string>): number {
  let run = 0
  for (let day = date; studied.has(day) || leave.has(day); day = addDays(day, -1)) {
    if (studied.has(day)) run += 1
  }
  return run
}

/** Today counts once something was studied; until then the run up to yesterday stands. */
export function currentStreak(account: Account, today: string): number {
  const studied = plannedDates(account)
  const leave = new Set(account.leave_days)
  return runUpTo(studied.has(today) ? today : addDays(today, -1), studied, leave)
}

export function longestStreak(account: Account): number {
  const studied = plannedDates(account)
  const leave = new Set(account.leave_days)
  const ends = [...studied].filter((date) => !studied.has(addDays(date, 1)))
  return Math.max(0, ...ends.map((date) => runUpTo(date, studied, leave)))
}
