import { APIError } from '@/shared/contracts/failures/api-error'
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { type ValidationIssue, validationIssueList } from '@/shared/contracts/failures/validation-issues'
import { isRecord } from '@/shared/contracts/values/record'

/** What an answer says of its failure: its `detail`, or the object itself where it has none. */
export function errorDetailOrSelf(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return null
  return 'detail' in value && value.detail !== null && value.detail !== undefined ? value.detail : value
}

export function errorDetailObject(value: unknown): Readonly<Record<string, unknown>> | null {
  const detail = errorDetailOrSelf(value)
  return isRecord(detail) ? detail : null
}

/** The HTTP status of the answer that failed; undefined when none came. */
export function httpStatusOf(error: unknown): number | undefined {
  if (error instanceof APIError) return error.statusCode
  return error instanceof HttpClientError ? error.answer?.status : undefined
}

/** The fields that the server refused, or null for any other failure. */
export function validationIssuesOf(error: unknown): readonly ValidationIssue[] | null {
  if (!(error instanceof APIError) || error.statusCode !== 422) return null
  return validationIssueList(errorDetailOrSelf(error.details))
}
