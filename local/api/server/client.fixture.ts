/*
 * Gives tests a local server in a temporary folder and clients that sign their requests to it.
 * Server and signatures share one shifted clock, `testNow`, which also moves on with each answer
 * received. `serverForTests` ties start, reset and removal to the vitest hooks; a client can be
 * made only once the server runs, because it copies the origin at that moment.
 */
import { createHash, createHmac, randomUUID } from 'node:crypto'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, beforeEach } from 'vitest'
import type { RunningApi } from './start'
import { startLocalApi } from './start'

const SIGNING_KEY = 'test-key'
const PASSWORD = 'Learner123'
const VERSION = '1.3.6'

const NOON_IN_SHANGHAI = Date.parse('2026-01-14T12:00:00+08:00')
/**
 * Read once when the module loads. The test clock starts at noon and runs on at real speed, which
 * leaves twelve hours before the date changes in Shanghai.
 */
const begun = Date.now()
/**
 * Shared by all clients and by the control calls of this module, so an answer to any of them moves
 * the clock for all.
 */
let answers = 0

/**
 * The clock of client and server: whatever the hour, no date ends while the tests of a file run. What follows an answer
 * is always later, though it may be the same millisecond.
 */
export const testNow = () => NOON_IN_SHANGHAI + Date.now() - begun + answers
export const testTime = (laterMs = 0) => new Date(testNow() + laterMs).toISOString()

/**
 * A `code` of 0 means success; a refusal carries a string there, and `call` returns it without
 * throwing.
 */
export interface Answer<Data> {
  readonly status: number
  readonly headers: Headers
  readonly code: 0 | string
  readonly data: Data
  readonly detail: unknown
}

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

/** Talks to the server as the desktop application does: signed, and with the token of its sign-in. */
export class TestClient {
  token: string | null = null
  readonly #origin: string

  constructor(origin: string) {
    this.#origin = origin
  }

  /** What a caller expects of the data is checked by its own assertions. */
  async call<Data>(method: Method, path: string, body?: unknown): Promise<Answer<Data>> {
    // `/auth/login` becomes `/api/v1/user/auth/login`, while a path that starts with `/api/` is
    // used as given. The signature needs this full path.
    const fullPath = path.startsWith('/api/') ? path : `/api/v1/user${path}`
    // Serialized once, because the signature holds a digest of exactly the text that is sent.
    const text = body === undefined ? '' : JSON.stringify(body)
    const response = await fetch(this.#origin + fullPath, {
      method,
      headers: {
        ...signatureHeaders(method, fullPath, text),
        ...(this.token !== null && { Authorization: `Bearer ${this.token}` }),
      },
      ...(text !== '' && { body: text }),
    })
    const envelope = JSON.parse(await response.text())
    // Counted after the body has been read, so a time taken from here on is later than the answer.
    answers += 1
    return { status: response.status, headers: response.headers, ...envelope }
  }

  /**
   * For calls that must succeed: a refusal becomes an error that names the call, its code and its
   * detail.
   */
  async ok<Data>(method: Method, path: string, body?: unknown): Promise<Data> {
    const answer = await this.call<Data>(method, path, body)
    if (answer.code !== 0)
      throw new Error(`${method} ${path}: ${answer.code} ${JSON.stringify(answer.detail)}`)
    return answer.data
  }

  async signIn(name: string): Promise<this> {
    const email = `${name}@mail.localhost`
    const { tokens } = await this.ok<{ tokens: { access_token: string } }>('POST', '/auth/login', {
      email,
      password: PASSWORD,
    })
    // Later calls of this client send the token; the client itself is returned so that the call
    // can be chained.
    this.token = tokens.access_token
    return this
  }
}

/**
 * Signs one request. The parts are joined by line breaks in a fixed order, so moving, adding or
 * dropping one changes the signature. The path must be the one sent, with its query.
 */
export function signatureHeaders(method: string, path: string, body: string): Record<string, string> {
  const [plainPath = '', query = ''] = path.split('?')
  // Whole seconds, and the same string goes into both the header and the signed text.
  const timestamp = String(Math.floor(testNow() / 1000))
  const nonce = randomUUID()
  const digest = createHash('sha256').update(body).digest('hex')
  // Sorting makes the signed text independent of the order in the address: `b=2&a=1` is signed as
  // `a=1&b=2`. No query gives an empty line.
  const sorted = query.split('&').sort().join('&')
  const canonical = [method, plainPath, sorted, digest, timestamp, nonce, 'test-device', '2', VERSION].join(
    '\n',
  )
  return {
    'Content-Type': 'application/json',
    'X-App-Version': VERSION,
    'X-QV-Timestamp': timestamp,
    'X-QV-Nonce': nonce,
    'X-QV-Device-Id': 'test-device',
    'X-QV-Body-SHA256': digest,
    'X-QV-Signature': createHmac('sha256', SIGNING_KEY).update(canonical).digest('hex'),
    'X-QV-Signature-Version': '2',
  }
}

export interface SeedIds {
  readonly books: Readonly<Record<string, { readonly id: string }>>
  readonly words: Readonly<Record<string, { readonly id: string }>>
  readonly roots: Readonly<Record<string, { readonly id: string }>>
}

/** A server of its own in a fresh folder, with its control door. */
export class TestServer {
  /**
   * Made with the object and removed only by `end`, so a server that is stopped and started again
   * gets the same state file.
   */
  readonly #folder = mkdtempSync(join(tmpdir(), 'local-api-'))
  #running: RunningApi | undefined

  get origin(): string {
    return this.#running?.origin ?? ''
  }

  get stateFile(): string {
    return join(this.#folder, 'state.json')
  }

  async start(): Promise<void> {
    // Port 0 lets the system choose a free port, so the origin is known only after this and may
    // differ after a restart. Clients made earlier keep the old one.
    this.#running = await startLocalApi({
      port: 0,
      stateFile: this.stateFile,
      soundFolder: join(this.#folder, 'sounds'),
      signingKey: SIGNING_KEY,
      seedPassword: PASSWORD,
      machineNow: testNow,
    })
  }

  async stop(): Promise<void> {
    await this.#running?.stop()
  }

  async end(): Promise<void> {
    // The server stops first, so that it no longer works in the folder when that is removed.
    await this.stop()
    rmSync(this.#folder, { recursive: true, force: true })
  }

  async control<Data = unknown>(method: Method, path: string, body?: unknown): Promise<Data> {
    const response = await fetch(`${this.origin}/control/${path}`, {
      method,
      headers: { 'X-Control': '1' },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    })
    const answer = JSON.parse(await response.text())
    answers += 1
    if (response.status !== 200) throw new Error(`${method} ${path}: ${answer.error}`)
    return answer
  }

  client(): TestClient {
    return new TestClient(this.origin)
  }

  signIn(name: string): Promise<TestClient> {
    return this.client().signIn(name)
  }
}

/** A server for the tests of one file; each of them begins with fresh sample data. */
export function serverForTests(study_date?: string): TestServer {
  const server = new TestServer()
  beforeAll(() => server.start())
  afterAll(() => server.end())
  // Without a study date the key is undefined and `JSON.stringify` leaves it out, so the default
  // of the reset call applies.
  beforeEach(() => server.control('POST', 'reset', { study_date }))
  return server
}
