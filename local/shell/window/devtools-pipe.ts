/*
 * Carries DevTools commands and events over a pair of streams. Sessions hold the listeners and
 * pass commands to the one pipe, which numbers them and keeps a promise waiting under each number.
 * Incoming bytes are cut into messages: one with an id settles its promise, one without goes to
 * the session it names. Once either stream fails or the input ends, waiting commands are rejected
 * and later ones are refused.
 */
import type { Readable, Writable } from 'node:stream'
import type { Commands, Messages } from './devtools-commands'

type Listener = (facts: never) => void

interface Incoming {
  readonly id?: number
  readonly result?: never
  readonly error?: { readonly message: string }
  readonly method?: string
  readonly params?: never
  readonly sessionId?: string
}

interface Waiting {
  resolve(result: never): void
  reject(failure: Error): void
}

/** Talks with the whole browser, or, by its session id, with one page. */
export class DevtoolsSession {
  /**
   * Several listeners may share a name; they run in the order in which they were added.
   */
  readonly #listeners = new Map<string, Listener[]>()
  readonly #pipe: DevtoolsPipe
  readonly #id: string | undefined

  constructor(pipe: DevtoolsPipe, id?: string) {
    this.#pipe = pipe
    this.#id = id
  }

  send<Name extends keyof Commands>(name: Name, params: Commands[Name][0]): Promise<Commands[Name][1]> {
    return this.#pipe.send(name, params, this.#id)
  }

  /** Ignores failures: the page that the command is meant for can be gone at any time. */
  tell<Name extends keyof Commands>(name: Name, params: Commands[Name][0]): void {
    this.send(name, params).catch(() => undefined)
  }

  on<Name extends keyof Messages>(name: Name, listener: (facts: Messages[Name]) => void): void {
    const listeners = this.#listeners.get(name)
    if (listeners) listeners.push(listener)
    else this.#listeners.set(name, [listener])
  }

  hear(name: string, facts: never): void {
    for (const listener of this.#listeners.get(name) ?? []) listener(facts)
  }
}

/** Messages in JSON, each ended by a zero byte, as Chromium reads and writes them on its two pipes. */
export class DevtoolsPipe {
  /**
   * `DevtoolsSession` only stores the pipe it is given, so it can be made here before the other
   * fields exist.
   */
  readonly browser = new DevtoolsSession(this)
  /**
   * The browser's own session sits under `undefined`, because its messages carry no `sessionId`.
   */
  readonly #sessions = new Map<string | undefined, DevtoolsSession>([[undefined, this.browser]])
  readonly #waiting = new Map<number, Waiting>()
  readonly #output: Writable
  #begun: Buffer[] = []
  #lastId = 0
  #isOver = false

  constructor(output: Writable, input: Readable) {
    this.#output = output
    output.on('error', () => this.end())
    input.on('data', (chunk: Buffer) => this.#read(chunk))
    input.on('error', () => this.end())
    input.on('end', () => this.end())
  }

  session(id: string): DevtoolsSession {
    const session = new DevtoolsSession(this, id)
    this.#sessions.set(id, session)
    return session
  }

  send<Result>(method: string, params: object, sessionId?: string): Promise<Result> {
    if (this.#isOver) return Promise.reject(new Error(`${method}: Chromium has ended`))
    this.#lastId += 1
    const id = this.#lastId
    // `JSON.stringify` leaves out an undefined `sessionId`, which addresses the command to the
    // browser.
    this.#output.write(`${JSON.stringify({ id, method, params, sessionId })}\0`)
    return new Promise((resolve, reject) => {
      this.#waiting.set(id, { resolve, reject: (cause) => reject(new Error(`${method}: ${cause.message}`)) })
    })
  }

  #read(chunk: Buffer): void {
    let start = 0
    // A chunk may end anywhere. From `{"id":1}\0{"id"` the zero at index 8 completes one message,
    // `start` becomes 9, and the remaining five bytes wait in `#begun` for the next chunk.
    for (let end = chunk.indexOf(0); end !== -1; end = chunk.indexOf(0, start)) {
      this.#begun.push(chunk.subarray(start, end))
      // Joined before decoding, since a character of several bytes may be split between two
      // chunks.
      const text = Buffer.concat(this.#begun).toString()
      this.#begun = []
      start = end + 1
      this.#receive(JSON.parse(text))
    }
    if (start < chunk.length) this.#begun.push(chunk.subarray(start))
  }

  #receive({ id, result, error, method, params, sessionId }: Incoming): void {
    if (id === undefined) {
      if (method && params) this.#sessions.get(sessionId)?.hear(method, params)
      return
    }
    const waiting = this.#waiting.get(id)
    this.#waiting.delete(id)
    if (error) waiting?.reject(new Error(error.message))
    else if (result) waiting?.resolve(result)
  }

  /**
   * May run more than once, as streams and process each report their end; a second run finds
   * nothing waiting.
   */
  end(): void {
    this.#isOver = true
    for (const { reject } of this.#waiting.values()) reject(new Error('Chromium has ended'))
    this.#waiting.clear()
  }
}
