/*
 * Turns anything that was thrown into one shape with words for the learner, details for support
 * and a verdict on whether it is a fault. normalizeError hands the value to readFailure, which
 * picks one of four readers: transport failures, answers held by an HttpClientError, APIErrors,
 * and everything else. A reader returns a code, a message entry and the context in which the
 * failure arose. The message tables then decide what is shown, while resolveFailureVerdict judges
 * the context separately, so changing words does not change what gets reported.
 */
import { APIError, InvalidResponseError } from '@/shared/contracts/failures/api-error'
import {
  type ClientFailureKind,
  type DisplayStrategy,
  type FailureSeverity,
  primaryCodeOfKind,
} from '@/shared/contracts/failures/client-failure-kinds'
import { ERROR_CODES, HTTP_STATUS_CODES } from '@/shared/contracts/failures/error-codes'
import {
  type ErrorMessageEntry,
  type ErrorMessageTable,
  INVALID_REQUEST_MESSAGE,
  messageEntryFor,
  messageEntryOrUnknown,
} from '@/shared/contracts/failures/error-messages'
import {
  type FailureContext,
  type FaultRule,
  resolveFailureVerdict,
} from '@/shared/contracts/failures/fault-rules'
import { HttpClientError } from '@/shared/contracts/failures/http-client-error'
import { hasInternalReason } from '@/shared/contracts/failures/internal-reason'
import { classifyTransportFailure } from '@/shared/contracts/failures/transport-failures'
import { isFieldValidationFailure, isSameAsCurrentIssue } from '@/shared/contracts/failures/validation-issues'
import { isRecord } from '@/shared/contracts/values/record'
import { formatWait } from '@/ui/core/phrases/durations'
import { apiErrorDebugInfo, type FailureDebugInfo, otherDebugInfo } from './debug-info'
import { errorDetailObject, errorDetailOrSelf, validationIssuesOf } from './error-detail'

/** Any failure as a screen shows it. */
export interface NormalizedError {
  /** A code of ours or of the server, "HTTP_" with a status, or "BIZ_" with a number. */
  readonly code: string
  readonly severity: FailureSeverity
  readonly userMessage: string
  readonly suggestion?: string | undefined
  readonly displayStrategy: DisplayStrategy
  /**
   * False when the message entry does not say.
   */
  readonly retryable: boolean
  readonly debugInfo: FailureDebugInfo
  /**
   * Present only when the details are a record; a list or a plain string is left out here.
   */
  readonly rawDetail?: Readonly<Record<string, unknown>> | undefined
  /** Whether this is a fault, and who records and reports it. */
  readonly verdict: FaultRule
}

export interface NormalizingContext {
  /** Where the failure itself does not name one. */
  readonly endpoint?: string
  /** What the learner was doing, for the reader of the code. */
  readonly action?: string
}

/**
 * The two options act on separate halves of the result: one changes the words, the other the
 * verdict.
 */
export interface NormalizingOptions {
  /** The screen's own words for some codes. */
  readonly messageMap?: ErrorMessageTable
  /** Judges the failure by where it happened instead of by what it was. */
  readonly failureStage?: 'offline_replay_failed' | 'background_task'
}

/**
 * What the four readers have in common, before defaults are filled in and the verdict is drawn.
 * rawDetail may still be any kind of value here.
 */
interface Reading {
  readonly code: string
  readonly entry: ErrorMessageEntry
  readonly debugInfo: FailureDebugInfo
  readonly rawDetail?: unknown
  readonly context: FailureContext
}

export function normalizeError(
  error: unknown,
  { endpoint }: NormalizingContext = {},
  { messageMap, failureStage }: NormalizingOptions = {},
): NormalizedError {
  const { code, entry, debugInfo, rawDetail, context } = readFailure(error, endpoint, messageMap)
  // A failure stage replaces the context entirely, so neither status nor code reaches the
  // judgement. A 409 with the stage offline_replay_failed is therefore judged as P10, yet keeps
  // the words for its code.
  return {
    code,
    severity: entry.severity,
    userMessage: entry.userMessage,
    suggestion: entry.suggestion,
    displayStrategy: entry.displayStrategy,
    retryable: entry.retryable ?? false,
    debugInfo,
    rawDetail: isRecord(rawDetail) ? rawDetail : undefined,
    verdict: resolveFailureVerdict(failureStage ? { stage: failureStage } : context),
  }
}

