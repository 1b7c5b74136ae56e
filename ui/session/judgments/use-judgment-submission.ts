import type { LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { ReceiptScope } from '@/ui/core/outbox/replay-receipts'
import type { SessionTimes } from '@/ui/session/clock/use-study-clock'
import type { JudgmentInput, SubmissionResult, SubmitJudgment, SubmitOptions } from './judgment-input'

interface JudgmentSubmissionOptions {
  readonly mode: LearningMode
  readonly side: Side
  /** Null when the mode doesn't read the setting. */
  readonly autoAddVocabulary?: boolean | null | undefined
  /** Takes the times of every accepted answer of this session, also of those sent later. */
  readonly onSessionTime?: ((answer: SessionTimes) => void) | undefined
  /** Which session is on screen now. */
  readonly receiptIdentity?: (() => ReceiptScope | null) | undefined
}

interface SubmitRequestOptions extends SubmitOptions {
  readonly round?: string | undefined
  readonly wordLabel?: string | undefined
}

export interface JudgmentSubmission {
  readonly buildRequest: (input: JudgmentInput) => JudgmentRequest
  readonly submitRequest: (
    request: JudgmentRequest,
    options: SubmitRequestOptions,
  ) => Promise<SubmissionResult>
  readonly submit: SubmitJudgment
}

export function useJudgmentSubmission(_options: JudgmentSubmissionOptions): JudgmentSubmission {
  throw new Error('NOT BUILT')
}

export const isResponseAccepted = (_response: JudgeResponse): boolean => {
  throw new Error('NOT BUILT')
}

/** A judgment that is kept for later counts as done. */
export function isSubmissionAccepted(_result: SubmissionResult): boolean {
  throw new Error('NOT BUILT')
}

/** How the sending of a judgment stands, for holding the step to the next word. */
export interface JudgmentSubmissionState {
  readonly id: string
  readonly outcome: 'pending' | 'accepted' | 'rejected'
}

interface SentJudgment {
  readonly status: 'idle' | 'pending' | 'success' | 'error'
  readonly submittedAt: number
  readonly eventId?: string | undefined
  readonly accepted?: boolean | undefined
}

export function judgmentSubmissionOf(_sent: SentJudgment): JudgmentSubmissionState | null {
  throw new Error('NOT BUILT')
}
