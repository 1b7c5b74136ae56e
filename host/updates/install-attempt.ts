/*
 * Remembers a downloaded update and decides at a later start whether it took. recordInstallAttempt
 * writes the versions and the time to a state file; judgeInstallAttempt gets that content back as
 * an unknown value, has it checked by parseInstallAttempt, and compares the target with the
 * version now running. It deletes nothing itself: `clear` in its answer tells the caller whether
 * the record may go.
 */
import { isRecord } from '@/shared/contracts/values/record'
import type { Installation } from './installation'
import { stateFile, writeStateFile } from './state-files'
import { compareVersions, parseVersion } from './versions'

export type InstallerKind = 'silent' | 'visible'

/** Written when an update has been downloaded, and judged by the version that runs at the next start. */
export interface InstallAttemptRecord {
  readonly fromVersion: string
  readonly targetVersion: string
  readonly attemptedAt: number
  /** Windows only. */
  readonly installer?: InstallerKind
}

const JUDGED_FOR_MS = 72 * 3_600_000

const isVersion = (value: unknown): value is string =>
  typeof value === 'string' && parseVersion(value) !== null

export function parseInstallAttempt(value: unknown): InstallAttemptRecord | null {
  if (!isRecord(value)) return null
  const { fromVersion, targetVersion, attemptedAt, installer } = value
  if (!isVersion(fromVersion) || !isVersion(targetVersion)) return null
  if (typeof attemptedAt !== 'number' || !Number.isFinite(attemptedAt)) return null
  const isKnownKind = installer === 'silent' || installer === 'visible'
  // An unknown installer kind is dropped without failing the record, since the judgment needs only
  // the target version and the time.
  return { fromVersion, targetVersion, attemptedAt, ...(isKnownKind && { installer }) }
}

export type InstallJudgment =
  | { readonly kind: 'none'; readonly clear: boolean }
  | { readonly kind: 'installed'; readonly clear: true; readonly attempt: InstallAttemptRecord }
  /** The record stays, so that every start says so until the update is in place or the time is over. */
  | { readonly kind: 'not-applied'; readonly clear: false; readonly attempt: InstallAttemptRecord }

export function judgeInstallAttempt(
  record: unknown,
  currentVersion: string,
  now: number,
  windowMs = JUDGED_FOR_MS,
): InstallJudgment {
  // null means that there is no record, so nothing is to be cleared. Any other value that does not
  // parse is cleared, or it would come back at every start.
  if (record === null) return { kind: 'none', clear: false }
  const attempt = parseInstallAttempt(record)
  if (!attempt) return { kind: 'none', clear: true }
  const current = parseVersion(currentVersion)
  const target = parseVersion(attempt.targetVersion)
  if (!current || !target) return { kind: 'none', clear: false }
  // Compared before the time limit, so an update found in place after 80 hours still counts as
  // installed.
  if (compareVersions(current, target) >= 0) return { kind: 'installed', clear: true, attempt }
  // Exactly 72 hours is still within the limit.
  if (now - attempt.attemptedAt > windowMs) return { kind: 'none', clear: true }
  return { kind: 'not-applied', clear: false, attempt }
}

export function recordInstallAttempt(
  { version, platform, userDataFolder }: Installation,
  targetVersion: string,
  installer: InstallerKind,
): void {
  const attempt: InstallAttemptRecord = {
    fromVersion: version,
    targetVersion,
    attemptedAt: Date.now(),
    ...(platform === 'win32' && { installer }),
  }
  writeStateFile(stateFile.attempt(userDataFolder), attempt)
}