/**
 * Compares with the normalized code, so a server's number 7001 must be asked for as "BIZ_7001".
 */
export function hasErrorCode({ code }: NormalizedError, ...codes: readonly string[]): boolean {
  return codes.includes(code)
}

function readFailure(error: unknown, endpoint?: string, messageMap?: ErrorMessageTable): Reading {
  // Transport comes first because such a failure may itself be an APIError; the branch for those
  // would judge it as an answer from the server.
  const kind = classifyTransportFailure(error)
  if (kind) return readTransportFailure(error, kind, endpoint, messageMap)
  // Without an answer there is no status to read, so such an error falls through to the last
  // reader.
  if (error instanceof HttpClientError && error.answer) return readHttpFailure(error, endpoint, messageMap)
  if (error instanceof APIError) return readApiError(error, endpoint, messageMap)
  return readOtherFailure(error, endpoint, messageMap)
}

/**
 * A failure on the learner's own device. One from the main process always counts as handed to the
 * renderer.
 */
function localContext(process: 'main' | 'renderer', code: string): FailureContext {
  return { stage: 'local', process, handedToRenderer: process === 'main', code }
}

function readTransportFailure(
  error: unknown,
  kind: ClientFailureKind,
  endpoint?: string,
  messageMap?: ErrorMessageTable,
): Reading {
  // An APIError keeps its own code for display, and any other error takes the main code of its
  // kind. The transport context below uses the code of the kind in both cases, so the verdict does
  // not depend on how the error was worded.
  const apiError = error instanceof APIError ? error : null
  const code = apiError ? String(apiError.code) : primaryCodeOfKind(kind)
  let context: FailureContext = { stage: 'transport', code: primaryCodeOfKind(kind) }
  // These two kinds are judged as local failures instead of trouble on the way to the server, one
  // in the main process and one in the renderer.
  if (kind === 'desktop-channel') context = localContext('main', code)
  if (kind === 'local-storage') context = localContext('renderer', code)
  return {
    code,
    entry: messageEntryOrUnknown(code, messageMap),
    debugInfo: apiError ? apiErrorDebugInfo(apiError, endpoint) : otherDebugInfo(error, endpoint),
    rawDetail: apiError?.details,
    context,
  }
}

function codeForStatus(status: number): string {
  // A 408 shares its code with a timeout noticed by the client, so both get the same words.
  if (status === 408) return primaryCodeOfKind('timeout')
  // A status missing from the table keeps its number: 418 becomes "HTTP_418".
  return HTTP_STATUS_CODES[status] ?? `HTTP_${status}`
}

/**
 * A code in the body is the sign that the server itself answered. Without it, the answer is put
 * down to a gateway in front of it.
 */
const hasCode = (value: unknown): value is { readonly code: string | number } =>
  isRecord(value) && (typeof value.code === 'string' || typeof value.code === 'number')

function readHttpFailure(error: HttpClientError, endpoint?: string, messageMap?: ErrorMessageTable): Reading {
  const { status, data } = error.answer ?? {}
  // The code comes from the status and not from the body; a code in the body only settles who
  // answered.
  const code = status === undefined ? ERROR_CODES.UNKNOWN_ERROR : codeForStatus(status)
  let context: FailureContext = localContext('renderer', code)
  if (status !== undefined) {
    context = hasCode(data)
      ? { stage: 'backend', status, code, detail: errorDetailOrSelf(data) }
      : { stage: 'gateway', status }
  }
  return {
    code,
    entry: messageEntryOrUnknown(code, messageMap),
    debugInfo: otherDebugInfo(error, endpoint),
    rawDetail: data,
    context,
  }
}

function apiErrorCodeText({ code, statusCode }: APIError): string {
  if (typeof code === 'string') return code
  // A number counts as a status only if it lies in the range of HTTP errors and does not
  // contradict the actual status. So 502 with status 502 becomes BAD_GATEWAY, but 404 with status
  // 409 becomes BIZ_404.
  if (code >= 400 && code <= 599 && (statusCode === undefined || statusCode === code)) {
    return codeForStatus(code)
  }
  // NaN and infinity would make a meaningless BIZ code.
  return Number.isFinite(code) ? `BIZ_${code}` : ERROR_CODES.UNKNOWN_ERROR
}

