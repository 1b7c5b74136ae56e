/*
 * Tells error reporting how an automatic install ended, without repeating it at every start.
 * reportInstallVerdict gets tags and a key for the verdict, logs the tags, and sends a warning
 * only if the key differs from the one in the state file, which it then replaces. For a failed
 * install on macOS the tags can also carry a category taken from the installer's log.
 */
import { isRecord } from '@/shared/contracts/values/record'
import { reportWarning } from '../faults/error-reporting'
import { log } from '../log/host-log'
import type { InstallAttemptRecord } from './install-attempt'
import type { Installation } from './installation'
import { readShipItLog, type ShipItFailureCategory, shipItFailureCategory } from './ship-it-log'
import { readStateFile, stateFile, writeStateFile } from './state-files'

export type ReportedVerdict = 'installed' | 'not-applied' | 'read-only-location'

const SHIP_IT_TAIL_BYTES = 8192

/** What the installer's own log says about this attempt; older entries are ignored. */
function failureCategory(
  { platform, homeFolder }: Installation,
  verdict: ReportedVerdict,
  attempt: InstallAttemptRecord | null,
): ShipItFailureCategory | null {
  if (platform !== 'darwin' || verdict !== 'not-applied' || !attempt) return null
  const tail = readShipItLog(homeFolder, SHIP_IT_TAIL_BYTES)
  return tail && tail.modifiedAt >= attempt.attemptedAt ? shipItFailureCategory(tail.text) : null
}

function installVerdictReport(
  installation: Installation,
  verdict: ReportedVerdict,
  attempt: InstallAttemptRecord | null,
) {
  const { platform, arch, version } = installation
  const category = failureCategory(installation, verdict, attempt)
  const tags = {
    update_install_verdict: verdict,
    platform,
    arch,
    current_version: version,
    ...(attempt && { from_version: attempt.fromVersion, target_version: attempt.targetVersion }),
    ...(attempt?.installer && { installer: attempt.installer }),
    ...(category && { failure_category: category }),
  }
  // A failed update gives not-applied:1.4.0>1.5.0; without an attempt the key is, for example,
  // read-only-location:1.4.0. The time is no part of it, so a second failure between the same
  // versions counts as the same verdict.
  const subject = attempt ? `${attempt.fromVersion}>${attempt.targetVersion}` : version
  return { tags, key: `${verdict}:${subject}` }
}

/** Logs how the last install ended, and reports it unless the last report said the same. */
export function reportInstallVerdict(
  installation: Installation,
  verdict: ReportedVerdict,
  attempt: InstallAttemptRecord | null = null,
): void {
  const { tags, key } = installVerdictReport(installation, verdict, attempt)
  log.info('[update] 安装判定', tags)

  const path = stateFile.reported(installation.userDataFolder)
  const reported = readStateFile(path)
  // Only the last key is kept, so a verdict is sent again once a different one has come between.
  if (isRecord(reported) && reported.key === key) return
  const fingerprint = ['desktop-update-install', installation.platform, verdict]
  reportWarning(`桌面自动更新安装判定：${verdict}`, fingerprint, tags)
  try {
    // Written after the report: if this fails, the next start may report the verdict twice, but it
    // is not lost.
    writeStateFile(path, { key })
  } catch (failure) {
    log.warn('[update] 安装判定去重记录写入失败', failure)
  }
}
