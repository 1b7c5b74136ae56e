/** The answer that a failed request had already got. */
export interface HttpAnswer {
  readonly status?: number
  /** Names in lower case. */
  readonly headers: Readonly<Record<string, string>>
  readonly data: unknown
}

/** What is known of a request that failed in the HTTP client; `code` names the cause as the client does. */
export interface HttpFailureFacts {
  readonly code?: string
  readonly url?: string
  /** The id that the request carried, or that the host gave it. */
  readonly requestId?: string
  readonly answer?: HttpAnswer
  readonly cause?: unknown
}

/**
 * A request that the page's HTTP client could not bring to an end. When an answer's body was no JSON, the
 * parser's error is the cause.
 */
export class HttpClientError extends Error {
  override readonly name = 'HttpClientError'
  readonly code?: string
  readonly url?: string
  readonly requestId?: string
  readonly answer?: HttpAnswer

  constructor(message: string, { code, url, requestId, answer, cause }: HttpFailureFacts = {}) {
    super(message, { cause })
    this.code = code
    this.url = url
    this.requestId = requestId
    this.answer = answer
  }
}
