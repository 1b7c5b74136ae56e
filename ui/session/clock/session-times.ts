import type { StudyTimes } from '@/shared/contracts/learning/study-times'

/** What of an answer's study times is known. */
export type SessionTimes = Partial<Pick<StudyTimes, 'time_spent_seconds' | 'today_total_seconds'>>

/** The study times of an answer whose form promises none: only numbers count. */
export function sessionTimesOf(answer: {
  readonly time_spent_seconds?: unknown
  readonly today_total_seconds?: unknown
}): SessionTimes {
  const { time_spent_seconds, today_total_seconds } = answer
  return {
    ...(typeof time_spent_seconds === 'number' && { time_spent_seconds }),
    ...(typeof today_total_seconds === 'number' && { today_total_seconds }),
  }
}
