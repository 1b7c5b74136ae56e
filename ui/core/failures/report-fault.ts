/*
 * Writes faults to the console and sends them to the reporting client, each as its verdict
 * prescribes. reportFault runs when a failure occurs, reportCopiedFault when the learner copies
 * its details, and either sends first so that the outcome can be part of the record. Two
 * module-wide sets of request ids keep both from repeating themselves for as long as the module is
 * loaded.
 */
import { shouldSendErrorReport } from '@/shared/contracts/failures/report-memory'
import { type FaultRecord, faultRecordLine } from '@/shared/contracts/redaction/fault-record'
import { callReporter, type ReportFacts, type ReportOutcome } from './error-reporter'
import type { NormalizedError } from './normalize-error'

export interface FaultOptions {
  /** The failure as it was thrown; the report shows where it came from. */
  readonly error?: unknown
  readonly extra?: Record<string, unknown>
}

/**
 * Kept apart from the copies: a fault recorded when it happened must still be reportable when the
 * learner copies it.
 */
const recordedFaults = new Set<string>()
const reportedCopies = new Set<string>()

/** Whether this is the first time; from then on it is not. */
function isFirst(seen: Set<string>, requestId: string): boolean {
  if (seen.has(requestId)) return false
  seen.add(requestId)
  return true
}

/**
 * The outcome's fields are spread into the line, which ties the record to the report by its event
 * id.
 */
function writeRecord(
  { code, debugInfo, verdict }: NormalizedError,
  kind: FaultRecord['kind'],
  outcome: ReportOutcome,
): void {
  console.error(
    faultRecordLine({
      process: 'renderer',
      request_id: debugInfo.requestId,
      error_code: code,
      rule: verdict.rule,
      endpoint: debugInfo.endpoint,
      http_status: debugInfo.statusCode,
      detail: debugInfo.originalMessage,
      kind,
      ...outcome,
    }),
  )
}

/**
 * Shared by both kinds of report, so they can be searched by the same tags and matched with a
 * record by request id.
 */
function factsOf({ code, debugInfo, verdict }: NormalizedError): ReportFacts {
  return { tags: { request_id: debugInfo.requestId, error_code: code, failure_rule: verdict.rule } }
}

function reportException(failure: NormalizedError, { error, extra }: FaultOptions): ReportOutcome {
  const { code, debugInfo, userMessage, verdict } = failure
  const { report } = verdict
  // Faults reported by another process, or only on copying, stop here, before
  // shouldSendErrorReport hears of them.
  if (report.by !== 'renderer' || report.when !== 'immediate') return { report_call: 'skipped' }
  // The original error is preferred because its stack shows where it arose; one made here points
  // at this line. Its text falls back to the learner's message when the original message is empty.
  const thrown =
    error instanceof Error ? error : new Error(`${code}: ${debugInfo.originalMessage || userMessage}`)
  if (!shouldSendErrorReport(thrown)) return { report_call: 'skipped' }
  return callReporter((client) =>
    client.captureException(thrown, {
      ...factsOf(failure),
      ...(extra && { extra }),
      ...(report.group && { fingerprint: [report.group] }),
    }),
  )
}

/** Records a fault, and reports it where its rule says so; once for each request. Other failures pass. */
export function reportFault(failure: NormalizedError, options: FaultOptions = {}): void {
  const { verdict, debugInfo } = failure
  // The order matters: isFirst remembers the id, so asking it about an ordinary refusal would
  // silence a later fault of the same request.
  if (!verdict.isFault || !isFirst(recordedFaults, debugInfo.requestId)) return
  const outcome = reportException(failure, options)
  // Only the record depends on who keeps the log; the report above has been handled either way.
  if (verdict.faultLog === 'renderer') writeRecord(failure, 'fault', outcome)
}

/** The learner has copied the failure's details for support; some faults are reported only then. */
export function reportCopiedFault(failure: NormalizedError, copiedText: string): void {
  const { report } = failure.verdict
  if (report.by !== 'renderer' || report.when !== 'on_copy') return
  // Asked only after the rule allows a report, so an id is not used up by a failure that is not
  // reported on copying.
  if (!isFirst(reportedCopies, failure.debugInfo.requestId)) return
  const { tags } = factsOf(failure)
  const outcome = callReporter((client) =>
    client.captureMessage(`复制报错信息：${failure.code}`, {
      level: 'error',
      tags: { ...tags, report_source: 'copy' },
      extra: { copied_report: copiedText },
    }),
  )
  writeRecord(failure, 'copy_report', outcome)
}
