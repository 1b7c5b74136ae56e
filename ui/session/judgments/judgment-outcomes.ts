import type { JudgeResponse } from '@/shared/contracts/learning/judgments'
import type { SubmissionResult } from './judgment-input'

export const isResponseAccepted = (response: JudgeResponse): boolean => response.conflict !== true

/** A judgment that is kept for later counts as done. */
export function isSubmissionAccepted(result: SubmissionResult): boolean {
  return result.status === 'offline' || isResponseAccepted(result.response)
}

/** How the sending of a judgment stands, for holding the step to the next word. */
interface JudgmentSubmissionState {
  readonly id: string
  readonly outcome: 'pending' | 'accepted' | 'rejected'
}

/** The last judgment that a screen has sent. */
export interface SentJudgment {
  readonly status: 'idle' | 'pending' | 'success' | 'error'
  readonly submittedAt: number
  readonly eventId?: string | undefined
  readonly accepted?: boolean | undefined
}

export function judgmentSubmissionOf(sent: SentJudgment): JudgmentSubmissionState | null {
  const { status, submittedAt, eventId, accepted } = sent
  if (status === 'idle') return null
  const id = eventId ?? String(submittedAt)
  if (status === 'pending') return { id, outcome: 'pending' }
  return { id, outcome: status === 'success' && accepted ? 'accepted' : 'rejected' }
}
