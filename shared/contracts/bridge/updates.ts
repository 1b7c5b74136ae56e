/*
 * Defines the update states that host and page exchange, and rebuilds them from unknown values.
 * The kinds are arrays, so that the unions and the guards share one source. Both validators return
 * a new object with known fields alone, or null when the value is refused.
 */
import { isRecord } from '../values/record'

const UPDATE_STATUS_KINDS = [
  'disabled',
  'checking',
  'available',
  'not-available',
  'downloading',
  'downloaded',
  'error',
] as const
export type UpdateStatusKind = (typeof UPDATE_STATUS_KINDS)[number]

const UPDATE_ERROR_KINDS = [
  'offline',
  'timeout',
  'server',
  'not-found',
  'unauthorized',
  'integrity',
  'config',
  'unknown',
] as const
export type UpdateErrorKind = (typeof UPDATE_ERROR_KINDS)[number]

/** These failures may pass, so the host tries again; the others need a new feed, package or installation. */
export const RETRIED_UPDATE_ERRORS: readonly UpdateErrorKind[] = ['offline', 'timeout', 'server', 'unknown']

export interface UpdateError {
  readonly kind: UpdateErrorKind
  readonly message: string
}

export interface UpdateStatus {
  readonly status: UpdateStatusKind
  /** The running version, or the one found or being downloaded. */
  readonly version: string
  readonly progress?: number
  readonly releaseNotes?: string
  readonly error?: UpdateError
}

/** What the last automatic install left to do by hand. */
export interface InstallRecovery {
  readonly reason: 'not-applied' | 'read-only-location' | null
  readonly targetVersion?: string
  readonly downloadUrl: string | null
}

function isUpdateStatusKind(value: unknown): value is UpdateStatusKind {
  return UPDATE_STATUS_KINDS.some((kind) => kind === value)
}

function isUpdateErrorKind(value: unknown): value is UpdateErrorKind {
  return UPDATE_ERROR_KINDS.some((kind) => kind === value)
}

function parseUpdateError(value: unknown): UpdateError | null {
  if (!isRecord(value) || !isUpdateErrorKind(value.kind) || typeof value.message !== 'string') return null
  return { kind: value.kind, message: value.message }
}

export function validateUpdateStatus(value: unknown): UpdateStatus | null {
  if (!isRecord(value) || !isUpdateStatusKind(value.status) || typeof value.version !== 'string') return null
  const { status, version, progress, releaseNotes } = value
  // Progress may be missing, but null, NaN or an infinity refuses the whole status.
  if (progress !== undefined && !(typeof progress === 'number' && Number.isFinite(progress))) return null
  // Undefined means that no error was sent, null that a malformed one was: `{ kind: 'offline' }`
  // without a message refuses the status.
  const error = value.error === undefined ? undefined : parseUpdateError(value.error)
  if (error === null) return null
  // Release notes of a wrong type are dropped, not refused. Missing optional fields get no key,
  // and a progress of 0 is kept because the test is against undefined.
  return {
    status,
    version,
    ...(progress !== undefined && { progress }),
    ...(typeof releaseNotes === 'string' && { releaseNotes }),
    ...(error && { error }),
  }
}

export function validateInstallRecovery(value: unknown): InstallRecovery | null {
  if (!isRecord(value)) return null
  const { reason, downloadUrl, targetVersion } = value
  if (reason !== null && reason !== 'not-applied' && reason !== 'read-only-location') return null
  // Null is allowed, but a string without this exact lower-case prefix refuses the whole value.
  if (downloadUrl !== null && !(typeof downloadUrl === 'string' && downloadUrl.startsWith('https://'))) {
    return null
  }
  // Unlike release notes, a target version of a wrong type isn't dropped: it refuses everything.
  if (targetVersion !== undefined && typeof targetVersion !== 'string') return null
  return { reason, downloadUrl, ...(targetVersion !== undefined && { targetVersion }) }
}
