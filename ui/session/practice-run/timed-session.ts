import type { LearningSessionStartRequest } from '@/shared/contracts/learning/learning-sessions'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { endLearningSession, startLearningSession } from '@/ui/session/endpoints/learning-sessions'
import type { EndFacts } from '@/ui/session/wrapup/settle-call'
import { countJudgments, type PracticeWalk } from './practice-walk'

interface TimedSession {
  readonly run: Pick<LearningSessionStartRequest, 'mode' | 'side'> & {
    readonly walk: () => Pick<PracticeWalk, 'sessionId' | 'judged'>
  }
  readonly walk: Pick<PracticeWalk, 'sessionId' | 'firstWord' | 'judged'>
  readonly clock: StudyClock
  /** Null for words from the notebook, whose time only the server measures. */
  readonly bookId: string | null
}

/** How the server measures the time of one judged session: it hears of its beginning, then of its end. */
export function timedSession({ run, walk, clock, bookId }: TimedSession) {
  const { mode, side } = run
  const { sessionId, firstWord } = walk
  const judgedNow = () => (run.walk().sessionId === sessionId ? run.walk().judged : null)

  return {
    async begin(): Promise<void> {
      const started_at = await firstWord.shownAt
      const times = await startLearningSession({
        id: sessionId,
        book_id: bookId,
        mode,
        side,
        started_at,
      })
      if (run.walk().sessionId === sessionId) clock.applySessionTime(times)
    },

    prepare({ endedAt: ended_at }: EndFacts): () => Promise<StudyTimes> {
      // A session that is left before it has a word must not wait for one, nor begin after its end.
      firstWord.show(ended_at)
      const duration_ms = bookId === null ? 0 : clock.getTimeSpentSeconds() * 1000
      let judged = judgedNow() ?? walk.judged
      return () => {
        // The last judgment may have been on its way when the learner left.
        judged = judgedNow() ?? judged
        const { recognized, fuzzy, unknown } = countJudgments({ judged })
        return endLearningSession(sessionId, {
          ended_at,
          duration_ms,
          word_count: judged.size,
          recognized_count: recognized,
          fuzzy_count: fuzzy,
          unknown_count: unknown,
        })
      }
    },
  }
}
