import type { StudyTimes } from '@/shared/contracts/learning/study-times'

/** What of an answer's study times is known. */
export type SessionTimes = Partial<Pick<StudyTimes, 'time_spent_seconds' | 'today_total_seconds'>>

/** How long this session has lasted, and how much was studied today, between the moments the server says it. */
export interface StudyClock {
  /** Begins a new session. */
  readonly resetClock: (sessionSeconds: number) => void
  readonly applySessionTime: (answer: SessionTimes) => void
  readonly recordStudyAction: () => void
  /** Stops the clock, with the end answer's times when there are any. */
  readonly settleSessionTime: (answer?: SessionTimes) => void
  readonly getTimeSpentSeconds: () => number
  readonly getTodayTotalSeconds: () => number
  readonly crossedBusinessDay: () => boolean
}

interface StudyClockOptions {
  /** For screens that want each change of word measured. */
  readonly currentWord?:
    | { readonly id: string; readonly review_round?: string | undefined }
    | null
    | undefined
}

export function useStudyClock(_options: StudyClockOptions = {}): StudyClock {
  throw new Error('NOT BUILT')
}