/** What the learner reads of a refusal: the server's own words only where nothing of ours fits better. */
function apiErrorEntry(error: APIError, code: string, messageMap?: ErrorMessageTable): ErrorMessageEntry {
  const message = error.message.trim()
  // An internal reason means the server explains this refusal itself, so its sentence goes ahead
  // of every table, including the screen's own words.
  if (message && hasInternalReason(errorDetailObject(error.details))) {
    return { userMessage: message, severity: 'error', displayStrategy: 'dialog' }
  }
  // A code that has an entry ends here; the validation issues below matter only for codes without
  // one.
  const known = messageEntryFor(code, messageMap)
  if (known) return known

  const issues = validationIssuesOf(error)
  if (isFieldValidationFailure(issues)) return INVALID_REQUEST_MESSAGE
  // Sending the current value again is the learner's to correct, hence a warning and not the
  // message about an invalid request.
  if (issues?.some(({ type }) => isSameAsCurrentIssue(type))) {
    return { userMessage: message || '输入内容不符合要求', severity: 'warning', displayStrategy: 'alert' }
  }
  if (saysNetworkError(error)) return messageEntryOrUnknown('SERVER_UNREACHABLE', messageMap)
  const unknown = messageEntryOrUnknown(ERROR_CODES.UNKNOWN_ERROR, messageMap)
  // The server's sentence replaces only the text. Severity, strategy and the rest still come from
  // the unknown entry.
  return message ? { ...unknown, userMessage: error.message } : unknown
}

/**
 * Fills in the wait, for example "59 秒" for 59. An entry without a suggestion, or seconds that are
 * not a number, leaves everything as it was. A copy is made because the entry may belong to a
 * shared table.
 */
function withCountdown(entry: ErrorMessageEntry, seconds: unknown): ErrorMessageEntry {
  if (typeof seconds !== 'number' || !entry.suggestion) return entry
  return { ...entry, suggestion: entry.suggestion.replace('{countdown}', formatWait(seconds)) }
}

function apiErrorContext(error: APIError, code: string): FailureContext {
  const { statusCode: status, details, failureOrigin } = error
  // An error from the main process that has no status never became an HTTP answer, so it must not
  // be judged as one of the server.
  if (status === undefined && failureOrigin === 'desktop-main') return localContext('main', code)
  // Page and server disagree about the form of an answer, which either may have to mend.
  if (error instanceof InvalidResponseError) return localContext('renderer', code)
  // A numeric code with no code in the details is treated as a gateway's: 502 with {} ends here,
  // 418 with { code: 418 } goes on as the server's.
  if (status !== undefined && typeof error.code === 'number' && !hasCode(details)) {
    return { stage: 'gateway', status }
  }
  // Status 0 stands for an answer whose status is unknown.
  return { stage: 'backend', status: status ?? 0, code, detail: errorDetailOrSelf(details) }
}

function readApiError(error: APIError, endpoint?: string, messageMap?: ErrorMessageTable): Reading {
  const code = apiErrorCodeText(error)
  return {
    code,
    entry: withCountdown(
      apiErrorEntry(error, code, messageMap),
      errorDetailObject(error.details)?.lock_expires_in,
    ),
    debugInfo: apiErrorDebugInfo(error, endpoint),
    rawDetail: error.details,
    context: apiErrorContext(error, code),
  }
}

function saysNetworkError(error: unknown): boolean {
  // The whole message has to match, apart from case and outer spaces; a longer message that merely
  // contains these words does not count.
  return error instanceof Error && error.message.trim().toLowerCase() === 'network error'
}

function readOtherFailure(error: unknown, endpoint?: string, messageMap?: ErrorMessageTable): Reading {
  const code = saysNetworkError(error) ? 'SERVER_UNREACHABLE' : ERROR_CODES.UNKNOWN_ERROR
  // Retrying is switched off even where the entry allows it, as the one for SERVER_UNREACHABLE
  // does, since nothing here shows that the value came from a request.
  return {
    code,
    entry: { ...messageEntryOrUnknown(code, messageMap), retryable: false },
    debugInfo: otherDebugInfo(error, endpoint),
    context: localContext('renderer', code),
  }
}
