import type {
  Judgment,
  JudgmentSource,
  ResponseTimeStatus,
  SessionEntrySource,
  Side,
  SpellingForm,
} from '@/shared/contracts/learning/enumerations'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'

/** One answer of the learner to one word, as a session screen says it. */
export interface JudgmentInput {
  /** A new one when absent. */
  readonly eventId?: string | undefined
  readonly wordId: string
  /** The spelling, for notices. */
  readonly wordLabel?: string | undefined
  readonly judgment: Judgment
  /** That of the session when absent. */
  readonly side?: Side | undefined
  readonly dayId?: string | undefined
  readonly bookId?: string | undefined
  readonly dayNumber?: number | undefined
  readonly sessionId?: string | undefined
  /** The word's place in the session. */
  readonly judgmentOrder: number
  readonly responseTimeMs?: number | undefined
  readonly responseTimeStatus?: ResponseTimeStatus | undefined
  readonly isCorrection?: boolean | undefined
  readonly correctedEventId?: string | undefined
  readonly judgmentSource?: JudgmentSource | undefined
  readonly attempt?: { readonly id: string; readonly position: number } | undefined
  readonly spellingForm?: SpellingForm | undefined
  readonly spellingEventId?: string | undefined
  readonly sessionEntrySource?: SessionEntrySource | undefined
  readonly visitId?: string | undefined
  readonly round?: string | undefined
}

/** The request is the one that was stored: the outbox may know a later position of the attempt. */
export type SubmissionResult =
  | { readonly status: 'submitted'; readonly request: JudgmentRequest; readonly response: JudgeResponse }
  | { readonly status: 'offline'; readonly request: JudgmentRequest }

export interface SubmitOptions {
  /** "throw" keeps nothing and passes every failure on. */
  readonly resilience: 'throw' | 'offline-queue'
  readonly suppressPerf?: boolean | undefined
  /** Stores it behind an earlier one that could not be sent. */
  readonly forceOffline?: boolean | undefined
}

export type SubmitJudgment = (input: JudgmentInput, options: SubmitOptions) => Promise<SubmissionResult>
