import type { FaultRuleId } from '../failures/fault-rules'
import { redactText } from './redact'

/** What happened to the error report of a fault. */
export type ReportCall = 'skipped' | 'no_dsn' | 'called' | 'threw'

/** The facts by which support finds a fault again; the line keeps the order in which they are given. */
export interface FaultRecord {
  readonly kind: 'fault' | 'copy_report'
  readonly process: 'main' | 'renderer'
  readonly request_id: string
  readonly error_code: string
  readonly rule: FaultRuleId
  readonly endpoint?: string | undefined
  readonly http_status?: number | undefined
  readonly detail?: string | undefined
  readonly report_call: ReportCall
  readonly report_event_id?: string | undefined
}

export const FAULT_RECORD_PREFIX = 'fault-record '

/** What a reading as plain text would take for the edge of an address, a query or a credential. */
const SPELLED_OUT: Readonly<Record<string, string>> = {
  '\\"': '\\u0022',
  '\\b': '\\u0008',
  '@': '\\u0040',
  '?': '\\u003f',
  '#': '\\u0023',
}

/**
 * One line of the log. The log redacts every line as text, so the texts are redacted here first, and the JSON
 * is written such that this second reading finds nothing more: the line stays valid and loses no word.
 */
export function faultRecordLine(record: FaultRecord): string {
  const json = JSON.stringify(record, (_key, value: unknown) =>
    typeof value === 'string' ? redactText(value) : value,
  )
  return FAULT_RECORD_PREFIX + json.replace(/\\.|[@?#]/g, (sign) => SPELLED_OUT[sign] ?? sign)
}
