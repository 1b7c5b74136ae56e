import { isGenericStatusCode, isRegisteredCode } from './error-codes'
import { hasInternalReason } from './internal-reason'
import { isFieldValidationFailure } from './validation-issues'

export type FaultRuleId =
  'P1' | 'P2' | 'P3' | 'P4' | 'P5' | 'P6' | 'P7' | 'P8' | 'P9' | 'P10' | 'P11' | 'P12' | 'P13' | 'P14'

export type FaultReport =
  | { readonly by: 'none' }
  | {
      readonly by: 'backend' | 'renderer' | 'main'
      /** `on_copy`: once the learner copies the failure's details. */
      readonly when: 'immediate' | 'on_copy'
      /** Reports with one group count as one problem. */
      readonly group?: string
    }

/** Whether a failure is a fault, which process writes its record, and who reports it. */
export interface FaultRule {
  readonly rule: FaultRuleId
  readonly isFault: boolean
  readonly faultLog: 'renderer' | 'main' | 'none'
  readonly report: FaultReport
}

export interface BackendFailure {
  readonly stage: 'backend'
  readonly status: number
  readonly code: string
  readonly detail: unknown
  /** What the request had to wait for, when the server gave up waiting. */
  readonly contention?: string
}

/** Where a failure happened, and what is known of it there. */
export type FailureContext =
  | BackendFailure
  /** An answer without the API's envelope, as from a gateway in front of it. */
  | { readonly stage: 'gateway'; readonly status: number }
  | { readonly stage: 'transport'; readonly code: string }
  | {
      readonly stage: 'local'
      readonly process: 'main' | 'renderer'
      /** A failure of the host that the page has to show. */
      readonly handedToRenderer: boolean
      readonly code: string
    }
  | { readonly stage: 'offline_replay_failed' }
  | { readonly stage: 'background_task' }
  | { readonly stage: 'recovered'; readonly errorName: string }

const byRenderer = { by: 'renderer', when: 'immediate' } as const
const byRendererOnCopy = { by: 'renderer', when: 'on_copy' } as const
const byBackend = { by: 'backend', when: 'immediate' } as const
const notReported = { by: 'none' } as const

export const FAULT_RULES: Readonly<Record<FaultRuleId, FaultRule>> = {
  // The server failed, or lacks a setting of its own.
  P1: { rule: 'P1', isFault: true, faultLog: 'renderer', report: byBackend },
  P2: { rule: 'P2', isFault: true, faultLog: 'renderer', report: byBackend },
  // The server refused something that neither the learner nor a passing state explains.
  P3: { rule: 'P3', isFault: true, faultLog: 'renderer', report: byRendererOnCopy },
  P4: { rule: 'P4', isFault: true, faultLog: 'renderer', report: byRenderer },
  // A gateway answered in the API's place, or nobody did.
  P5: { rule: 'P5', isFault: true, faultLog: 'renderer', report: byRendererOnCopy },
  P6: { rule: 'P6', isFault: true, faultLog: 'renderer', report: byRendererOnCopy },
  // This computer: the host's part as the page sees it, the host by itself, everything else.
  P7: { rule: 'P7', isFault: true, faultLog: 'renderer', report: byRenderer },
  P8: { rule: 'P8', isFault: true, faultLog: 'main', report: { by: 'main', when: 'immediate' } },
  P9: { rule: 'P9', isFault: true, faultLog: 'renderer', report: byRenderer },
  // A judgment that could not be delivered.
  P10: {
    rule: 'P10',
    isFault: true,
    faultLog: 'renderer',
    report: { ...byRenderer, group: 'data_not_synced' },
  },
  // Expected interruptions and ordinary refusals.
  P11: { rule: 'P11', isFault: false, faultLog: 'none', report: notReported },
  P12: { rule: 'P12', isFault: false, faultLog: 'none', report: notReported },
  // Work in the background, and failures that were recovered from.
  P13: { rule: 'P13', isFault: true, faultLog: 'none', report: byBackend },
  P14: { rule: 'P14', isFault: true, faultLog: 'none', report: byBackend },
}

const MISSING_SERVER_SETTING = ['EMAIL_CONFIG_MISSING', 'TURNSTILE_NOT_CONFIGURED']
const UNEXPECTED_REFUSAL = [
  'BAD_REQUEST',
  'LEAVE_REQUEST_ID_REUSED',
  'RESUME_DRIFT_COMMAND_CONFLICT',
  'REQUEST_SIGNATURE_INVALID',
  'DEVICE_ID_UNAVAILABLE',
  'EMAIL_SEND_FAILED',
  'UNKNOWN_ERROR',
  'INTERNAL_SERVER_ERROR',
  'BAD_GATEWAY',
  'SERVICE_UNAVAILABLE',
  'GATEWAY_TIMEOUT',
]
const EXPECTED_INTERRUPTION = [
  'LOCAL_CLOCK_SKEW_EXCESSIVE',
  'SESSION_BOUNDARY_ABORTED',
  'OPERATION_SUPERSEDED',
]
const BROKEN_HOST_PART = ['SIGNATURE_MODULE_UNAVAILABLE', 'DEVICE_ID_UNAVAILABLE']

/** The detail's code, where the answer's own says no more than its status. */
function effectiveCode(code: string, detail: unknown): string {
  if (!isGenericStatusCode(code) || typeof detail !== 'object' || detail === null) return code
  return 'code' in detail && isRegisteredCode(detail.code) ? detail.code : code
}

function classifyBackendFailure({ status, code, detail, contention }: BackendFailure): FaultRuleId {
  if (contention === 'learning_lock_wait' && status === 503 && code === 'SERVICE_UNAVAILABLE') return 'P12'
  const effective = effectiveCode(code, detail)
  if (effective === 'AUDIO_UNAVAILABLE') return 'P12'
  if (status >= 500) return 'P1'
  if (MISSING_SERVER_SETTING.includes(effective)) return 'P2'
  if (status === 422 && isFieldValidationFailure(detail)) return 'P4'
  const unexpected =
    UNEXPECTED_REFUSAL.includes(effective) || /^(?:HTTP|BIZ)_/.test(effective) || hasInternalReason(detail)
  return unexpected ? 'P3' : 'P12'
}

export function classifyFailureRule(context: FailureContext): FaultRuleId {
  switch (context.stage) {
    case 'backend':
      return classifyBackendFailure(context)
    case 'gateway':
      return 'P5'
    case 'transport':
      return EXPECTED_INTERRUPTION.includes(context.code) ? 'P11' : 'P6'
    case 'local':
      if (context.process === 'main' && !context.handedToRenderer) return 'P8'
      return BROKEN_HOST_PART.includes(context.code) ? 'P7' : 'P9'
    case 'offline_replay_failed':
      return 'P10'
    case 'background_task':
      return 'P13'
    case 'recovered':
      return context.errorName === 'AbortError' ? 'P11' : 'P14'
  }
}

export function resolveFailureVerdict(context: FailureContext): FaultRule {
  return FAULT_RULES[classifyFailureRule(context)]
}
