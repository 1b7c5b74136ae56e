import { useRef } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { useJudgmentSubmission } from '@/ui/session/judgments/use-judgment-submission'
import { useWordResponseTimer } from '@/ui/session/judgments/use-response-timer'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import { createPracticeJudging } from './practice-judging'
import type { PracticeRun } from './practice-run'
import { isPracticeBusy, type PracticeWalk } from './practice-walk'

interface PracticeJudgingOptions {
  readonly run: PracticeRun
  readonly walk: PracticeWalk
  readonly clock: StudyClock
  readonly bookId: string
  readonly words: readonly SessionPoolWord[]
  /** Null while none is on screen. */
  readonly currentWord: SessionPoolWord | null
  readonly isOffline: boolean
  /** Hears of the place of every word whose judgment is kept. */
  readonly onJudged: (index: number) => void
}

/** Takes the learner's judgments, one at a time. */
export function usePracticeJudging(options: PracticeJudgingOptions) {
  const { run, walk, clock, bookId, words, currentWord, isOffline, onJudged } = options
  const { mode, side } = run
  const { submit } = useJudgmentSubmission({
    mode,
    side,
    autoAddVocabulary: useSessionExclusionSettings(mode).autoAddVocabulary,
    onSessionTime: clock.applySessionTime,
    receiptIdentity: () => ({ userId: activeAccountId(), sessionId: run.walk().sessionId }),
  })
  const timer = useWordResponseTimer({
    currentWordId: walk.phase.kind === 'walking' ? currentWord?.word_id : null,
    judged: currentWord !== null && walk.judged.has(currentWord.word_id),
  })
  const { judge, saveSpelling } = createPracticeJudging({ run, bookId, submit, ...timer, onJudged })
  const underWay = useRef<Promise<unknown>>(null)

  return {
    async handleJudge(judgment: Judgment): Promise<void> {
      if (!currentWord || isOffline || isPracticeBusy(run.walk())) return
      const judging = judge(currentWord, walk.index, judgment)
      underWay.current = judging
      await judging
    },

    /** True when the typed word is saved and the session may go on. */
    async submitSpellingWord(plan: SpellingSubmission): Promise<boolean> {
      // The word in front may have changed since the caller was drawn.
      const index = words.findIndex(({ word_id }) => word_id === plan.judgments[0].wordId)
      const word = words[index]
      if (!word || isPracticeBusy(run.walk())) return false
      const saving = saveSpelling(word, index, plan)
      underWay.current = saving
      return saving
    },

    /** Resolves once no judgment is on its way any more. */
    async whenSent(): Promise<void> {
      await underWay.current
    },
  }
}
