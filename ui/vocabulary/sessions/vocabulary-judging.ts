/*
 * Turns what the learner says of a word into a request, sends it and writes the outcome into the
 * walk. A plain judgment and its retry share one sending routine, which marks the judgment as
 * unconfirmed before the call and clears the mark when an answer comes. As long as the mark
 * stands, no other plain judgment is accepted. Typed words go through the spelling plan instead,
 * but use the same request builder and the same sender. The caller hears of a judged word after
 * the walk has been changed, and only while that session is still the current one.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Judgment, SessionEntrySource } from '@/shared/contracts/learning/enumerations'
import { trackerOfLearner } from '@/ui/core/events/learner-events'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import type { JudgmentSubmission } from '@/ui/session/judgments/judgment-submission'
import type { WordResponseTimer } from '@/ui/session/judgments/response-timer'
import type { UnansweredJudgments } from '@/ui/session/judgments/unanswered-judgments'
import { withJudgment } from '@/ui/session/practice-run/practice-walk'
import { submitSpellingPlan } from '@/ui/session/practice-run/spelling-plan'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import { sourceBookOfEntry, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { VocabularyRun } from './vocabulary-run'
import { isSending, type UnconfirmedJudgment, type VocabularyWalk } from './vocabulary-walk'

interface VocabularyJudgingParts extends WordResponseTimer {
  readonly run: VocabularyRun
  /** By which the notebook's list is filtered. */
  readonly bookId: string | undefined
  readonly sessionEntrySource: SessionEntrySource | undefined
  readonly buildRequest: JudgmentSubmission['buildRequest']
  readonly unanswered: Pick<UnansweredJudgments, 'send' | 'hasChangeOf'>
  /** Hears of every word whose judgment the server has. */
  readonly onJudged: (entry: VocabularyItem, epoch: number) => void
}

/** In which book a word of the notebook is judged. */
export const judgedBookOf = (entry: VocabularyItem | null, filteredBookId: string | undefined) =>
  sourceBookOfEntry(entry, filteredBookId) ?? filteredBookId

/** Says it in words for the learner. */
function judgmentFailure(error: unknown): Error {
  // Something thrown that is no Error gets a fixed text and is not reported. An Error is reported
  // and shown by its user message; both keep the original as the cause.
  if (!(error instanceof Error)) return new Error('判断提交失败，稍后重试。', { cause: error })
  const failure = normalizeError(error)
  reportFault(failure, { error })
  return new Error(failure.userMessage, { cause: error })
}

/** Sends what the learner says of words of the notebook, one after the other, and remembers it for the session. */
export function createVocabularyJudging(parts: VocabularyJudgingParts) {
  const { run, bookId, sessionEntrySource, buildRequest, unanswered, getJudgmentMeta, markRevisionJudgment } =
    parts

  async function send(unconfirmed: UnconfirmedJudgment): Promise<void> {
    const { request, entry, epoch } = unconfirmed
    // Read before the wait, because another session may have begun by the time the answer comes.
    // The changes below name this session, not the one then current.
    const { sessionId } = run.walk()
    const { event_id: eventId, judgment } = request
    const lastJudgment = { submittedAt: Date.now(), eventId, entryId: entry.id }
    const change = (next: (walk: VocabularyWalk) => VocabularyWalk) => run.change(sessionId, next)

    // The request is stored before it is sent. After a failure, retry finds it here, and so does
    // the wrap-up when the learner leaves.
    change((walk) => ({
      ...walk,
      unconfirmed,
      lastJudgment: { ...lastJudgment, status: 'pending' },
    }))
    try {
      const result = await unanswered.send(request, { wordLabel: entry.spelling })
      // An answer that does not accept the judgment still takes this path: the word counts as
      // judged, and accepted merely records the difference.
      const accepted = isSubmissionAccepted(result)
      change((walk) => ({
        ...withJudgment(walk, entry.id, { judgment, eventId }),
        unconfirmed: null,
        judgmentError: null,
        lastJudgment: { ...lastJudgment, status: 'success', accepted },
      }))
      if (run.walk().sessionId === sessionId) parts.onJudged(entry, epoch)
    } catch (error) {
      // The unconfirmed request stays and the word is not marked as judged, so the session waits
      // for a retry.
      change((walk) => ({
        ...walk,
        judgmentError: judgmentFailure(error),
        lastJudgment: { ...lastJudgment, status: 'error' },
      }))
    }
  }

  return {
    async judge(entry: VocabularyItem, index: number, judgment: Judgment, epoch: number): Promise<void> {
      const walk = run.walk()
      // The second condition also holds after a failure, when nothing is under way.
      if (isSending(walk) || walk.unconfirmed) return
      // A second judgment of the same entry is a correction. If unknown was saved under event A, a
      // later fuzzy gets an event id of its own and names A as the corrected one.
      const first = walk.judged.get(entry.id)
      // Read before the mark on the next line, so that the request describes the timer as it was
      // before this judgment.
      const { response_time_ms, response_time_status } = getJudgmentMeta()
      markRevisionJudgment()
      const request = buildRequest({
        eventId: randomUuid(),
        wordId: entry.content_id,
        judgment,
        judgmentOrder: index,
        bookId: judgedBookOf(entry, bookId),
        dayNumber: entry.source_day_number ?? undefined,
        sessionId: walk.sessionId,
        sessionEntrySource,
        responseTimeMs: response_time_ms,
        responseTimeStatus: response_time_status,
        ...(first && { isCorrection: true, correctedEventId: first.eventId }),
      })
      await send({ request, entry, epoch })
    },

    /** The same judgment, so that it counts once even if it had arrived. */
    async retry(): Promise<void> {
      const walk = run.walk()
      // A second click while the first retry is under way does nothing. The stored epoch goes
      // along too, not the one of the click.
      if (walk.unconfirmed && !isSending(walk)) await send(walk.unconfirmed)
    },

    /** True when the typed word is saved and the session may go on. */
    async saveSpelling(entry: VocabularyItem, plan: SpellingSubmission, epoch: number): Promise<boolean> {
      const { sessionId, judged } = run.walk()
      // The plan also learns whether a change of this saved judgment is still unanswered. In that
      // case the server may hold something else, and typing the saved rating again is not the same
      // as no change.
      const saved = judged.get(entry.id)
      const setSaving = (isSavingSpelling: boolean) =>
        run.change(sessionId, (walk) => ({ ...walk, isSavingSpelling }))

      setSaving(true)
      try {
        const { finalJudgment, eventId, advance } = await submitSpellingPlan(plan, {
          submit: (input, how) =>
            unanswered.send(buildRequest(input), { ...how, round: input.round, wordLabel: input.wordLabel }),
          track: trackerOfLearner(),
          resilience: 'throw',
          reactionTime: getJudgmentMeta(),
          saved,
          isSavedInDoubt: saved !== undefined && unanswered.hasChangeOf(saved.eventId),
        })
        const isCurrent = run.walk().sessionId === sessionId
        if (advance) {
          run.change(sessionId, (walk) => withJudgment(walk, entry.id, { judgment: finalJudgment, eventId }))
          // The learner may have left with it, and nothing else says that the word is passed.
          if (isCurrent) parts.onJudged(entry, epoch)
        }
        // False for a session that has been replaced meanwhile, although its word was saved: the
        // answer must not move the next session on.
        return advance && isCurrent
      } catch (error) {
        console.error('拼写判断保存失败:', error)
        // Nothing is left in the walk to retry, unlike after a plain judgment; the learner submits
        // the word again.
        return false
      } finally {
        setSaving(false)
      }
    },
  }
}
