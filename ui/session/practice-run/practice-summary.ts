/*
 * Puts together what a finished practice session reports: its title, ratings, pace, skipped words
 * and kind of completion. The snapshot function takes the collected facts and leaves the choices
 * that depend on the mode to the smaller functions. Everything is computed from the arguments
 * alone, and figures that do not belong to a mode become null.
 */
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { FsrsCompletion, SoftTargetNotice } from '@/ui/session/queues/review-completion'
import type { RageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import type { SessionSummary } from '@/ui/session/settlement/settlement-state'
import type { SkippedState } from '@/ui/session/skipped/skipped-history'
import type { SkippedList } from '@/ui/session/skipped/skipped-list'

export interface PracticeEndFacts {
  readonly mode: SessionEntry
  readonly completion: FsrsCompletion
  readonly recognized: number
  readonly fuzzy: number
  readonly unknown: number
  readonly completedWords: number
  readonly sessionSeconds: number
  readonly todaySeconds: number
  readonly crossedMidnight: boolean
  readonly rageDaily: RageDailyFigure
  /** Null when it never became known. */
  readonly openingSkipped: SkippedList | null
  readonly softTargetNotice: SoftTargetNotice | null
}

/**
 * The type demands a title for each completion, so a new one does not compile until it has its
 * text here.
 */
const REVIEW_TITLES: Readonly<Record<FsrsCompletion, string>> = {
  today: '今日智能复习已完成',
  target: '今日复习量已完成',
  round: '这一场复习完成',
}

export function practiceSettlementTitle(mode: SessionEntry, completion: FsrsCompletion): string {
  // Completion decides the title in this mode alone; the others ignore it.
  if (mode === 'fsrs') return REVIEW_TITLES[completion]
  return mode === 'vocabulary' ? '生词本复习完成' : '这一场练习完成'
}

/** To one decimal; 0 while no time has passed. */
export function wordsPerMinute(words: number, seconds: number): number {
  // The guard keeps a division by zero out of the summary. 25 words in 90 seconds are 16.67 a
  // minute, shown as 16.7.
  return seconds > 0 ? Math.round((words / (seconds / 60)) * 10) / 10 : 0
}

/** Only practice leaves words out at its opening. */
export function skippedListStatus(mode: SessionEntry, list: SkippedList | null): SkippedState {
  if (mode !== 'rage' && mode !== 'speed' && mode !== 'fsrs') return { status: 'not-applicable' }
  // Null means that the list never became known, which is different from a known list with nothing
  // in it.
  return list ? { status: 'known', list } : { status: 'unknown' }
}

/** What a judged session beside the plan says of its end. */
export function practiceSettlementSnapshot(facts: PracticeEndFacts): SessionSummary {
  const { mode, completion, sessionSeconds, todaySeconds, crossedMidnight } = facts
  const { recognized, fuzzy, unknown, completedWords, softTargetNotice } = facts
  // Pace is worked out for speed sessions alone, from the session's own seconds and not the day's.
  // In fsrs mode both today and target end as today; a round, like the end of any other mode,
  // counts as session.
  return {
    title: practiceSettlementTitle(mode, completion),
    scope: 'session',
    outcome: { kind: 'judged', recognized, fuzzy, unknown },
    efficiency: {
      sessionSeconds,
      todaySeconds,
      wordsPerMinute: mode === 'speed' ? wordsPerMinute(completedWords, sessionSeconds) : null,
      crossedMidnight,
    },
    skipped: skippedListStatus(mode, facts.openingSkipped),
    softTargetNotice,
    rageDaily: mode === 'rage' ? facts.rageDaily : null,
    completion: { kind: mode === 'fsrs' && completion !== 'round' ? 'today' : 'session' },
  }
}
