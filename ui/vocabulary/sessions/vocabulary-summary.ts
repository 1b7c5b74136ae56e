import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { countJudgments } from '@/ui/session/practice-run/practice-walk'
import type { BatchPath } from './batch-path'
import type { VocabularySummary } from './vocabulary-judgment-session'
import type { VocabularyWalk } from './vocabulary-walk'

/** The words that a session was about: also those that have left the notebook since they were judged. */
export function countStudied({ words, all }: BatchPath, { judged }: Pick<VocabularyWalk, 'judged'>): number {
  const present = new Set(words)
  return all.filter((word) => present.has(word) || judged.has(word.id)).length
}

/** What a session comes to. */
export function summarizeSession(
  path: BatchPath,
  walk: Pick<VocabularyWalk, 'judged' | 'phase'>,
  clock: StudyClock,
): VocabularySummary {
  const { recognized, fuzzy, unknown } = countJudgments(walk)
  const judgedWords = recognized + fuzzy + unknown
  return {
    totalWords: walk.phase.kind === 'walking' ? countStudied(path, walk) : walk.phase.totalWords,
    recognizedWords: recognized,
    fuzzyWords: fuzzy,
    notRecognizedWords: unknown,
    recallRate: judgedWords === 0 ? 0 : Math.round(((recognized + fuzzy) / judgedWords) * 100),
    timeSpentSeconds: clock.getTimeSpentSeconds(),
    todayTotalSeconds: clock.getTodayTotalSeconds(),
    crossedMidnight: clock.crossedBusinessDay(),
    completionTime: businessDateOf(Date.now()),
  }
}
