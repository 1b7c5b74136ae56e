import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { trackClientEvent } from '@/ui/core/events/client-events'
import type { JudgmentInput, SubmitJudgment, SubmitOptions } from '@/ui/session/judgments/judgment-input'
import { isSubmissionAccepted } from '@/ui/session/judgments/judgment-outcomes'
import type { JudgmentMeta } from '@/ui/session/judgments/response-timer'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { JudgedWord } from './practice-walk'

interface SpellingServices extends Pick<SubmitOptions, 'resilience'> {
  readonly submit: SubmitJudgment
  readonly track: typeof trackClientEvent
  /** How long the word has been on screen, if that was measured. */
  readonly reactionTime?: JudgmentMeta | undefined
  /** What of the word is saved already. */
  readonly saved?: JudgedWord | undefined
  /** A change of it got no answer: going back to it has to be sent, too. */
  readonly isSavedInDoubt?: boolean
}

interface SavedSpelling {
  readonly wordId: string
  readonly finalJudgment: Judgment
  /** The session may go on to the next word. */
  readonly advance: boolean
  /** Of the word's first judgment. */
  readonly eventId: string
}

/** The rating of a typed word as it is sent. */
export function toJudgmentInput(planned: JudgmentInput, reactionTime?: JudgmentMeta): JudgmentInput {
  return {
    ...planned,
    responseTimeMs: reactionTime?.response_time_ms,
    responseTimeStatus: reactionTime?.response_time_status ?? 'unmeasured',
  }
}

/** Saves a typed word. Of one that is saved already only a change of mind is sent. */
export function submitSpellingPlan(
  plan: SpellingSubmission,
  services: SpellingServices,
): Promise<SavedSpelling> {
  return services.saved ? changeRating(plan, services.saved, services) : saveRating(plan, services)
}

/** A word is saved when the learner leaves it. How long its answer was read says nothing of how fast it was known. */
function untilTyped(reactionTime: JudgmentMeta | undefined, typedMs: number): JudgmentMeta | undefined {
  if (reactionTime?.response_time_ms === undefined) return reactionTime
  return { ...reactionTime, response_time_ms: Math.min(reactionTime.response_time_ms, typedMs) }
}

async function saveRating(plan: SpellingSubmission, services: SpellingServices): Promise<SavedSpelling> {
  const { submit, track, resilience, reactionTime } = services
  const { attempt } = plan
  const [original, correction] = plan.judgments
  const { wordId } = original
  const answerTime = untilTyped(reactionTime, attempt.props.duration_ms)
  const sent = await submit(toJudgmentInput(original, answerTime), { resilience })
  const eventId = sent.request.event_id
  let finalJudgment = original.judgment
  // Without the judgment that it corrects, the server would take the correction for another judgment.
  if (!isSubmissionAccepted(sent)) return { wordId, finalJudgment, advance: false, eventId }

  if (correction) {
    const forceOffline = sent.status === 'offline'
    const changed = await submit(toJudgmentInput(correction), {
      resilience,
      suppressPerf: true,
      forceOffline,
    })
    if (isSubmissionAccepted(changed)) finalJudgment = correction.judgment
  }
  track('word_spelling_attempted', attempt.props, {
    event_id: attempt.eventId,
    session_id: attempt.sessionId,
    occurred_at: attempt.occurredAt,
  })
  return { wordId, finalJudgment, advance: true, eventId }
}

async function changeRating(
  { judgments: [original, correction] }: SpellingSubmission,
  saved: JudgedWord,
  { submit, resilience, isSavedInDoubt }: SpellingServices,
): Promise<SavedSpelling> {
  const { judgment, wordId } = correction ?? original
  const { eventId } = saved
  const result = { wordId, finalJudgment: judgment, eventId }
  if (judgment === saved.judgment && !isSavedInDoubt) return { ...result, advance: true }
  // The first rating's event id is spent: going back to that rating is a new event.
  const change = {
    ...original,
    judgment,
    eventId: correction?.eventId,
    isCorrection: true,
    correctedEventId: eventId,
  }
  const sent = await submit(toJudgmentInput(change), { resilience, suppressPerf: true })
  return { ...result, advance: isSubmissionAccepted(sent) }
}
