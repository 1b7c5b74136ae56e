import { isEmailKey } from './sensitive-keys'

const FILTERED = '[Filtered]'
const UNREADABLE = '[Unreadable]'

/**
 * Applied one after the other. The page can print lines of any length and content, so no pattern may read a
 * long run anew from each of its characters. Hence the upper bounds, which no real scheme or mailbox reaches,
 * and hence the first two patterns find the "?" or "#" and only then look back at what stands before it.
 */
const RULES: readonly (readonly [pattern: RegExp, replacement: string])[] = [
  // The query or fragment of an address, of any other path, and one that stands alone.
  [/[?#](?<=\b[a-z][a-z0-9+.-]{0,63}:\/\/[^\s?#"'<>]*.)[^\s"'<>]*/gi, `?${FILTERED}`],
  [/[?#](?<=(?:^|[\s"'(])[^\s?#"'<>]+.)[^\s"'<>]+/g, `?${FILTERED}`],
  [/(^|[\s"'(])\?[^\s"'<>]+/g, `$1?${FILTERED}`],
  // E-mail addresses, mainland mobile numbers, bearer credentials, signed tokens.
  [/[A-Za-z0-9._%+-]{1,64}@[A-Za-z0-9.-]+\.[A-Za-z]{2,}/g, FILTERED],
  [/(?<![A-Za-z0-9])(?:\+?86[- ]?)?1[3-9][0-9]{9}(?![A-Za-z0-9])/g, FILTERED],
  [/bearer\s+[A-Za-z0-9._~+/=-]+/gi, FILTERED],
  [/eyJ[A-Za-z0-9_-]+(?:\.[A-Za-z0-9_-]+)*/g, FILTERED],
]

function redactOnce(text: string): string {
  return RULES.reduce((rest, [pattern, replacement]) => rest.replace(pattern, replacement), text)
}

/**
 * The text without query strings, e-mail addresses, mobile numbers and credentials. A removal can lay bare
 * what stood beside it (a number that had a token for a neighbour), so the text is read until nothing changes.
 */
export function redactText(text: string): string {
  const redacted = redactOnce(text)
  return redacted === text ? text : redactText(redacted)
}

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

/** Reading a field can run code of whoever made the object, and that code can fail. */
function readField(value: object, key: string): unknown {
  try {
    return Reflect.get(value, key)
  } catch {
    return UNREADABLE
  }
}

function fieldsOf(value: object): Entry[] {
  return Object.keys(value).map((key) => [key, readField(value, key)])
}

function redactError(error: Error, path: ReadonlySet<object>): Record<string, unknown> {
  const [stack, cause] = [readField(error, 'stack'), readField(error, 'cause')]
  return {
    name: redactText(String(readField(error, 'name'))),
    message: redactText(String(readField(error, 'message'))),
    ...(stack ? { stack: redactText(String(stack)) } : {}),
    ...(cause !== undefined && { cause: redactNested(cause, path) }),
    ...(error instanceof AggregateError && { errors: redactNested(error.errors, path) }),
    ...redactEntries(fieldsOf(error), path),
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
  return redactEntries(fieldsOf(value), inner)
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
