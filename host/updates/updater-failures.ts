/*
 * Sorts whatever the updater throws into a kind and a text for the page. The error code and the
 * message are tested in a fixed order and the first match wins; an HTTP status counts only after
 * network, timeout and integrity causes. The same message, once sanitized, becomes the text shown.
 */
import type { UpdateError, UpdateErrorKind } from '@/shared/contracts/bridge/updates'
import { errorCode } from './error-code'
import { sanitizeUpdaterMessage } from './updater-messages'

const OFFLINE_CODES = ['ENOTFOUND', 'ECONNREFUSED', 'ENETUNREACH', 'EAI_AGAIN', 'ECONNRESET']
const TIMEOUT_CODES = ['ETIMEDOUT', 'ESOCKETTIMEDOUT']

/** A number on its own, not part of a longer one or of a version. */
const HTTP_STATUS = /(?<![\d.])[45]\d\d(?![\d.])/
const MISCONFIGURED =
  /cannot find|unable to find|unable to determine|no such file|enoent|app-update\.yml|latest\S+\.yml|please specify|publish configuration|invalid url|invalid configuration/i

function kindOfStatus(status: number): UpdateErrorKind | null {
  if (status === 404) return 'not-found'
  if (status === 401 || status === 403) return 'unauthorized'
  if (status === 408) return 'timeout'
  // Other 4xx codes such as 429 give null, so that the wording can still decide.
  return status >= 500 ? 'server' : null
}

function messageOf(failure: unknown): string {
  if (failure instanceof Error) return failure.message
  return typeof failure === 'string' ? failure : ''
}

export function classifyUpdaterError(failure: unknown): UpdateErrorKind {
  const code = errorCode(failure)?.toUpperCase() ?? ''
  const message = messageOf(failure)
  if (OFFLINE_CODES.includes(code)) return 'offline'
  if (/ERR_INTERNET_DISCONNECTED|ERR_NAME_NOT_RESOLVED|getaddrinfo/i.test(message)) return 'offline'
  if (TIMEOUT_CODES.includes(code) || /time\s?out|timed\s?out/i.test(message)) return 'timeout'
  // Comes before the status, because a checksum message may hold a number: "expected 404" must not
  // become not-found.
  if (/checksum|sha512|signature|not signed|integrity/i.test(message)) return 'integrity'
  const [status] = HTTP_STATUS.exec(message) ?? []
  const kind = status === undefined ? null : kindOfStatus(Number(status))
  // A known status outranks the wording: a missing "latest.yml" with 404 is not-found, not config.
  return kind ?? (MISCONFIGURED.test(message) ? 'config' : 'unknown')
}

export function toUpdateError(failure: unknown): UpdateError {
  return {
    kind: classifyUpdaterError(failure),
    message: sanitizeUpdaterMessage(messageOf(failure)) || '更新器未给出具体原因',
  }
}
