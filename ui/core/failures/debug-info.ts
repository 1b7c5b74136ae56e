import type { APIError } from '@/shared/contracts/failures/api-error'
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { makeFeedbackId } from '@/shared/contracts/ids/feedback-id'
import { isRecord } from '@/shared/contracts/values/record'

/** What support needs to find the failure again. */
export interface FailureDebugInfo {
  /** "反馈编号": the id of the request, or one made for this failure. */
  readonly requestId: string
  /** Time of day in China. */
  readonly timestamp: string
  readonly endpoint?: string | undefined
  readonly statusCode?: number | undefined
  readonly originalMessage?: string | undefined
}

/** The formatter is made only for a failure: made at once, it would hold up every start of the page. */
const timeOfDay = () =>
  new Intl.DateTimeFormat('en-GB', {
    timeZone: 'Asia/Shanghai',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hourCycle: 'h23',
  }).format(Date.now())

const madeIds = new WeakMap<object, string>()

/** One failure keeps one id, however often it is shown. */
function ownRequestId(error: unknown): string {
  const isObject = typeof error === 'object' && error !== null
  const requestId = (isObject && madeIds.get(error)) || makeFeedbackId()
  if (isObject) madeIds.set(error, requestId)
  return requestId
}

function messageOf(error: unknown): string {
  if (error instanceof Error) return error.message
  try {
    return String(error)
  } catch {
    return Object.prototype.toString.call(error)
  }
}

function pathOf(address: string | undefined): string | undefined {
  const placeholder = 'https://api.invalid'
  return address !== undefined && URL.canParse(address, placeholder)
    ? new URL(address, placeholder).pathname
    : undefined
}

export function apiErrorDebugInfo(error: APIError, endpoint?: string): FailureDebugInfo {
  const sentId = isRecord(error.details) ? error.details.request_id : undefined
  return {
    requestId:
      (typeof sentId === 'string' && sentId) || error.responseMeta?.['x-request-id'] || ownRequestId(error),
    timestamp: timeOfDay(),
    endpoint: error.endpoint ?? endpoint,
    statusCode: error.statusCode,
    originalMessage: error.message,
  }
}

export function otherDebugInfo(error: unknown, endpoint?: string): FailureDebugInfo {
  const { url, requestId, answer }: Partial<HttpClientError> = error instanceof HttpClientError ? error : {}
  return {
    requestId: answer?.headers['x-request-id'] || requestId || ownRequestId(error),
    timestamp: timeOfDay(),
    endpoint: pathOf(url) ?? endpoint,
    statusCode: answer?.status,
    originalMessage: messageOf(error),
  }
}
