import { join } from 'node:path'
import { app } from 'electron'
import { type LogLevel, logEntry } from './log-entry'
import { appendToLog } from './log-file'

export function currentLogPath(): string {
  return join(app.getPath('logs'), 'main.log')
}

/** Callers do not guard their writes: a line that cannot be written is lost, and nothing else happens. */
function write(level: LogLevel, parts: readonly unknown[]): void {
  try {
    const entry = logEntry(level, parts, new Date())
    console[level](entry)
    appendToLog(currentLogPath(), entry)
  } catch {}
}

/** The host's one log. Everything passes the redaction before it reaches the file or the console. */
export const log = {
  info: (message: string, ...facts: readonly unknown[]) => write('info', [message, ...facts]),
  warn: (message: string, ...facts: readonly unknown[]) => write('warn', [message, ...facts]),
  error: (message: string, ...facts: readonly unknown[]) => write('error', [message, ...facts]),
}

export type HostLog = typeof log
