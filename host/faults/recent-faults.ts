/*
 * Reads feedback ids back out of log text, line by line; a line that is cut off, malformed or of
 * another kind is passed over.
 */
import { isRecord } from '@/shared/contracts/values/record'

/**
 * Whatever precedes the marker is ignored, and the greedy match runs to the last brace.
 */
const FAULT_LINE = /fault-record (\{.*\})\s*$/

function parseRecord(line: string): unknown {
  const [, json] = FAULT_LINE.exec(line) ?? []
  if (json === undefined) return null
  try {
    return JSON.parse(json)
  } catch {
    return null
  }
}

/** The feedback ids of the log's last faults, newest first. */
export function recentFaultIds(logText: string, count: number): string[] {
  return logText
    .split('\n')
    .flatMap((line) => {
      const record = parseRecord(line)
      const isFault = isRecord(record) && record.kind === 'fault' && typeof record.request_id === 'string'
      return isFault ? [String(record.request_id)] : []
    })
    .slice(-count)
    .reverse()
}
