/*
 * Lets a learner take days off within a weekly limit and give them back. changeLeave looks for an
 * earlier call with the same request id, then lets carryOut check and change leave_days, and
 * records the answer last. leaveAction tells beforehand which of the two actions a date offers.
 */
import { addDays, businessDateOf, daysBetween, mondayOf } from '@/shared/contracts/calendar/business-date'
import { LEAVE_DAYS_A_WEEK, type LeaveResult, type LeaveWeek } from '@/shared/contracts/calendar/leave'
import type { Account } from '../data/account'
import { bookById } from '../data/catalogue'
import type { Learner } from '../data/learner'
import { Refusal, type RefusalCode } from '../data/refusal'
import { studyPlan } from './plan'
import { isDayStudiedOn } from './studied-dates'

const FARTHEST_LEAVE_DAYS = 30

/**
 * The date may be any day of the week in question; weeks begin on Monday.
 */
export function leaveWeek(account: Account, date: string): LeaveWeek {
  const week_start = mondayOf(date)
  const used = account.leave_days.filter((day) => mondayOf(day) === week_start).length
  return { week_start, used, limit: LEAVE_DAYS_A_WEEK }
}

type Action = 'request' | 'cancel'

/**
 * The first reason that applies wins. Today and the 30th day ahead are both allowed, and the quota
 * is that of the week the date lies in, not of the current one.
 */
function leaveRefusal({ account, clock }: Learner, date: string): RefusalCode | null {
  const today = businessDateOf(clock.studyNow())
  const book = bookById(account.active_book_id)
  if (date < today) return 'LEAVE_DATE_PAST'
  if (daysBetween(today, date) > FARTHEST_LEAVE_DAYS) return 'LEAVE_DATE_TOO_FAR'
  if (!book || !studyPlan(account, book)) return 'LEAVE_PLAN_NOT_STARTED'
  if (date === today && isDayStudiedOn(account, today)) return 'LEAVE_DAY_STUDIED'
  return leaveWeek(account, date).used >= LEAVE_DAYS_A_WEEK ? 'LEAVE_QUOTA_EXHAUSTED' : null
}

/**
 * Asking for a day that is already off changes nothing and skips the checks, so a full quota does
 * not refuse it.
 */
function carryOut(learner: Learner, date: string, action: Action): void {
  const { account, clock } = learner
  const isLeave = account.leave_days.includes(date)
  if (action === 'cancel') {
    if (date < businessDateOf(clock.studyNow())) throw new Refusal('LEAVE_CANCEL_PAST')
    account.leave_days = account.leave_days.filter((day) => day !== date)
  } else if (!isLeave) {
    const refusal = leaveRefusal(learner, date)
    if (refusal) throw new Refusal(refusal)
    account.leave_days = [...account.leave_days, date].toSorted()
  }
}

/** Takes or cancels a day off. A request sent again gets its first answer. */
export function changeLeave(
  learner: Learner,
  action: Action,
  date: string,
  requestId: string | undefined,
): LeaveResult {
  const { account, clock } = learner
  // Calls without an id are not recorded below, so an undefined id finds no earlier one.
  const earlier = account.leave_calls.find((call) => call.request_id === requestId)
  if (earlier) {
    if (earlier.date !== date || earlier.action !== action) throw new Refusal('LEAVE_REQUEST_ID_REUSED')
    return { ...earlier.answer, replayed: true }
  }
  // A refusal is thrown before anything is recorded, so the same id can be tried again.
  carryOut(learner, date, action)
  // The count is for the current week, while week describes the one that the date is in.
  const answer: LeaveResult = {
    success: true,
    date,
    leave_count_this_week: leaveWeek(account, businessDateOf(clock.studyNow())).used,
    week: leaveWeek(account, date),
    replayed: false,
    current: { leave: account.leave_days.includes(date) },
  }
  if (requestId !== undefined) account.leave_calls.push({ request_id: requestId, date, action, answer })
  return answer
}

/** Studying a planned Day on a day off gives the day back. */
export function cancelLeaveStudied(account: Account, date: string): void {
  if (account.leave_days.includes(date)) {
    account.leave_days = account.leave_days.filter((day) => day !== date)
  }
}

/**
 * Does not look at the weekly quota: a request offered here can still be refused by changeLeave.
 */
export function leaveAction(learner: Learner, date: string, planStarted: boolean): Action | null {
  const today = businessDateOf(learner.clock.studyNow())
  if (date < today) return null
  if (learner.account.leave_days.includes(date)) return 'cancel'
  if (!planStarted || date > addDays(today, FARTHEST_LEAVE_DAYS)) return null
  return date === today && isDayStudiedOn(learner.account, today) ? null : 'request'
}
