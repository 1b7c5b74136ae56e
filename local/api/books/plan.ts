/*
 * Lays a book's study Days on the calendar and compares that plan with the learner's real
 * progress. studyPlan derives the plan from an anchor and the days off, and planState sets today's
 * Day beside the first unfinished one. The prompt, the header, the Day lists and the review access
 * are built from that pair. The plan itself is not stored: what is kept per book is the anchor,
 * the last answer to the align prompt and a record of the review side's opening. followProgress
 * brings the last two up to date after progress has changed.
 */
import { addDays, businessDateOf, daysBetween } from '@/shared/contracts/calendar/business-date'
import type { PlanAlignPrompt, PlanAnchor, PlanHeader } from '@/shared/contracts/calendar/plan'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { type Account, bookState } from '../data/account'
import { type Book, books, type Day } from '../data/catalogue'
import { firstStudiedAt } from '../data/facts'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import { dayStatus, isDayCompleted, isReviewOpen, isWithoutWords, placesOf, unfinishedDays } from './days'
import { exemptTotal } from './scope'

/** How a book's study side lies on the calendar. */
export interface StudyPlan {
  readonly startDate: string
  /**
   * The first date that is not a day off and on which the plan reaches the last study Day.
   */
  readonly finishDate: string
  /** The Day that the plan puts on a date, null before it starts; leave days move it on by none. */
  readonly dayOn: (date: string) => number | null
}

/** The plan begins with the first word studied, unless the learner has set it; a mark alone starts none. */
export function studyPlan(account: Account, book: Book): StudyPlan | null {
  // Math.min gives Infinity for a book without words, so the check below also turns that case into
  // no plan.
  const first = Math.min(...book.word_ids.map((wordId) => firstStudiedAt(account, book.id, wordId)))
  if (!Number.isFinite(first)) return null
  const anchor = account.books[book.id]?.anchor ?? { date: businessDateOf(first), day: 1 }
  // Days off before the anchor must not slow down a plan that was set later.
  const leave = account.leave_days.filter((date) => date >= anchor.date)
  const lastDay = book.days.study.length
  // A day off repeats the Day before it. Anchored at Day 1 with the next date off, the plan gives
  // Day 1, 1, 2 on three dates in a row. If the anchor date itself is off, the sum would be -1
  // there, and the floor of 0 keeps Day 1 for it and for the date after.
  const dayOn = (date: string) => {
    if (date < anchor.date) return null
    const rested = leave.filter((day) => day <= date).length
    // A plan can begin with days off.
    const moved = Math.max(0, daysBetween(anchor.date, date) - rested)
    // Once the plan has run out it stays on the last Day.
    return Math.min(anchor.day + moved, lastDay)
  }
  let finishDate = anchor.date
  // The check for leave matters when a plan is anchored at its last Day on a day off: dayOn
  // already gives that Day, but the plan finishes on the next working date.
  while (leave.includes(finishDate) || dayOn(finishDate) !== lastDay) finishDate = addDays(finishDate, 1)
  return { startDate: anchor.date, finishDate, dayOn }
}

export function planState({ account, clock }: Learner, book: Book) {
  const plan = studyPlan(account, book)
  return {
    boxDay: plan?.dayOn(businessDateOf(clock.studyNow())) ?? null,
    finishDate: plan?.finishDate ?? null,
    firstUnfinished: unfinishedDays(account, book, 'study')[0]?.number ?? null,
    totalDays: book.days.study.length,
  }
}

type Misfit = 'plan_ahead' | 'plan_behind'

/** The plan and the progress are two or more Days apart; Days without words take no time and do not count. */
function misfitOf(
  account: Account,
  book: Book,
  boxDay: number | null,
  firstUnfinished: number | null,
): Misfit | null {
  if (boxDay === null || firstUnfinished === null) return null
  // Leaves out the first unfinished Day and takes in the planned one. With the plan at 5 and
  // progress at 3, Days 4 and 5 count, which makes plan_ahead; if Day 4 has no words, one is left
  // and there is no misfit. When both are equal the range is empty.
  const isBetween = (number: number) =>
    boxDay > firstUnfinished
      ? number > firstUnfinished && number <= boxDay
      : number < firstUnfinished && number >= boxDay
  const between = book.days.study.filter((day) => isBetween(day.number) && !isWithoutWords(account, day))
  if (between.length < 2) return null
  return boxDay > firstUnfinished ? 'plan_ahead' : 'plan_behind'
}

/** The offer to align, until the learner has answered it; it comes back once the two have met and parted again. */
export function alignPrompt(learner: Learner, book: Book): PlanAlignPrompt | null {
  const { boxDay, firstUnfinished, totalDays } = planState(learner, book)
  const misfit = misfitOf(learner.account, book, boxDay, firstUnfinished)
  if (boxDay === null || firstUnfinished === null || misfit === null) return null
  // An answer silences only its own direction; a misfit the other way is still offered.
  if (learner.account.books[book.id]?.align_answered === misfit) return null
  return {
    book_id: book.id,
    book_title: book.name,
    box_day: boxDay,
    first_unfinished: firstUnfinished,
    total_days: totalDays,
  }
}

