import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift, ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { httpStatusOf, validationIssuesOf } from '@/ui/core/failures/error-detail'
import { hasErrorCode, normalizeError } from '@/ui/core/failures/normalize-error'

/** What can be resumed: an attempt at a Day ("这一遍") or a session record ("这一场"). */
export type DriftHost = 'attempt' | 'record'

/** An answer that travels with what can be resumed. */
interface DriftCarrier {
  readonly resume_drift?: ResumeDrift | null | undefined
  readonly resume_drift_applied?: ResumeDriftDecision | undefined
}

interface ReadDrift {
  /** The server can tell, even when nothing has changed. */
  readonly supported: boolean
  /** Null when there is nothing to ask. */
  readonly drift: ResumeDrift | null
}

export function parseResumeDrift(answer: DriftCarrier | null | undefined): ReadDrift {
  const drift = answer?.resume_drift
  const isEmpty = !drift || drift.skip.length + drift.restore.length === 0
  return { supported: drift !== undefined, drift: isEmpty ? null : drift }
}

/** How far the record had come, for the question about its changed words. */
export const walkedSoFar = (record: Pick<SessionRecord, 'queue_total' | 'position'> | null | undefined) => ({
  remainingWords: record ? Math.max(0, record.queue_total - record.position) : null,
  walkedNone: record?.position === 0,
})

/** Tells the server that a mark was made inside this attempt, and not elsewhere. */
export function dayAttemptDriftTarget(
  entry: (DriftCarrier & { readonly attempt: { readonly id: string } | null }) | null | undefined,
): { readonly day_attempt_id: string } | null {
  return entry?.attempt && parseResumeDrift(entry).supported ? { day_attempt_id: entry.attempt.id } : null
}

export function sessionRecordDriftTarget(
  answer: (DriftCarrier & { readonly record: { readonly id: string } }) | null | undefined,
): { readonly session_record_id: string } | null {
  return answer && parseResumeDrift(answer).supported ? { session_record_id: answer.record.id } : null
}

export function isSameDriftCommand(
  applied: ResumeDriftDecision | undefined,
  sent: ResumeDriftDecision,
): boolean {
  return applied?.command_id === sent.command_id
}

/** Which of the two lists the learner wants to take effect. */
export interface ResumeDriftAnswer {
  readonly skip: boolean
  readonly restore: boolean
}

export type DriftAnswerDecision =
  { readonly kind: 'keep' } | { readonly kind: 'decide'; readonly decision: ResumeDriftDecision }

const wordIdsOf = (items: readonly ResumeDriftItem[]) => items.map(({ word_id }) => word_id)

export function buildResumeDriftDecision(drift: ResumeDrift, answer: ResumeDriftAnswer): DriftAnswerDecision {
  const skip_word_ids = answer.skip ? wordIdsOf(drift.skip) : []
  const restore_word_ids = answer.restore ? wordIdsOf(drift.restore) : []
  if (skip_word_ids.length + restore_word_ids.length === 0) return { kind: 'keep' }
  return {
    kind: 'decide',
    decision: { target_id: drift.target_id, command_id: randomUuid(), skip_word_ids, restore_word_ids },
  }
}

/** Read everything anew, offer the same decision again, or give up. */
export type ResumeDriftVerdict = 'reread' | 'retry' | 'fail'

/** The start of a session record takes only fields it knows: a server without drift refuses the decision itself. */
function refusesUnknownFields(error: unknown): boolean {
  return (
    validationIssuesOf(error)?.some(
      ({ type, loc }) => type === 'unrecognized_keys' && loc.length === 1 && loc[0] === 'body',
    ) ?? false
  )
}

export function classifyResumeDriftError(error: unknown, host: DriftHost): ResumeDriftVerdict {
  const failure = normalizeError(error)
  if (hasErrorCode(failure, ERROR_CODES.RESUME_DRIFT_TARGET_CHANGED)) return 'reread'
  if (hasErrorCode(failure, ERROR_CODES.RESUME_DRIFT_COMMAND_CONFLICT)) return 'fail'
  const status = httpStatusOf(error)
  if (status === undefined) return 'retry'
  if (host === 'record' && refusesUnknownFields(error)) return 'reread'
  return status === 408 || status === 429 || status >= 500 ? 'retry' : 'fail'
}

export const resumeDriftRestartMessages: Readonly<Record<DriftHost, string>> = {
  attempt: '这一遍在别处有了变化，已回到预览页，请重新开始。',
  record: '这一场在别处有了变化，已回到预览页，请重新开始。',
}
