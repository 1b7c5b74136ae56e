/*
 * Keeps the latest requests in memory, with the listed secret fields and the authorization header
 * masked. `add` stores an entry before the outcome is known and returns that same object, so that
 * its writable fields can be filled in later. `read` filters by sequence number, path and address.
 */
import { isoTime } from '../data/clock'
import { fitsPath } from './scripts'

const MAX_ENTRIES = 20_000

const SECRET_FIELDS = new Set([
  'password',
  'old_password',
  'new_password',
  'verification_code',
  'access_token',
  'refresh_token',
  'turnstile_token',
])

export interface LogEntry {
  readonly seq: number
  readonly at: string
  readonly email: string | null
  readonly method: string
  readonly path: string
  readonly query: string
  readonly headers: Readonly<Record<string, string>>
  readonly body: unknown
  /**
   * Starts as null; like `replayed` and `script` it is writable because it is set after `add`.
   */
  status: number | null
  readonly event_ids: readonly string[]
  replayed: boolean
  script: string | null
}

/**
 * Masks by field name at any depth, whatever the value is. It builds new objects, so the request's
 * own body stays as it was.
 */
function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [
      name,
      SECRET_FIELDS.has(name) ? '***' : withoutSecrets(inner),
    ]),
  )
}

/**
 * Collects ids at any depth in the order they appear, duplicates included.
 */
function eventIdsIn(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(eventIdsIn)
  if (typeof value !== 'object' || value === null) return []
  return Object.entries(value).flatMap(([name, inner]) =>
    name === 'event_id' && typeof inner === 'string' ? [inner] : eventIdsIn(inner),
  )
}

type Seen = Pick<LogEntry, 'email' | 'method' | 'path' | 'query' | 'headers' | 'body'>

/** What was asked of the server and how it went, for tests to read. */
export class CallLog {
  #entries: LogEntry[] = []
  /**
   * `clear` leaves this count alone, so a sequence number that a reader remembers never comes
   * round again.
   */
  #last = 0

  add(at: number, seen: Seen): LogEntry {
    this.#last += 1
    const { authorization, ...headers } = seen.headers
    const entry: LogEntry = {
      ...seen,
      seq: this.#last,
      at: isoTime(at),
      headers: authorization === undefined ? headers : { ...headers, authorization: '***' },
      body: withoutSecrets(seen.body),
      status: null,
      event_ids: eventIdsIn(seen.body),
      replayed: false,
      script: null,
    }
    this.#entries.push(entry)
    // Entry 20,001 drops the oldest 2,000 and leaves 18,001, so the array is copied only now and
    // then, not on each call.
    if (this.#entries.length > MAX_ENTRIES) this.#entries = this.#entries.slice(MAX_ENTRIES / 10)
    return entry
  }

  read(after: number, path: string | undefined, email: string | undefined): readonly LogEntry[] {
    return this.#entries.filter(
      (entry) =>
        entry.seq > after &&
        (path === undefined || fitsPath(path, entry.path)) &&
        (email === undefined || entry.email === email),
    )
  }

  clear(): void {
    this.#entries = []
  }
}
