/*
 * Builds the month view and the summary of one day from what an account studied, its leave days
 * and its study plan. Dates are business dates written as text, and both views look up studied
 * words, focus seconds and the planned Day by such a date. Without an active book the plan parts
 * are null or empty, but counts and times remain.
 */
import { addDays, businessDateOf, mondayOf } from '@/shared/contracts/calendar/business-date'
import { LEAVE_DAYS_A_WEEK } from '@/shared/contracts/calendar/leave'
import type { CalendarDay, CalendarMonth, DaySummary } from '@/shared/contracts/calendar/month'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { type Book, bookById, dayById } from '../data/catalogue'
import type { Learner } from '../data/learner'
import type { Served } from '../data/served'
import { leaveAction, leaveWeek } from './leave'
import { planHeader, type StudyPlan, studyPlan } from './plan'
import { isExempt } from './scope'
import { type StudiedDate, studiedOn } from './studied-dates'
import { secondsByDate } from './study-time'

/**
 * Includes both ends and is empty when from is later than to. Dates written year first compare
 * correctly as text.
 */
function datesBetween(from: string, to: string): readonly string[] {
  const dates: string[] = []
  for (let date = from; date <= to; date = addDays(date, 1)) dates.push(date)
  return dates
}

function monthDates(month: string): readonly string[] {
  const first = `${month}-01`
  // 31 days after the first always falls in the next month: 2024-02-01 leads to 2024-03-03, so to
  // 2024-03-01, and the day before is 2024-02-29.
  const nextMonth = `${addDays(first, 31).slice(0, 7)}-01`
  return datesBetween(first, addDays(nextMonth, -1))
}

/**
 * Day ids not in the catalogue are dropped, and without a book no Day matches, so the list is
 * empty.
 */
function studiedNumbers(studied: StudiedDate | undefined, book: Book | undefined, side: Side): number[] {
  return [...(studied?.dayIds ?? [])]
    .flatMap((id) => dayById(id) ?? [])
    .filter((day) => day.book_id === book?.id && day.side === side)
    .map((day) => day.number)
    .toSorted((a, b) => a - b)
}

/** The Day that the plan has for a date; none on days off, nor outside the plan. */
function planDayFor(learner: Learner, plan: StudyPlan | null, date: string): number | null {
  if (!plan || date > plan.finishDate || learner.account.leave_days.includes(date)) return null
  return plan.dayOn(date)
}

/** The words are counted over all books; Day numbers and the plan are those of the active one. */
export function calendarMonth(learner: Learner, month: string | undefined): CalendarMonth {
  const { account, clock } = learner
  const today = businessDateOf(clock.studyNow())
  const dates = monthDates(month ?? today.slice(0, 7))
  const book = bookById(account.active_book_id)
  const plan = book ? studyPlan(account, book) : null
  // Gathered once for the whole month and then looked up for each date.
  const seconds = secondsByDate(account)

  const describe = (date: string): CalendarDay => {
    const on = studiedOn(account, date)
    const leave = account.leave_days.includes(date)
    const focus_seconds = seconds.get(date) ?? 0
    const studied_study_days = studiedNumbers(on, book, 'study')
    // A leave day overrides this in status, though the facts still show what was studied on it.
    // Today without study counts as 'absent', since only later dates are 'future'.
    const withoutLeave = on ? 'learned' : date > today ? 'future' : 'absent'
    return {
      date,
      status: leave ? 'leave' : withoutLeave,
      leave_action: leaveAction(learner, date, plan !== null),
      learned_day_numbers: studied_study_days,
      time_spent_seconds: focus_seconds,
      facts: {
        studied_study_days,
        studied_review_days: studiedNumbers(on, book, 'review'),
        focus_seconds,
        leave,
        plan_day: planDayFor(learner, plan, date),
      },
    }
  }

  const thisWeek = leaveWeek(account, today)
  // leave_weeks holds each week that touches the month once, so its first Monday may lie in the
  // month before. The count of leave and can_request_leave concern the current week, whichever
  // month is shown.
  return {
    calendar: dates.map(describe),
    leave_count_this_week: thisWeek.used,
    leave_limit: LEAVE_DAYS_A_WEEK,
    today,
    leave_weeks: [...new Set(dates.map(mondayOf))].map((monday) => leaveWeek(account, monday)),
    can_request_leave: plan !== null && thisWeek.used < LEAVE_DAYS_A_WEEK,
    plan_header: planHeader(learner, book),
  }
}

export function daySummary(learner: Learner, date: string): Served<typeof DaySummary> {
  const { account } = learner
  const studied = studiedOn(account, date)
  const book = bookById(account.active_book_id)
  // Null on a leave day or after the plan's end; it then matches no Day below, and plan becomes
  // null.
  const dayNumber = book ? planDayFor(learner, studyPlan(account, book), date) : null
  const day = book?.days.study.find((known) => known.number === dayNumber)
  // total_words is the size of a set of its own, not the sum of the three counts above it. The
  // planned words leave out those that isExempt excuses, so the number can be smaller than the
  // Day's full list.
  return {
    date,
    new_words: studied?.words.new.size ?? 0,
    review_words: studied?.words.review.size ?? 0,
    practice_words: studied?.words.practice.size ?? 0,
    total_words: studied?.allWords.size ?? 0,
    focus_seconds: secondsByDate(account).get(date) ?? 0,
    plan:
      book && day
        ? {
            day_number: day.number,
            words: day.places.filter((place) => !isExempt(account, book, place.word_id)).length,
          }
        : null,
  }
}