export function alignPlan(learner: Learner, book: Book, dayNumber: number): PlanAnchor {
  const { account, clock } = learner
  const { boxDay, firstUnfinished, totalDays } = planState(learner, book)
  // All refusals come before the first write, so a refused call leaves the old anchor in place.
  if (boxDay === null) throw new Refusal('PLAN_NOT_STARTED')
  if (firstUnfinished === null) throw new Refusal('PLAN_STUDY_FINISHED')
  if (dayNumber > totalDays) throw new Refusal('PLAN_ALIGN_DAY_OUT_OF_RANGE')
  const state = bookState(account, book.id)
  const today = businessDateOf(clock.studyNow())
  state.anchor = { date: today, day: dayNumber }
  // Measured against the Day just chosen. With progress at 3, choosing Day 6 still leaves the plan
  // ahead, and this is noted as answered so that the prompt does not return at once; choosing Day
  // 3 clears the note.
  const misfit = misfitOf(account, book, dayNumber, firstUnfinished)
  if (misfit) state.align_answered = misfit
  else delete state.align_answered
  return {
    anchor_date: today,
    anchor_day: dayNumber,
    set_by: 'user',
    box_day: dayNumber,
    finish_date: studyPlan(account, book)?.finishDate ?? today,
  }
}

/**
 * can_align is true for a difference of a single Day, where the prompt waits for two.
 */
export function planHeader(learner: Learner, book: Book | undefined): PlanHeader {
  if (!book) return { kind: 'no_book' }
  const { boxDay, finishDate, firstUnfinished, totalDays } = planState(learner, book)
  if (boxDay === null || finishDate === null) return { kind: 'not_started' }
  if (firstUnfinished === null) return { kind: 'study_finished' }
  return {
    kind: 'in_progress',
    finish_date: finishDate,
    box_day: boxDay,
    first_unfinished: firstUnfinished,
    total_days: totalDays,
    can_align: boxDay !== firstUnfinished,
  }
}

function planDay(account: Account, day: Day, isCurrent: boolean) {
  const places = placesOf(account, day)
  const status = dayStatus(account, day, places)
  // A completed Day counts as settled in full, even where single places were passed over, so it
  // shows 100 percent. A Day without places also shows 100, which avoids dividing 0 by 0.
  const settled =
    status === 'completed' ? places.length : places.filter((place) => place.done || place.exempt).length
  return {
    day_progress_id: status === 'not_started' ? null : day.id,
    day_number: day.number,
    day_type: day.type,
    mode: day.side,
    total_words: places.length,
    status,
    completion_percentage: places.length === 0 ? 100 : Math.round((settled / places.length) * 100),
    completed_words: settled,
    exempt_words: places.filter((place) => place.exempt).length,
    is_current_day: isCurrent,
  }
}

export function bookPlan(learner: Learner, book: Book, side: Side) {
  const { account } = learner
  // The study side follows the calendar, while the review side has no dates and points at its
  // first unfinished Day.
  const current =
    side === 'study'
      ? planState(learner, book).boxDay
      : (unfinishedDays(account, book, 'review')[0]?.number ?? null)
  return {
    days: book.days[side].map((day) => planDay(account, day, day.number === current)),
    plan_align_prompt: alignPrompt(learner, book),
  }
}

/**
 * Being ahead of the calendar counts as on track; only an unfinished Day before the planned one is
 * overdue.
 */
function stageStatus(boxDay: number | null, firstUnfinished: number | null) {
  if (boxDay === null) return 'unanchored'
  if (firstUnfinished === null) return 'completed_out_of_range'
  return firstUnfinished < boxDay ? 'overdue_backfill' : 'on_track'
}

/**
 * The lock reason needs an earlier opening on record: a review side that has never been open is
 * locked without one.
 */
export function reviewAccess(learner: Learner, book: Book) {
  const { account } = learner
  const { boxDay, firstUnfinished } = planState(learner, book)
  const is_unlocked = isReviewOpen(account, book)
  const today = book.days.study.find((day) => day.number === boxDay)
  return {
    is_unlocked,
    uncompleted_study_days: unfinishedDays(account, book, 'study').map((day) => day.number),
    lock_reason: !is_unlocked && account.books[book.id]?.review_opened ? 'study_day_reverted' : null,
    study_stage_status: stageStatus(boxDay, firstUnfinished),
    current_study_day: today && !isDayCompleted(account, today) ? today.number : null,
  }
}

/** Notes what else has changed with the learner's progress: the opening of the review side, a plan met again. */
export function followProgress(learner: Learner): void {
  const { account, clock } = learner
  // A book without words has nothing to complete and would otherwise be noted as opened.
  for (const book of books.filter(({ word_ids }) => word_ids.length > 0)) {
    const open = isReviewOpen(account, book)
    const opened = account.books[book.id]?.review_opened
    // Each change from closed to open writes a new record, with a copy of the reference books as
    // they are then. Closing only sets the flag, so the record remains for reviewAccess to tell a
    // reverted Day from a side never opened.
    if (open && !opened?.open) {
      const { reference_book_ids } = bookState(account, book.id)
      bookState(account, book.id).review_opened = {
        at: clock.studyNow(),
        open,
        exempt_total: exemptTotal(account, book),
        reference_book_ids: [...reference_book_ids],
      }
    } else if (opened) {
      opened.open = open
    }
    const state = account.books[book.id]
    if (!state?.align_answered) continue
    const { boxDay, firstUnfinished } = planState(learner, book)
    // Forgets the answer as soon as the misfit is gone or has turned round, so that the prompt can
    // appear again at the next one.
    if (misfitOf(account, book, boxDay, firstUnfinished) !== state.align_answered) delete state.align_answered
  }
}
