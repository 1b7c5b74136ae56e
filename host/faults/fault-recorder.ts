import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { resolveFailureVerdict } from '@/shared/contracts/failures/fault-rules'
import { makeFeedbackId } from '@/shared/contracts/ids/feedback-id'
import { faultRecordLine, type ReportCall } from '@/shared/contracts/redaction/fault-record'
import type { ErrorReporter } from './error-reporter'

export interface FaultRecorderDependencies {
  readonly reporter: Pick<ErrorReporter, 'isEnabled' | 'reportException'>
  /** Whether to report this failure now. Answering yes counts it as reported. */
  readonly mayReport: (failure: unknown) => boolean
  readonly writeLine: (line: string) => void
}

/** What was thrown, as text. Anything can be thrown, even a value that has no text form. */
function detailOf(failure: unknown): string {
  if (failure instanceof Error) return failure.message
  try {
    return String(failure)
  } catch {
    return Object.prototype.toString.call(failure)
  }
}

/**
 * Each fault gets a feedback id, one line in the log, and at most one report a minute. The id comes at once,
 * the line when the report has gone out; neither ever fails.
 */
export function createFaultRecorder({ reporter, mayReport, writeLine }: FaultRecorderDependencies) {
  return function recordFault(failure: unknown, code: string = ERROR_CODES.UNKNOWN_ERROR): string {
    const { rule } = resolveFailureVerdict({
      stage: 'local',
      process: 'main',
      handedToRenderer: false,
      code,
    })
    const feedbackId = makeFeedbackId()
    const detail = detailOf(failure)

    const write = (report: { readonly report_call: ReportCall; readonly report_event_id?: string }): void =>
      writeLine(
        faultRecordLine({
          kind: 'fault',
          process: 'main',
          request_id: feedbackId,
          error_code: code,
          rule,
          detail,
          ...report,
        }),
      )

    if (!mayReport(failure instanceof Error ? failure : detail)) write({ report_call: 'skipped' })
    else if (!reporter.isEnabled) write({ report_call: 'no_dsn' })
    else {
      const tags = { request_id: feedbackId, error_code: code, failure_rule: rule }
      void reporter.reportException(failure, tags).then(write)
    }
    return feedbackId
  }
}

export type RecordFault = ReturnType<typeof createFaultRecorder>
