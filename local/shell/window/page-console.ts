/*
 * Registers listeners for console calls, uncaught exceptions and the browser's log entries, and
 * turns all three into one shape of line for a single callback. Values arrive as remote
 * descriptions, so they are rendered to text first. Nothing is heard until the session has enabled
 * the Runtime and Log domains.
 */
import type { RemoteValue } from './devtools-commands'
import type { DevtoolsSession } from './devtools-pipe'

export interface ConsoleLine {
  readonly level: string
  readonly message: string
  readonly url: string
  readonly lineNumber: number
}

/** Hands over all that a developer would read in the page's console, each line as one text. */
export function listenToConsole(page: DevtoolsSession, hear: (line: ConsoleLine) => void): void {
  page.on('Runtime.consoleAPICalled', ({ type, args, stackTrace }) => {
    const level = ['warning', 'error', 'debug'].includes(type) ? type : 'info'
    const { url = '', lineNumber = 0 } = stackTrace?.callFrames[0] ?? {}
    hear({ level, message: args.map(valueText).join(' '), url, lineNumber: lineNumber + 1 })
  })
  page.on('Runtime.exceptionThrown', ({ exceptionDetails }) => {
    const { text, exception, url = '', lineNumber } = exceptionDetails
    const message = exception ? `${text} ${valueText(exception)}` : text
    hear({ level: 'error', message, url, lineNumber: lineNumber + 1 })
  })
  page.on('Log.entryAdded', ({ entry: { level, text, url = '', lineNumber = 0 } }) => {
    hear({ level: level === 'verbose' ? 'debug' : level, message: text, url, lineNumber })
  })
}

/** As Chromium writes a value to a terminal. */
function valueText({ type, subtype, value, unserializableValue, description }: RemoteValue): string {
  if (type === 'string') return String(value)
  // An error's description includes its stack, so the text is cut before the first frame and a
  // message of several lines survives.
  if (subtype === 'error') return description?.split('\n    at ')[0] ?? 'Error'
  if (subtype === 'null') return 'null'
  if (type === 'object') return '[object Object]'
  return unserializableValue ?? description ?? String(value)
}
