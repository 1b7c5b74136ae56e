/*
 * Builds what goes out for one finished word: one or two judgments and the record of the attempt.
 * `buildSpellingSubmission` takes the event ids from `context.sending` and makes none itself, so
 * building again from the same sending repeats the same ids. `recordOf` fills the record, with its
 * counts and judgments taken from `rateSpellingAttempt`. Both parts are tied together by the
 * spelling event id and the id of the original judgment.
 */
import type { LearningMode, SessionEntrySource, Side } from '@/shared/contracts/learning/enumerations'
import type { SpellingAttemptRecord } from '@/shared/contracts/learning/spelling-attempt'
import { DEFAULT_SPELLING_THRESHOLDS } from '@/shared/contracts/learning/spelling-rating'
import type { JudgmentInput } from '@/ui/session/judgments/judgment-input'
import { errorModeByCode } from './spelling-options'
import { rateSpellingAttempt } from './spelling-rating'
import type { SpellingSending } from './spelling-sendings'
import { judgmentOfRating } from './spelling-word'
import type { SpellingWordResult } from './typed-word'

/** What a typed word sends: its rating, perhaps a second thought, and the record of how it was typed. */
export interface SpellingSubmission {
  /**
   * The original comes first, then the correction, which refers to the original by its event id.
   */
  readonly judgments: readonly [JudgmentInput, JudgmentInput?]
  readonly attempt: {
    readonly eventId: string
    readonly sessionId: string
    readonly occurredAt: string
    readonly props: SpellingAttemptRecord
  }
}

export interface SubmissionContext {
  readonly bookId: string | null
  readonly side: Side
  readonly mode: LearningMode
  /** The word's spelling as the session gives it. */
  readonly target: string
  readonly sessionId: string
  /**
   * Zero is a day number like others and is sent; only undefined leaves the field out.
   */
  readonly dayNumber?: number | undefined
  readonly dayId?: string | undefined
  /** The word's place in the session. */
  readonly judgmentOrder: number
  /**
   * Has to belong to the same result, since its judgments are sent as they stand and are not
   * compared with the rating.
   */
  readonly sending: SpellingSending
  readonly sessionEntrySource?: SessionEntrySource | undefined
  /** In UTC, as ISO 8601. */
  readonly occurredAt: string
}

/**
 * Written into each record, so that the thresholds behind its derived judgment can be read from
 * the record itself.
 */
const spellingRatingPolicy: SpellingAttemptRecord['rating_policy'] = {
  version: 'spelling_v1',
  ...DEFAULT_SPELLING_THRESHOLDS,
  hint_judgment_cap: 'fuzzy',
  terminal_failure_judgment: 'unknown',
}

/**
 * The final judgment is the learner's latest choice, while `judgment_event_id` names the original
 * event even when a correction goes along. The fixed values for hints and timeouts agree with the
 * conditions that `rateSpellingAttempt` uses.
 */
function recordOf(result: SpellingWordResult, context: SubmissionContext): SpellingAttemptRecord {
  const { userJudgment, gaveUp } = result
  // The spelling from the session replaces a target in the result, because it is spread last.
  const rated = rateSpellingAttempt({ ...result, target: context.target })
  return {
    schema_version: 1,
    word_id: result.wordId,
    book_id: context.bookId,
    side: context.side,
    mode: context.mode,
    session_entry_source: context.sessionEntrySource ?? 'mode_default',
    form: result.form,
    error_mode: errorModeByCode[result.errorMode],
    errors: [...rated.errorDetails],
    raw_error_count: rated.rawErrorCount,
    rated_error_count: rated.ratedErrorCount,
    attempt_error_count: result.attemptErrorCount,
    settle_reason: result.settleReason,
    duration_ms: result.durationMs,
    timeout_limit_ms: null,
    letter_hint_count: 0,
    abandoned: gaveUp,
    timed_out: false,
    rating_policy: spellingRatingPolicy,
    derived_judgment: rated.derivedJudgment,
    user_selected_judgment: userJudgment && judgmentOfRating[userJudgment],
    final_judgment: rated.finalJudgment,
    judgment_event_id: context.sending.original.eventId,
    downgrade_corrections: [],
  }
}

export function buildSpellingSubmission(
  result: SpellingWordResult,
  context: SubmissionContext,
): SpellingSubmission {
  const { sessionId, occurredAt, bookId, dayId, dayNumber } = context
  const { spellingEventId, original, correction } = context.sending
  // `original` brings in `eventId` and `judgment`. An empty or missing day or book id leaves its
  // key out altogether, rather than sending it as null.
  const judgment: JudgmentInput = {
    wordId: result.wordId,
    wordLabel: context.target,
    judgmentOrder: context.judgmentOrder,
    sessionId,
    judgmentSource: 'spelling_manual',
    spellingForm: result.form,
    spellingEventId,
    sessionEntrySource: context.sessionEntrySource ?? 'mode_default',
    ...(dayId && { dayId }),
    ...(bookId && { bookId }),
    ...(dayNumber !== undefined && { dayNumber }),
    ...original,
  }
  // Null when there is nothing to correct. Otherwise the later spread overwrites the judgment and
  // its event id, and the rest, including `spellingEventId`, stays that of the original.
  const corrected: JudgmentInput | null = correction && {
    ...judgment,
    ...correction,
    isCorrection: true,
    correctedEventId: original.eventId,
  }
  return {
    judgments: corrected ? [judgment, corrected] : [judgment],
    attempt: { eventId: spellingEventId, sessionId, occurredAt, props: recordOf(result, context) },
  }
}
