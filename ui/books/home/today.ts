/*
 * Turns a progress record into what the home screen says about today. homeToday settles the Day,
 * its counts and one phase; startLabel and completedHeadline then word the button and the headline
 * from that result. Everything is computed from the arguments, with no state kept between calls.
 */
import type { StudyPeriod, UserProgress } from '@/shared/contracts/books/progress'
import { studyMinutes } from '@/ui/core/phrases/durations'
import { countNoun, type DayKind, dayLabel, dayNounKind } from '@/ui/core/phrases/progress'
import type { HomeStageShape } from '@/ui/core/preferences/local-preferences'

export type HomePhase = HomeStageShape['phase']

/** What today asks of the learner, as the home screen puts it. */
export interface HomeToday {
  readonly phase: HomePhase
  readonly period: StudyPeriod
  /** "学习", "复习" or "智能复习". */
  readonly periodWord: string
  /** None while smart review takes the place of the plan. */
  readonly dayNumber: number | null
  readonly dayLabel: string | null
  /** What the Day counts: words, or the tasks of reviewing. */
  readonly noun: string
  readonly total: number
  readonly completed: number
  readonly remaining: number
  readonly isStarted: boolean
  readonly isDayDone: boolean
  readonly isSmartReviewDone: boolean
  readonly minutesToday: number
}

const periodWords: Readonly<Record<StudyPeriod, string>> = {
  study: '学习',
  review: '复习',
  maintenance: '智能复习',
}

/**
 * The period outranks the type of the Day: in the review period each Day is a reviewing one, while
 * a review Day inside the study period gets its own kind. A missing type counts as study.
 */
function dayKindOf(period: StudyPeriod, dayType: string | null | undefined): DayKind {
  if (period === 'review') return 'review'
  return dayType === 'review' ? 'study-review-day' : 'study'
}

export function homeToday(progress: UserProgress): HomeToday {
  const { current_period: period, today_task: task, today_focus: focus } = progress
  // Without a task both counts are 0, which is why isDayDone also asks for a total above 0:
  // otherwise 0 of 0 would pass as finished.
  const { total = 0, completed = 0 } = task ?? {}
  const isMaintenance = period === 'maintenance'
  // Smart review has no Day even if a task is present. The || also turns a missing number, or 0,
  // into null.
  const dayNumber = (!isMaintenance && task?.day_number) || null
  const kind = dayKindOf(period, task?.day_type)
  const isDayDone = total > 0 && completed >= total
  const hasNothingDue = isMaintenance && progress.fsrs_due_today <= 0
  const isSmartReviewDone = hasNothingDue && progress.fsrs_reviewed_today > 0

  let phase: HomePhase = 'task'
  // The order matters. With 0 due and 12 reviewed, smart review is both completed and without
  // anything due, so completed has to be tested before calm. A missing plan is a case only outside
  // smart review, which does without a task.
  if (isDayDone || isSmartReviewDone) phase = 'completed'
  else if (!isMaintenance && total === 0) phase = 'noPlan'
  else if (hasNothingDue) phase = 'calm'
  else if (isMaintenance) phase = 'maintenance'

  return {
    phase,
    period,
    periodWord: periodWords[period],
    dayNumber,
    dayLabel: dayNumber === null ? null : dayLabel({ kind, dayNumber }),
    noun: countNoun(dayNumber === null ? 'word' : dayNounKind({ kind }), 'bare'),
    total,
    completed,
    remaining: Math.max(total - completed, 0),
    isStarted: completed > 0,
    isDayDone,
    isSmartReviewDone,
    minutesToday: studyMinutes(focus?.focus_time_seconds),
  }
}

/** What the one button of the screen says. */
export function startLabel({ period, isStarted }: HomeToday, reviewedToday: number): string {
  // isStarted comes from the task, which smart review may lack, so the number reviewed today
  // decides here instead.
  if (period === 'maintenance') return reviewedToday > 0 ? '继续智能复习' : '开始智能复习'
  return `${isStarted ? '继续' : '开始'}今日${periodWords[period]}`
}

export function completedHeadline({ dayLabel }: HomeToday): string {
  return dayLabel === null ? '今天已完成' : `${dayLabel} 已完成`
}
