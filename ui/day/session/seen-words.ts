/*
 * Passes a word that is only looked at, and tells the caller whether to go on. The walk first
 * shows the passing, then waiting judgments are sent, then the mark itself. Success notes the
 * place and the server's answer in the walk, which the choice of the next step reads. Other
 * outcomes give up the passing and keep the learner from going on, with a notice or a fresh read
 * of the attempt where one is due.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { ReviewCompletionRequest } from '@/shared/contracts/learning/day-bodies'
import { isConnectionFailure } from '@/ui/core/connectivity/health-probe'
import { checkReachable } from '@/ui/core/connectivity/network-status'
import { attemptRequestFields } from '@/ui/core/outbox/pass-conflict'
import { requestOutboxSync } from '@/ui/core/outbox/use-offline-sync'
import { perfNow, recordPerfMark } from '@/ui/session/clock/perf-marks'
import type { SessionTimes } from '@/ui/session/clock/session-times'
import { waitingJudgments } from '@/ui/session/day-attempt/waiting-judgments'
import { postReviewCompletion } from '@/ui/session/endpoints/review-completion'
import { withinAnswerLimit } from '@/ui/session/judgments/answer-limit'
import { isResponseAccepted } from '@/ui/session/judgments/judgment-outcomes'
import type { WordResponseTimer } from '@/ui/session/judgments/response-timer'
import type { DayRun } from './day-run'
import { beginPassing, finishPassing, giveUpPassing, withServerPosition } from './day-walk'
import { followAttempt, rejoinAttempt } from './follow-attempt'
import { tellNoNextWord } from './step-notices'
import { withFailuresShown } from './with-failures-shown'

export interface SeenWordParts extends Pick<WordResponseTimer, 'getJudgmentMeta'> {
  readonly run: DayRun
  readonly onSessionTime: (times: SessionTimes) => void
}

/**
 * Marks the word in front as seen. The mark goes straight to the server, which takes no place before those that are
 * judged already. When its answer is lost, the same mark is sent again. False when the learner stays on the word.
 */
export async function passSeenWord({ run, getJudgmentMeta, onSessionTime }: SeenWordParts): Promise<boolean> {
  const { store, change, wordAtHand } = run
  const atHand = wordAtHand()
  if (!atHand) return false
  const { dayId, word } = atHand
  const walk = store.getState()
  const { index } = walk
  const round = word.review_round
  const { unansweredMark } = walk
  // A mark left unanswered at place 4 lends its id to the next try at place 4, so the server can
  // tell that it is the same one. At another place a new id is made.
  const eventId = unansweredMark?.place === index ? unansweredMark.eventId : randomUuid()
  const startedAt = perfNow()
  const meta = getJudgmentMeta()

  // Called only when the mark is sent: judgments delivered just before may have moved the attempt,
  // and the position must be the one reached by then.
  function request(): ReviewCompletionRequest {
    const visitId = run.shown().attempt.readVisitId()
    return {
      event_id: eventId,
      word_id: word.id,
      day_id: dayId,
      completion_order: index,
      timestamp: new Date().toISOString(),
      ...meta,
      ...attemptRequestFields(store.getState().attempt),
      ...(visitId !== null && { visit_id: visitId }),
    }
  }

  // The id is noted before anything is sent, so it outlasts a lost answer. Giving up the passing
  // leaves it in place.
  change((now) => ({ ...beginPassing(now, index, null), unansweredMark: { place: index, eventId } }))
  try {
    if (!(await hasSentJudgments(run))) {
      change(giveUpPassing)
      tellNoNextWord()
      return false
    }
    const response = await withFailuresShown(async () => {
      // Thrown inside the wrapper, so it is handled like a failed request and the word is given
      // up.
      if (round !== 'R1' && round !== 'R2') throw new Error('仅规划复习 R1/R2 可提交看过')
      return withinAnswerLimit((signal) => postReviewCompletion(request(), signal))
    })
    if (!isResponseAccepted(response)) {
      change(giveUpPassing)
      rejoinAttempt(run)
      return false
    }
    onSessionTime(response)
    // Works on the walk as it is now, since receipts may have changed it during the wait. The mark
    // is answered, so its id is dropped.
    change((now) => ({
      ...finishPassing(withServerPosition(now, response.attempt), index, { judgment: null, round }),
      unansweredMark: null,
      answer: response,
    }))
    const durationMs = Math.round(perfNow() - startedAt)
    recordPerfMark('judgment', { durationMs, wordId: word.id, round, mode: 'planned', offlineQueued: false })
    return true
  } catch (error) {
    console.error('提交看过失败:', error)
    change(giveUpPassing)
    // With 5 words, only index 4 is the final one.
    const finalTask = index === run.words().length - 1
    // A mark whose answer was lost may be what moved the attempt on: pressed again, the next word would pass unread.
    const advice = unansweredMark ? undefined : '请再点一次「看过」'
    if (followAttempt(run, error, { attempt: walk.attempt, finalTask }, advice)) return false
    const isFleeting = isConnectionFailure(error) && (await checkReachable())
    // The notice is left out if the learner has since come to another word.
    if (isFleeting && store.getState().index === index) tellNoNextWord()
    return false
  }
}

async function hasSentJudgments({ store }: DayRun): Promise<boolean> {
  const isWaiting = () => waitingJudgments(store.getState().attempt?.id).length > 0
  if (isWaiting()) await withinAnswerLimit(requestOutboxSync)
  // Asked again after the sync, as that may end with judgments still waiting.
  return !isWaiting()
}
