import { useRef } from 'react'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Judgment, Side } from '@/shared/contracts/learning/enumerations'
import { reportFaultAndBlock } from '@/ui/core/connectivity/blocked-surface'
import { trackClientEvent } from '@/ui/core/events/client-events'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import type { SessionPoolWord } from '@/ui/session/facts/session-word-source'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import { useJudgmentSubmission } from '@/ui/session/judgments/use-judgment-submission'
import { useWordResponseTimer } from '@/ui/session/judgments/use-response-timer'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { PracticeRun } from './practice-run'
import { isBusy, type JudgedWord, type PracticeWalk, withJudgment } from './practice-walk'
import { submitSpellingPlan } from './spelling-plan'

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

/** A word that smart review shows for the first time is learned by it, not reviewed. */
const ownSide = ({ entry_kind }: SessionPoolWord): { readonly side?: Side } =>
  entry_kind === 'new' ? { side: 'study' } : {}

/** Sends what the learner says of the words, and remembers it for the session. */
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
  const { getJudgmentMeta } = useWordResponseTimer({
    currentWordId: walk.phase.kind === 'walking' ? currentWord?.word_id : null,
    judged: currentWord !== null && walk.judged.has(currentWord.word_id),
  })
  const underWay = useRef<Promise<unknown>>(null)

  function keep(sessionId: string, index: number, wordId: string, judged: JudgedWord): void {
    if (run.walk().sessionId !== sessionId) return
    run.change(sessionId, (current) => withJudgment(current, wordId, judged))
    onJudged(index)
  }

  async function judge(word: SessionPoolWord, judgment: Judgment): Promise<void> {
    const { index } = walk
    const { sessionId, judged } = run.walk()
    const eventId = randomUuid()
    const first = judged.get(word.word_id)
    const { response_time_ms, response_time_status } = getJudgmentMeta()
    const sent = { submittedAt: Date.now(), eventId }
    const setStatus = (status: 'pending' | 'success' | 'error', accepted?: boolean) =>
      run.change(sessionId, (current) => ({ ...current, lastJudgment: { ...sent, status, accepted } }))

    setStatus('pending')
    try {
      const result = await submit(
        {
          eventId,
          wordId: word.word_id,
          wordLabel: word.spelling,
          judgment,
          ...ownSide(word),
          judgmentOrder: index,
          bookId,
          dayNumber: word.day_number ?? undefined,
          sessionId,
          responseTimeMs: response_time_ms,
          responseTimeStatus: response_time_status,
          ...(first && { isCorrection: true, correctedEventId: first.eventId }),
        },
        { resilience: 'offline-queue' },
      )
      const accepted = isSubmissionAccepted(result)
      if (accepted) keep(sessionId, index, word.word_id, { judgment, eventId })
      else showErrorToast('判断保存失败')
      setStatus('success', accepted)
    } catch (error) {
      setStatus('error')
      if (reportFaultAndBlock(error)) return
      showErrorToast('判断保存失败', { description: normalizeError(error).userMessage })
    }
  }

  async function saveSpelling(word: SessionPoolWord, plan: SpellingSubmission): Promise<boolean> {
    const { sessionId, judged } = run.walk()
    const learner = activeAccountId()
    const setSaving = (isSavingSpelling: boolean) =>
      run.change(sessionId, (current) => ({ ...current, isSavingSpelling }))

    setSaving(true)
    try {
      const { wordId, finalJudgment, eventId, advance } = await submitSpellingPlan(plan, {
        submit: (input, how) => submit({ ...input, ...ownSide(word) }, how),
        track(...event) {
          // Somebody else may have signed in while the judgment was on its way.
          if (activeAccountId() === learner) trackClientEvent(...event)
        },
        resilience: 'offline-queue',
        reactionTime: getJudgmentMeta(),
        saved: judged.get(word.word_id),
      })
      if (advance) keep(sessionId, words.indexOf(word), wordId, { judgment: finalJudgment, eventId })
      return advance
    } catch (error) {
      console.error('拼写判断保存失败:', error)
      return false
    } finally {
      setSaving(false)
    }
  }

  return {
    async handleJudge(judgment: Judgment): Promise<void> {
      if (!currentWord || isOffline || isBusy(run.walk())) return
      const judging = judge(currentWord, judgment)
      underWay.current = judging
      await judging
    },

    /** True when the typed word is saved and the session may go on. */
    async submitSpellingWord(plan: SpellingSubmission): Promise<boolean> {
      // The word in front may have changed since the caller was drawn.
      const word = words.find(({ word_id }) => word_id === plan.judgments[0].wordId)
      if (!word || isBusy(run.walk())) return false
      const saving = saveSpelling(word, plan)
      underWay.current = saving
      return saving
    },

    /** Resolves once no judgment is on its way any more. */
    async whenSent(): Promise<void> {
      await underWay.current
    },
  }
}
