import { join } from 'node:path'
import { systemFolder } from '../files/system-folder'
import { type LogLevel, logEntry } from './log-entry'
import { appendToLog } from './log-file'

/** Null when there is no folder for a log. */
export function currentLogPath(): string | null {
  const folder = systemFolder('logs')
  return folder && join(folder, 'main.log')
}

/** Callers do not guard their writes: a line that cannot be written is lost, and nothing else happens. */
function write(level: LogLevel, parts: readonly unknown[]): void {
  try {
    const entry = logEntry(level, parts, new Date())
    console[level](entry)
    const path = currentLogPath()
    if (path) appendToLog(path, entry)
  } catch {}
}

/** The host's one log. Everything passes the redaction before it reaches the file or the console. */
export const log = {
  info: (message: string, ...facts: readonly unknown[]) => write('info', [message, ...facts]),
  warn: (message: string, ...facts: readonly unknown[]) => write('warn', [message, ...facts]),
  error: (message: string, ...facts: readonly unknown[]) => write('error', [message, ...facts]),
}

export type HostLog = typeof log
