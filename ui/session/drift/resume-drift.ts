import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'

/** What can be resumed: an attempt at a Day ("这一遍") or a session record ("这一场"). */
export type DriftHost = 'attempt' | 'record'

/** An answer that travels with what can be resumed. */
export interface DriftCarrier {
  readonly resume_drift?: ResumeDrift | null | undefined
  readonly resume_drift_applied?: ResumeDriftDecision | undefined
}

export interface ReadDrift {
  /** The server can tell, even when nothing has changed. */
  readonly supported: boolean
  /** Null when there is nothing to ask. */
  readonly drift: ResumeDrift | null
}

export function parseResumeDrift(_answer: DriftCarrier | null | undefined): ReadDrift {
  throw new Error('NOT BUILT')
}

/** Tells the server that a mark was made inside this attempt, and not elsewhere. */
export function dayAttemptDriftTarget(
  _entry: (DriftCarrier & { readonly attempt: { readonly id: string } | null }) | null | undefined,
): { readonly day_attempt_id: string } | null {
  throw new Error('NOT BUILT')
}

export function sessionRecordDriftTarget(
  _answer: (DriftCarrier & { readonly record: { readonly id: string } }) | null | undefined,
): { readonly session_record_id: string } | null {
  throw new Error('NOT BUILT')
}

export function isSameDriftCommand(
  _applied: ResumeDriftDecision | undefined,
  _sent: ResumeDriftDecision,
): boolean {
  throw new Error('NOT BUILT')
}

/** Which of the two lists the learner wants to take effect. */
export interface ResumeDriftAnswer {
  readonly skip: boolean
  readonly restore: boolean
}

export type DriftAnswerDecision =
  { readonly kind: 'keep' } | { readonly kind: 'decide'; readonly decision: ResumeDriftDecision }

export function buildResumeDriftDecision(
  _drift: ResumeDrift,
  _answer: ResumeDriftAnswer,
): DriftAnswerDecision {
  throw new Error('NOT BUILT')
}

/** Read everything anew, offer the same decision again, or give up. */
export type ResumeDriftVerdict = 'reread' | 'retry' | 'fail'

export function classifyResumeDriftError(_error: unknown, _host: DriftHost): ResumeDriftVerdict {
  throw new Error('NOT BUILT')
}

export const resumeDriftRestartMessages: Readonly<Record<DriftHost, string>> = {
  attempt: '这一遍在别处有了变化，已回到预览页，请重新开始。',
  record: '这一场在别处有了变化，已回到预览页，请重新开始。',
}
