import { daysBetween } from '@/shared/contracts/calendar/business-date'
import type { DaySummary } from '@/shared/contracts/calendar/month'
import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import { studyMinutes } from '@/ui/core/phrases/durations'
import type { DayAmounts } from './day-amounts'

export type EmptyDayReason = 'not_started' | 'leave' | 'no_study' | 'off_plan'

/** What there is to tell of one date. */
export type ReadyDayView =
  | {
      readonly kind: 'amount'
      readonly amounts: DayAmounts
      /** Each word once, so this may be less than the sum of the amounts. */
      readonly total: number
      readonly minutes: number
      /** The date is today, and no new words are left to study. */
      readonly reviewStage: boolean
    }
  | { readonly kind: 'empty'; readonly reason: EmptyDayReason; readonly today: boolean }
  | { readonly kind: 'plan'; readonly words: number; readonly dayNumber: number; readonly daysAway: number }

export type CalendarDayView = ReadyDayView | { readonly kind: 'pending' }

export interface DayViewFacts {
  readonly date: string
  readonly today: string
  readonly planKind: PlanHeader['kind'] | undefined
  readonly leave: boolean
  /** Undefined until it is read. */
  readonly summary: DaySummary | undefined
}

export function calendarDayView(facts: DayViewFacts): CalendarDayView {
  return facts.date > facts.today ? futureView(facts) : pastView(facts)
}

/** What was studied outweighs that the day was to be a leave day. */
function pastView({ date, today, planKind, leave, summary }: DayViewFacts): CalendarDayView {
  if (!summary) return { kind: 'pending' }
  const isToday = date === today
  const { new_words, review_words, practice_words, focus_seconds } = summary
  const sum = new_words + review_words + practice_words
  if (sum > 0 || focus_seconds > 0) {
    return {
      kind: 'amount',
      amounts: { new: new_words, review: review_words, practice: practice_words },
      total: summary.total_words ?? sum,
      minutes: studyMinutes(focus_seconds),
      reviewStage: isToday && planKind === 'study_finished',
    }
  }
  if (leave) return { kind: 'empty', reason: 'leave', today: isToday }
  return { kind: 'empty', reason: planKind === 'not_started' ? 'not_started' : 'no_study', today: isToday }
}

function futureView({ date, today, planKind, leave, summary }: DayViewFacts): CalendarDayView {
  if (leave) return { kind: 'empty', reason: 'leave', today: false }
  if (planKind === 'not_started') return { kind: 'empty', reason: 'not_started', today: false }
  // The summary may still name a Day that a quick learner has done before its time.
  if (planKind === 'study_finished') return { kind: 'empty', reason: 'off_plan', today: false }
  if (!summary) return { kind: 'pending' }
  if (!summary.plan) return { kind: 'empty', reason: 'off_plan', today: false }
  const { words, day_number: dayNumber } = summary.plan
  return { kind: 'plan', words, dayNumber, daysAway: daysBetween(today, date) }
}
