/*
 * Turns the judgments of a walk, the word list of its batch path and the study clock into the
 * figures of one summary. It keeps no state, but it reads the current time, so a later call can
 * give another result.
 */
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { countJudgments } from '@/ui/session/practice-run/practice-walk'
import type { BatchPath } from './batch-path'
import type { VocabularySummary } from './vocabulary-judgment-session'
import type { VocabularyWalk } from './vocabulary-walk'

/** What a session comes to. */
export function summarizeSession(
  path: BatchPath,
  walk: Pick<VocabularyWalk, 'judged'>,
  clock: StudyClock,
): VocabularySummary {
  const { recognized, fuzzy, unknown } = countJudgments(walk)
  // The rate is taken over judged entries, not all words: 3 recognized and 1 fuzzy of 6 judged
  // give 67. With none judged it is 0 instead of NaN.
  const judgedWords = walk.judged.size
  return {
    // Also those that have left the notebook since.
    totalWords: path.all.length,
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
