/*
 * Decides at start whether the learner needs a manual download, and why. The feed yields the link
 * that goes with every answer; then the stored attempt is judged, its record removed if the
 * judgment allows it, and the verdict reported. A failed install comes before a read-only
 * location, which is checked only if no failure has returned first. In an unpackaged build an
 * environment variable can put a simulated answer in place of all this, and the state files stay
 * untouched.
 */
import { rmSync } from 'node:fs'
import type { InstallRecovery } from '@/shared/contracts/bridge/updates'
import { log } from '../log/host-log'
import { judgeInstallAttempt } from './install-attempt'
import { isReadOnlyLocation } from './install-location'
import { reportInstallVerdict } from './install-verdicts'
import type { Installation } from './installation'
import { readStateFile, stateFile } from './state-files'
import { manualDownloadUrl, readUpdateFeedUrl } from './update-feed'

/** A developer may pretend that an install failed, to see what the page offers then. */
function simulatedRecovery(downloadUrl: string | null): InstallRecovery | null {
  const simulated = process.env.QV_DEV_SIMULATED_UPDATE_RECOVERY?.trim() ?? ''
  const [reason = ''] = simulated.split(':', 1)
  if (reason === 'read-only-location') return { reason, downloadUrl }
  if (reason !== 'not-applied') return null
  // For "not-applied:1.5.0" the reason has 11 characters, so the slice from 12 leaves 1.5.0. An
  // empty rest becomes 0.0.0.
  return { reason, targetVersion: simulated.slice(reason.length + 1) || '0.0.0', downloadUrl }
}

function removeAttempt(path: string): void {
  try {
    rmSync(path, { force: true })
  } catch (failure) {
    // A record left behind is merely judged again at the next start, so the failure is logged and
    // goes no further.
    log.warn('[update] 安装尝试记录清理失败', failure)
  }
}

/** Judges the last automatic install, once at each start. */
export function computeInstallRecovery(installation: Installation, now = Date.now()): InstallRecovery {
  const { version, isPackaged, platform, executable, userDataFolder } = installation
  const downloadUrl = manualDownloadUrl(readUpdateFeedUrl(installation), installation)
  const simulated = isPackaged ? null : simulatedRecovery(downloadUrl)
  if (simulated) return simulated

  const attemptPath = stateFile.attempt(userDataFolder)
  const judgment = judgeInstallAttempt(readStateFile(attemptPath), version, now)
  if (judgment.clear) removeAttempt(attemptPath)
  if (judgment.kind === 'not-applied') {
    const { attempt } = judgment
    log.warn('[update] 上次自动安装没有生效，改给手动安装出口', { currentVersion: version, ...attempt })
    reportInstallVerdict(installation, 'not-applied', attempt)
    return { reason: 'not-applied', targetVersion: attempt.targetVersion, downloadUrl }
  }
  // No return here: an updated application may still run from a read-only location, which the
  // check below has to catch.
  if (judgment.kind === 'installed') {
    log.info('[update] 上次自动安装已生效', { version })
    reportInstallVerdict(installation, 'installed', judgment.attempt)
  }
  if (isReadOnlyLocation(platform, executable)) {
    log.warn('[update] 应用在只读位置运行，自动更新无法替换程序，改给手动安装出口')
    reportInstallVerdict(installation, 'read-only-location')
    return { reason: 'read-only-location', downloadUrl }
  }
  return { reason: null, downloadUrl }
}
