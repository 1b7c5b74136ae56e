import type { RemoteValue } from './devtools-commands'

/** One console line as one text, the way Chromium writes it to a terminal. */
export function consoleText(values: readonly RemoteValue[]): string {
  return values.map(valueText).join(' ')
}

function valueText({ type, subtype, value, unserializableValue, description }: RemoteValue): string {
  if (type === 'string') return String(value)
  if (subtype === 'error') return description?.split('\n    at ')[0] ?? 'Error'
  if (type === 'object' && subtype !== 'null') return '[object Object]'
  return unserializableValue ?? description ?? String(subtype === 'null' ? null : value)
}
