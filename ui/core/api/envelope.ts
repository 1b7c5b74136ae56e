import { APIError, InvalidResponseError, responseMetaFrom } from '@/shared/contracts/failures/api-error'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { REQUEST_ID_KEY } from '@/shared/contracts/ids/feedback-id'
import { isRecord } from '@/shared/contracts/values/record'

/** What the server answered, whatever its status. */
export interface ApiAnswer {
  readonly status: number
  readonly statusText: string
  /** Names in lower case. */
  readonly headers: Readonly<Record<string, string>>
  /** Parsed JSON, or a `Blob` where bytes were asked for. */
  readonly body: unknown
  readonly requestId?: string | undefined
}

/** The body of every JSON answer of the API. */
export interface ApiEnvelope {
  readonly code?: unknown
  readonly message?: unknown
  readonly data?: unknown
  readonly request_id?: unknown
  readonly detail?: unknown
}

/** What a call of the API gives its caller. */
export interface ApiResponse {
  /** 0, or the HTTP status of an answer without envelope. */
  readonly code: number
  readonly message: string
  readonly data: unknown
  /** Names in lower case. */
  readonly headers: Readonly<Record<string, string>>
  /** The requested path. */
  readonly endpoint: string
}

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '')

export const isGood = ({ status }: ApiAnswer): boolean => status >= 200 && status < 300

/**
 * Null where it is not the API that answers but a gateway in its place. Both may refuse with a number, but only the API
 * sends `data` with it.
 */
export function envelopeFrom(answer: ApiAnswer): ApiEnvelope | null {
  const { body } = answer
  if (!isRecord(body)) return null
  const { code, data, detail } = body
  if (code === 0 || textOf(code) !== '') return body
  const refuses = detail != null || (typeof code === 'number' && data !== undefined)
  return refuses && !isGood(answer) ? body : null
}

/** 0 says "success", which a refused call can only say by mistake. */
const isFailureCode = (value: unknown): value is string | number =>
  (typeof value === 'string' || typeof value === 'number') && value !== '' && value !== 0

/** The message that the answer's `detail` holds, in any of its forms. */
function detailMessage(detail: unknown): string {
  if (Array.isArray(detail)) return detailMessage({ message: isRecord(detail[0]) ? detail[0].msg : '' })
  return isRecord(detail) ? textOf(detail.message) : textOf(detail)
}

function failureCode(answer: ApiAnswer, envelope: ApiEnvelope | null): string | number {
  if (isFailureCode(envelope?.code)) return envelope.code
  const { detail } = isRecord(answer.body) ? answer.body : {}
  return isRecord(detail) && isFailureCode(detail.code) ? detail.code : answer.status
}

/** The failure that the answer reports; `envelope` is null where the answer has none. */
export function apiErrorFrom(answer: ApiAnswer, envelope: ApiEnvelope | null, path: string): APIError {
  const body = isRecord(answer.body) ? answer.body : {}
  const message = textOf(envelope?.message) || detailMessage(body.detail) || '请求失败'
  const requestId = textOf(envelope?.request_id) || answer.headers['x-request-id'] || answer.requestId
  const error = new APIError(
    message,
    failureCode(answer, envelope),
    answer.status,
    { ...body, ...(requestId && { [REQUEST_ID_KEY]: requestId }) },
    responseMetaFrom(answer.headers),
  )
  error.endpoint = path
  return error
}

export function responseFromEnvelope(
  { headers }: ApiAnswer,
  { message, data }: ApiEnvelope,
  endpoint: string,
): ApiResponse {
  return { code: 0, message: typeof message === 'string' ? message : 'OK', data, headers, endpoint }
}

export function responseWithoutEnvelope(answer: ApiAnswer, endpoint: string): ApiResponse {
  const { status, statusText, headers, body } = answer
  const message = isRecord(body) && typeof body.message === 'string' ? body.message : statusText
  return { code: status, message: message || 'OK', data: body, headers, endpoint }
}

/** The call succeeded, but the page can't use the answer. */
export function unreadableAnswer({ headers, endpoint }: ApiResponse, message: string): InvalidResponseError {
  const meta = responseMetaFrom(headers)
  const error = new InvalidResponseError(message, ERROR_CODES.UNKNOWN_ERROR, undefined, undefined, meta)
  error.endpoint = endpoint
  return error
}

/** The answer's data. Without any the call failed after all, and the failure names the operation. */
export function unwrapEnvelopeData(response: ApiResponse, operation: string): unknown {
  if (response.data !== undefined) return response.data
  throw unreadableAnswer(response, `${operation}失败：服务器没有返回数据`)
}
