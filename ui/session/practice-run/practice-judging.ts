/*
 * Submits judgments and typed spellings for a practice session and records the accepted ones in
 * the walk of its run. Both paths read the session id and the earlier judgments before they wait
 * for the server, and write back under that id. A refused or failed judgment leaves the word's
 * kept rating as it was. Spelling reports its result as a boolean, judging through lastJudgment
 * and a toast.
 */
import { toast } from 'sonner'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Judgment, Side } from '@/shared/contracts/learning/enumerations'
import { reportFaultAndBlock } from '@/ui/core/connectivity/blocked-surface'
import { trackerOfLearner } from '@/ui/core/events/learner-events'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { isToastOnScreen, showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { SubmitJudgment } from '@/ui/session/judgments/judgment-input'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import type { WordResponseTimer } from '@/ui/session/judgments/response-timer'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { PracticeRun } from './practice-run'
import { type JudgedWord, takeRevealBack, withJudgment } from './practice-walk'
import { submitSpellingPlan } from './spelling-plan'

interface PracticeJudgingParts extends WordResponseTimer {
  readonly run: PracticeRun
  readonly bookId: string
  readonly submit: SubmitJudgment
  /** Hears of the place of every word whose judgment is kept. */
  readonly onJudged: (index: number) => void
}

/** A word that smart review shows for the first time is learned by it, not reviewed. */
const ownSide = ({ entry_kind }: SessionPoolWord): { readonly side?: Side } =>
  entry_kind === 'new' ? { side: 'study' } : {}

/**
 * One fixed id for this toast lets a later accepted judgment find it and dismiss it.
 */
const NOT_SAVED = 'practice-judgment-not-saved'

const tellNotSaved = (description?: string) => showErrorToast('判断保存失败', { id: NOT_SAVED, description })

/** Sends what the learner says of the words of a practice session, and remembers it for the session. */
export function createPracticeJudging(parts: PracticeJudgingParts) {
  const { run, bookId, submit, getJudgmentMeta, markRevisionJudgment, onJudged } = parts

  // An answer can arrive after a restart has put another session in place. The ids then differ,
  // and neither the new walk nor onJudged hears of it.
  function keep(sessionId: string, index: number, wordId: string, judged: JudgedWord): void {
    if (run.walk().sessionId !== sessionId) return
    run.change(sessionId, (walk) => withJudgment(walk, wordId, judged))
    onJudged(index)
  }

  return {
    async judge(word: SessionPoolWord, index: number, judgment: Judgment): Promise<void> {
      const { sessionId, judged } = run.walk()
      const eventId = randomUuid()
      // Set when the word already has a kept judgment, which makes this one a correction. The walk
      // keeps the event id of a word's first judgment, so a third rating also names the first
      // event, not the second.
      const first = judged.get(word.word_id)
      // Read before markRevisionJudgment, so that this judgment carries the timing as it stood
      // when it was made.
      const { response_time_ms, response_time_status } = getJudgmentMeta()
      markRevisionJudgment()
      const sent = { submittedAt: Date.now(), eventId }
      // Each status replaces lastJudgment as a whole but repeats the same eventId and submittedAt,
      // so the three stages can be recognised as one submission.
      const setStatus = (status: 'pending' | 'success' | 'error', accepted?: boolean) =>
        run.change(sessionId, (walk) => ({ ...walk, lastJudgment: { ...sent, status, accepted } }))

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
        // The server can answer and still refuse. Such a judgment isn't kept, and ends as status
        // 'success' with accepted false; 'error' stands for a submission that threw.
        const accepted = isSubmissionAccepted(result)
        if (accepted) {
          keep(sessionId, index, word.word_id, { judgment, eventId })
          if (isToastOnScreen(NOT_SAVED)) toast.dismiss(NOT_SAVED)
        } else {
          run.change(sessionId, takeRevealBack)
          tellNotSaved()
        }
        setStatus('success', accepted)
      } catch (error) {
        run.change(sessionId, takeRevealBack)
        setStatus('error')
        // When this returns true the fault has been taken over there, and no toast is added.
        if (reportFaultAndBlock(error)) return
        tellNotSaved(normalizeError(error).userMessage)
      }
    },

    /** True when the typed word is saved and the session may go on. */
    async saveSpelling(word: SessionPoolWord, index: number, plan: SpellingSubmission): Promise<boolean> {
      const { sessionId, judged } = run.walk()
      const setSaving = (isSavingSpelling: boolean) =>
        run.change(sessionId, (walk) => ({ ...walk, isSavingSpelling }))

      setSaving(true)
      try {
        // The plan gets the rating already kept for the word, so it can tell an unchanged word
        // from a correction. Submissions go through the same submit as judgments, with the side
        // added for new words.
        const { wordId, finalJudgment, eventId, advance } = await submitSpellingPlan(plan, {
          submit: (input, how) => submit({ ...input, ...ownSide(word) }, how),
          track: trackerOfLearner(),
          resilience: 'offline-queue',
          reactionTime: getJudgmentMeta(),
          saved: judged.get(word.word_id),
        })
        // Without advance nothing is kept, and the caller learns from false that the session must
        // stay on this word.
        if (advance) keep(sessionId, index, wordId, { judgment: finalJudgment, eventId })
        return advance
      } catch (error) {
        console.error('拼写判断保存失败:', error)
        return false
      } finally {
        // Runs after success and failure alike; otherwise a failed save would leave the session
        // marked as saving.
        setSaving(false)
      }
    },
  }
}
