import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { formatMinutesDuration, studyMinutes } from '@/ui/core/phrases/durations'

type StudyDay = DataCenterSnapshot['study_time']['recent_study_days'][number]
type WeekComparison = DataCenterSnapshot['trends']['week_comparison']

const CHARTED_DAYS = 14

export interface RhythmPoint extends StudyDay {
  readonly minutes: number
  readonly fill: string
}

/** The last days with study, the oldest first, however far apart they lie. */
export function rhythmPoints(latestFirst: readonly StudyDay[]): readonly RhythmPoint[] {
  return latestFirst
    .slice(0, CHARTED_DAYS)
    .map((day, index) => ({
      ...day,
      minutes: day.focus_seconds / 60,
      fill: index === 0 ? 'var(--color-latest)' : 'var(--color-prior)',
    }))
    .toReversed()
}

export function averageSeconds(days: readonly StudyDay[]): number {
  return days.length === 0 ? 0 : days.reduce((sum, day) => sum + day.focus_seconds, 0) / days.length
}

/** How a stretch of study time compares with the one before it. */
export interface StudyTimeChange {
  readonly direction: 'more' | 'less' | null
  readonly text: string
}

function changeBetween(current: number, previous: number, sameText: string): StudyTimeChange {
  // Of the minutes that the learner reads: two days of "3 分钟" don't differ.
  const minutes = studyMinutes(current) - studyMinutes(previous)
  if (minutes === 0) return { direction: null, text: sameText }
  const difference = formatMinutesDuration(Math.abs(minutes) * 60)
  return minutes > 0
    ? { direction: 'more', text: `多 ${difference}` }
    : { direction: 'less', text: `少 ${difference}` }
}

/** Null before the second day of study. */
export function changeSinceLastTime([latest, before]: readonly StudyDay[]): StudyTimeChange | null {
  return latest && before ? changeBetween(latest.focus_seconds, before.focus_seconds, '与上一次相同') : null
}

export function changeSinceLastWeek(week: WeekComparison): StudyTimeChange {
  if (!week || week.change_percent === null) return { direction: null, text: '上周无基准' }
  return changeBetween(week.current_focus_seconds, week.previous_focus_seconds, '与上周相同')
}
