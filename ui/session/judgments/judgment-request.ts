/*
 * Turns one answer of the learner into the request that is stored and sent, filling in what the
 * input leaves out from the session. The round and the word label are not part of it; they travel
 * beside the request as submit options.
 */
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { JudgmentInput } from './judgment-input'

/** What holds for every judgment of a session. */
export interface JudgingSession {
  readonly mode: LearningMode
  /**
   * Only a default: a side given with the judgment wins, whereas the mode can't be overridden.
   */
  readonly side: Side
  /** Null when the mode doesn't read the setting. */
  readonly autoAddVocabulary?: boolean | null | undefined
}

/** The request for a judgment made now. */
export function buildJudgmentRequest(session: JudgingSession, input: JudgmentInput): JudgmentRequest {
  // Build once and pass the result on: a second call stamps a new time and, without an eventId in
  // the input, draws a new id.
  return {
    event_id: input.eventId ?? randomUuid(),
    word_id: input.wordId,
    judgment: input.judgment,
    side: input.side ?? session.side,
    mode: session.mode,
    day_id: input.dayId,
    book_id: input.bookId,
    day_number: input.dayNumber,
    session_id: input.sessionId,
    judgment_order: input.judgmentOrder,
    timestamp: new Date().toISOString(),
    response_time_ms: input.responseTimeMs,
    response_time_status: input.responseTimeStatus,
    is_correction: input.isCorrection ?? false,
    corrected_event_id: input.correctedEventId,
    judgment_source: input.judgmentSource,
    attempt_id: input.attempt?.id,
    expected_position: input.attempt?.position,
    spelling_form: input.spellingForm,
    spelling_event_id: input.spellingEventId,
    session_entry_source: input.sessionEntrySource,
    auto_add_vocabulary: session.autoAddVocabulary ?? undefined,
    visit_id: input.visitId,
  }
}
