/*
 * Turns a level, a list of values and a time into the text of one log entry. Each value is
 * redacted before it becomes text, and errors are unfolded recursively, so an entry with an error
 * spans several lines.
 */
import { inspect } from 'node:util'
import { redactValue } from '@/shared/contracts/redaction/redact'
import { isRecord } from '@/shared/contracts/values/record'

export type LogLevel = 'info' | 'warn' | 'error'

function timeText(time: Date): string {
  // Pads with zeros: 4 milliseconds become 004.
  const part = (value: number, digits = 2) => String(value).padStart(digits, '0')
  const date = `${time.getFullYear()}-${part(time.getMonth() + 1)}-${part(time.getDate())}`
  const clock = `${part(time.getHours())}:${part(time.getMinutes())}:${part(time.getSeconds())}`
  return `${date} ${clock}.${part(time.getMilliseconds(), 3)}`
}

/** A redacted error is written as its stack, followed by its other fields and its causes. */
function readable(value: unknown): string {
  if (typeof value === 'string') return value
  if (!isRecord(value) || typeof value.stack !== 'string') {
    return inspect(value, { depth: 8, breakLength: Number.POSITIVE_INFINITY, maxStringLength: 10_000 })
  }
  // Name and message are left out of the facts because the stack normally opens with them.
  const { name: _name, message: _message, stack, cause, errors, ...facts } = value
  const more = Object.keys(facts).length > 0 ? ` ${readable(facts)}` : ''
  // Puts an aggregate's errors before its cause: errors [a, b] and cause c give [a, b, c]. Absent
  // ones drop out.
  const causes = [errors, cause].flat().filter((one) => one !== undefined)
  return [`${stack}${more}`, ...causes.map((one) => `  起因：${readable(one)}`)].join('\n')
}

export function logEntry(level: LogLevel, parts: readonly unknown[], time: Date): string {
  const text = parts.map((part) => readable(redactValue(part))).join(' ')
  return `[${timeText(time)}] [${level}] [main] ${text}`
}
