/*
 * Builds the two actions that save what the learner says of a word, one for a pressed judgment and
 * one for a typed word. Both mark the word as passing in the shared store, send the answer, then
 * finish or give up that passing, so the screen shows a judgment before the server has it. The
 * learner can walk to another word during the wait, so later changes go through changeAt with the
 * place noted at the start.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { trackerOfLearner } from '@/ui/core/events/learner-events'
import type { useAttemptSubmission } from '@/ui/session/day-attempt/use-attempt-submission'
import type { JudgmentInput, SubmissionResult, SubmitOptions } from '@/ui/session/judgments/judgment-input'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import type { WordResponseTimer } from '@/ui/session/judgments/response-timer'
import { submitSpellingPlan } from '@/ui/session/practice-run/spelling-plan'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { DayRun, DayWords } from './day-run'
import {
  beginPassing,
  type DayWalk,
  finishPassing,
  giveUpPassing,
  isDayBusy,
  withServerPosition,
} from './day-walk'
import { followAttempt, rejoinAttempt } from './follow-attempt'
import { firstOpenPlace } from './passed-places'
import { withFailuresShown } from './with-failures-shown'

interface DayJudgingParts extends WordResponseTimer {
  readonly run: DayRun
  readonly submission: ReturnType<typeof useAttemptSubmission>
}

const queued: SubmitOptions = { resilience: 'offline-queue' }

/** What the learner has understood of an R4 word is its sentence. */
function sourceOf({ review_round, review_example }: DayWords[number]): Pick<JudgmentInput, 'judgmentSource'> {
  // A sentence of blanks trims to an empty string and counts as none, so no source is sent for it.
  const isOfSentence = review_round === 'R4' && review_example?.sentence.trim()
  return isOfSentence ? { judgmentSource: 'example_sentence' } : {}
}

function withAnswer(walk: DayWalk, result: SubmissionResult): DayWalk {
  // A queued judgment has no response yet, so an older answer is cleared and the attempt stays as
  // it was.
  if (result.status === 'offline') return { ...walk, answer: null }
  return { ...withServerPosition(walk, result.response.attempt), answer: result.response }
}

/** Sends what the learner says of the words of a Day, and remembers it. Going on is a step of its own. */
export function createDayJudging(parts: DayJudgingParts) {
  const { run, submission, getJudgmentMeta, markRevisionJudgment } = parts
  const { store, change, wordAtHand } = run

  /** With what says where in the attempt the word stands. */
  function submit(input: JudgmentInput, how: SubmitOptions): Promise<SubmissionResult> {
    // Read at each call, not once per word: a typed word may be sent twice, and the first answer
    // can have moved the attempt.
    const { dayId, attempt } = store.getState()
    return submission.submit({ ...input, dayId: dayId ?? undefined, attempt }, how)
  }

  /** Tells whether the attempt went another way, which the screen then follows. */
  function followAfter(error: unknown, { attempt, index }: DayWalk): boolean {
    // Takes the walk from before the sending, since the error is about that attempt. With three
    // words, index 2 is the final task.
    return followAttempt(run, error, { attempt, finalTask: index === run.words().length - 1 })
  }

  /** Another word that is in front by now keeps what belongs to it. */
  function changeAt(place: number, next: (now: DayWalk) => DayWalk): void {
    change((now) => {
      const { index, visit, answer } = now
      // The other fields still take what next returns. An answer about place 0 must not land on a
      // learner who stands on place 1 by now.
      return index === place ? next(now) : { ...next(now), visit, answer }
    })
  }

  return {
    async judge(judgment: Judgment): Promise<void> {
      const atHand = wordAtHand()
      if (!atHand) return
      const { word } = atHand
      const walk = store.getState()
      const { index } = walk
      const before = walk.passed.get(index)
      // An entry without a judgment, such as that of a word marked as seen, has nothing to
      // correct, so this judgment is sent as a first one.
      const correctedEventId = before?.judgment ? before.eventId : undefined
      const eventId = randomUuid()
      const { response_time_ms, response_time_status } = getJudgmentMeta()
      markRevisionJudgment()
      const sent = { submittedAt: Date.now(), eventId }

      change((now) => ({
        ...beginPassing(now, index, judgment),
        lastJudgment: { ...sent, status: 'pending' },
      }))
      try {
        const result = await withFailuresShown(() =>
          submit(
            {
              eventId,
              wordId: word.id,
              wordLabel: word.spelling,
              judgment,
              judgmentOrder: index,
              round: word.review_round,
              responseTimeMs: response_time_ms,
              responseTimeStatus: response_time_status,
              ...sourceOf(word),
              ...(correctedEventId && { isCorrection: true, correctedEventId }),
            },
            queued,
          ),
        )
        const accepted = isSubmissionAccepted(result)
        // Corrections keep the id of the first event: if A is corrected by B, A stays stored, and
        // a third judgment C names A as well, not B.
        const passing = { judgment, eventId: correctedEventId ?? eventId, round: word.review_round }
        changeAt(index, (now) => ({
          ...(accepted ? finishPassing(withAnswer(now, result), index, passing) : giveUpPassing(now)),
          lastJudgment: { ...sent, status: 'success', accepted },
        }))
        if (!accepted) rejoinAttempt(run)
      } catch (error) {
        console.error('提交判断失败:', error)
        changeAt(index, (now) => ({ ...giveUpPassing(now), lastJudgment: { ...sent, status: 'error' } }))
        followAfter(error, walk)
      }
    },

    /** True when the typed word is saved. The learner may have gone back from it already. */
    async submitSpellingWord(plan: SpellingSubmission): Promise<boolean> {
      const [{ judgment, wordId, judgmentOrder: place }] = plan.judgments
      const walk = store.getState()
      // The Day may have been read again since the caller was drawn.
      const isAtHand = run.words()[place]?.id === wordId && place <= firstOpenPlace(walk.passed, 0)
      // Places up to the first open one may be saved. With nothing passed that is place 0, so a
      // word at place 1 is refused. False also comes back while the Day is busy or has no id.
      if (!isAtHand || walk.dayId === null || isDayBusy(walk)) return false
      const before = walk.passed.get(place)

      // Shows the plan's first judgment for now; finalJudgment takes its place if the learner had
      // a second thought.
      changeAt(place, (now) => beginPassing(now, place, judgment))
      try {
        const { finalJudgment, eventId, advance } = await submitSpellingPlan(plan, {
          ...queued,
          async submit(input, how) {
            const result = await submit(input, how)
            // Its correction names the position that the attempt has now.
            changeAt(place, (now) => withAnswer(now, result))
            return result
          },
          track: trackerOfLearner(),
          reactionTime: getJudgmentMeta(),
          saved:
            before?.judgment && before.eventId
              ? { judgment: before.judgment, eventId: before.eventId }
              : undefined,
        })
        const passing = { judgment: finalJudgment, eventId }
        changeAt(place, (now) => (advance ? finishPassing(now, place, passing) : giveUpPassing(now)))
        if (!advance) rejoinAttempt(run)
        return advance
      } catch (error) {
        changeAt(place, giveUpPassing)
        // The walk gets the typed word's own place, since the learner may stand elsewhere. When
        // the attempt has gone another way the error goes on to the caller; other failures are
        // logged and become false.
        if (followAfter(error, { ...walk, index: place })) throw error
        console.error('拼写判断保存失败:', error)
        return false
      }
    },
  }
}
