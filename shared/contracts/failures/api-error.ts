/** The headers of a failed answer that the page still needs. */
export interface ResponseMeta {
  readonly 'retry-after'?: string
  readonly 'x-request-id'?: string
}

/** Where a failure without an answer was made, when it was not the page's own request. */
export type FailureOrigin = 'desktop-main' | 'batch-item'

/** The one error of failed API calls. */
export class APIError extends Error {
  override readonly name = 'APIError'
  /** The path of the request; the API client knows it and adds it. */
  endpoint?: string
  failureOrigin?: FailureOrigin

  constructor(
    message: string,
    /** A code of ours or of the server; the HTTP status when the answer carried none. */
    readonly code: string | number,
    /** The HTTP status; absent when no answer came. */
    readonly statusCode?: number,
    readonly details?: unknown,
    readonly responseMeta?: ResponseMeta,
  ) {
    super(message)
  }
}

/** An answer came, but cut off or in a form that can't be read: whether the request took effect is unknown. */
export class InvalidResponseError extends APIError {}

/** Takes from the answer's headers (names in lower case) what `APIError` keeps of them. */
export function responseMetaFrom(
  headers: Readonly<Record<string, unknown>> | undefined,
): ResponseMeta | undefined {
  const retryAfter = headers?.['retry-after']
  const requestId = headers?.['x-request-id']
  const meta: ResponseMeta = {
    ...(typeof retryAfter === 'string' && retryAfter !== '' && { 'retry-after': retryAfter }),
    ...(typeof requestId === 'string' && requestId !== '' && { 'x-request-id': requestId }),
  }
  return Object.keys(meta).length > 0 ? meta : undefined
}
