import { jsonPieces } from '../data/json-pieces'

const MAX_BODY_BYTES = 2 * 1024 * 1024

/** One request as it came over the wire. */
export interface WireRequest {
  readonly method: string
  /** As in the address, without the query. */
  readonly path: string
  /** Without the "?". */
  readonly query: string
  readonly headers: Readonly<Record<string, string>>
  /** Of a body that is too large only the beginning, itself still too large. */
  readonly body: Buffer
}

export function isTooLarge(bytes: number): boolean {
  return bytes > MAX_BODY_BYTES
}

export interface WireAnswer {
  readonly status: number
  readonly headers: Readonly<Record<string, string>>
  readonly body: Buffer
}

/** The usual answer of an endpoint, before it becomes bytes, so that a script can still change its data. */
export interface Envelope {
  readonly kind: 'envelope'
  readonly status: number
  readonly code: 0 | string
  readonly message: string
  readonly data: unknown
  readonly detail?: unknown
  readonly retryAfter?: number
}

export type Outcome = Envelope | ({ readonly kind: 'bytes' } & WireAnswer)

export function plainJson(value: unknown, status = 200): Outcome {
  return {
    kind: 'bytes',
    status,
    headers: { 'Content-Type': 'application/json; charset=utf-8' },
    body: Buffer.from(JSON.stringify(value)),
  }
}

/** The fields of the envelope, those of its data, and the members of the lists there. */
const ENVELOPE_LEVELS = 3

export function toWire(outcome: Outcome, requestId: string): WireAnswer {
  if (outcome.kind === 'bytes') return outcome
  const { status, code, message, data, detail, retryAfter } = outcome
  const body = { code, message, data, request_id: requestId, ...(detail === undefined ? {} : { detail }) }
  return {
    status,
    headers: {
      'Content-Type': 'application/json; charset=utf-8',
      ...(retryAfter === undefined ? {} : { 'Retry-After': String(retryAfter) }),
    },
    body: Buffer.concat(jsonPieces(body, ENVELOPE_LEVELS)),
  }
}

/** The JSON value of a body; an absent body is an empty object. */
export function jsonBody(body: Buffer): unknown {
  return body.length === 0 ? {} : JSON.parse(body.toString('utf8'))
}
