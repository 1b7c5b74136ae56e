import { FILTERED, redactText } from './redact-text'
import { isEmailKey, isSensitiveKey } from './sensitive-keys'

export { isEmailKey, isSensitiveKey, redactText }

/** Keys under which query strings are kept; the names count exactly as written. */
const QUERY_KEYS: readonly unknown[] = ['query_string', 'queryString', 'rawQuery', 'search', 'query']

type Entry = readonly [key: unknown, value: unknown]

function isDropped(value: unknown): boolean {
  return typeof value === 'function' || typeof value === 'symbol'
}

function redactEntries(entries: Iterable<Entry>, path: ReadonlySet<object>): Record<string, unknown> {
  const redacted: [string, unknown][] = []
  for (const [key, value] of entries) {
    if (isEmailKey(key) || QUERY_KEYS.includes(key)) redacted.push([String(key), FILTERED])
    else if (!isDropped(value)) redacted.push([String(key), redactNested(value, path)])
  }
  return Object.fromEntries(redacted)
}

function redactError(error: Error, path: ReadonlySet<object>): Record<string, unknown> {
  return {
    name: redactText(String(error.name)),
    message: redactText(String(error.message)),
    ...(error.stack && { stack: redactText(String(error.stack)) }),
    ...(error.cause !== undefined && { cause: redactNested(error.cause, path) }),
    ...redactEntries(Object.entries(error), path),
  }
}

function redactObject(value: object, path: ReadonlySet<object>): unknown {
  if (value instanceof ArrayBuffer || ArrayBuffer.isView(value)) return '[Binary]'
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? '[Invalid Date]' : value.toISOString()
  if (path.has(value)) return '[Circular]'
  const inner = new Set(path).add(value)
  if (value instanceof Error) return redactError(value, inner)
  if (Array.isArray(value)) return value.map((element) => redactNested(element, inner))
  if (value instanceof Map) return redactEntries(value, inner)
  if (value instanceof Set) return Array.from(value, (element) => redactNested(element, inner))
  return redactEntries(Object.entries(value), inner)
}

function redactNested(value: unknown, path: ReadonlySet<object>): unknown {
  if (typeof value === 'string') return redactText(value)
  if (typeof value === 'bigint') return value.toString()
  if (isDropped(value)) return undefined
  return typeof value === 'object' && value !== null ? redactObject(value, path) : value
}

/** A deep copy that may be logged or reported; the value itself stays as it is. */
export function redactValue(value: unknown): unknown {
  return redactNested(value, new Set())
}
