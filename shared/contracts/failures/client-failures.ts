import { APIError, InvalidResponseError } from './api-error'
import {
  CLIENT_FAILURE_TABLE,
  type ClientFailureKind,
  dispositionForCode,
  primaryCodeOfKind,
} from './client-failure-kinds'

export interface ClientFailureOptions {
  /** A code of the same kind other than its first. */
  readonly code?: string
  /** The answer began to arrive and could not be read, so the outcome is unknown. */
  readonly invalidResponse?: boolean
  readonly detail?: unknown
}

export function createClientFailure(
  kind: ClientFailureKind,
  { code = primaryCodeOfKind(kind), invalidResponse = false, detail }: ClientFailureOptions = {},
): APIError {
  if (invalidResponse) {
    return new InvalidResponseError('数据没有正确收到，结果未知', code, undefined, detail)
  }
  return new APIError(CLIENT_FAILURE_TABLE[kind].message, code, undefined, detail)
}

/** Rebuilds a failure of which only the code (and perhaps message and id) crossed; null for other codes. */
export function clientFailureForCode(code: string, message?: string, requestId?: string): APIError | null {
  const disposition = dispositionForCode(code)
  if (!disposition) return null
  return new APIError(
    message ?? CLIENT_FAILURE_TABLE[disposition.kind].message,
    code,
    undefined,
    requestId === undefined ? undefined : { request_id: requestId },
  )
}
