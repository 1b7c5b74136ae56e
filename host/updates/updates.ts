import { dirname, join } from 'node:path'
import { app, Notification, powerMonitor } from 'electron'
import type { UpdateDownloadedEvent } from 'electron-updater'
import type { PageCalls } from '@/shared/contracts/bridge/channels'
import type { InstallRecovery, UpdateStatus } from '@/shared/contracts/bridge/updates'
import { recordFault } from '../faults/record-fault'
import { log } from '../log/host-log'
import { type InstallerKind, recordInstallAttempt } from './install-attempt'
import { writeInstallReceipt } from './install-receipt'
import { computeInstallRecovery } from './install-recovery'
import { type Installation, thisInstallation } from './installation'
import { cleanRedundantInstaller } from './installer-cleanup'
import { readStateFile, stateFile } from './state-files'
import { createUpdateController, type UpdateController } from './update-controller'
import { updaterCacheFolder } from './update-feed'

const CHECK_INTERVAL_MS = 3_600_000

let controller: UpdateController | null = null

export interface UpdateLinks {
  readonly tellPage: (status: UpdateStatus) => void
  /** Whether the application is already closing or quitting by itself. */
  readonly isExiting: () => boolean
}

/** Called once, when the window exists. */
export function initUpdateController(links: UpdateLinks): void {
  const installation = thisInstallation()
  const { version, isPackaged, platform } = installation
  const recovery = computeInstallRecovery(installation)
  const useVisibleInstaller = platform === 'win32' && recovery.reason === 'not-applied'
  controller = createUpdateController({
    ...links,
    version,
    isPackaged,
    recovery,
    useVisibleInstaller,
    log,
    recordFault,
    onDownloaded(update) {
      keepInstallRecords(installation, update, useVisibleInstaller ? 'visible' : 'silent')
      const body = `版本 ${update.version} 已下载，即将自动重启安装。`
      new Notification({ title: '岚帆更新已就绪', body }).show()
    },
  })
}

/** The update is installed even when these cannot be written; the next start then knows less about it. */
function keepInstallRecords(
  installation: Installation,
  update: UpdateDownloadedEvent,
  installer: InstallerKind,
): void {
  try {
    // The updater describes what it has downloaded in a file beside it.
    const description = readStateFile(join(dirname(update.downloadedFile), 'update-info.json'))
    writeInstallReceipt(stateFile.receipt(installation.userDataFolder), update.version, description)
  } catch (failure) {
    log.error('[update] 下载归属记录失败，升级后将保留安装包', failure)
  }
  try {
    recordInstallAttempt(installation, update.version, installer)
  } catch (failure) {
    log.error('[update] 安装尝试记录失败', failure)
  }
}

export function isQuittingForUpdate(): boolean {
  return controller?.isQuittingForUpdate() ?? false
}

/**
 * On Windows a downloaded update is installed as the application quits, and its installer ends an application that
 * was started meanwhile. So the installer itself has to start the new version. Answers whether it will.
 */
export function startsAfterInstall(): boolean {
  const install = process.platform === 'win32' ? controller?.pendingInstall() : null
  if (!install) return false
  app.once('will-quit', install)
  return true
}

/** What this start found out about the last install. */
export function installRecovery(): InstallRecovery {
  return controller?.recovery ?? { reason: null, downloadUrl: null }
}

export type UpdateChannel = Extract<keyof PageCalls, `app:update-${string}`>
type UpdateHandlers = {
  readonly [Channel in UpdateChannel]: () =>
    | PageCalls[Channel]['answer']
    | Promise<PageCalls[Channel]['answer']>
}

/** `answerPageCalls` refuses every caller but the page. */
export function registerUpdateHandlers(answerPageCalls: (handlers: UpdateHandlers) => void): void {
  const updates = controller
  if (!updates) throw new Error('The update controller has not been initialised')
  answerPageCalls({
    'app:update-check': () => updates.checkByHand(),
    'app:update-check-background': () => {
      updates.repeatNews()
      updates.checkForUpdatesIfDue()
    },
    'app:update-install-recovery': installRecovery,
    'app:update-download': () => updates.startDownload(),
  })
}

/** The last thing at start: from here on an installation keeps itself up to date. */
export async function runPostStartUpdateTasks(): Promise<void> {
  const installation = thisInstallation()
  const updates = controller
  if (!updates || !installation.isPackaged) return
  await cleanUpdaterCache(installation)
  const { autoUpdater } = await import('./updater')
  updates.takeUpdater(autoUpdater)
  void updates.checkForUpdatesNow()
  startPeriodicUpdateChecks(updates.checkForUpdatesIfDue)
}

async function cleanUpdaterCache(installation: Installation): Promise<void> {
  const { version, platform, userDataFolder } = installation
  try {
    const folder = updaterCacheFolder(installation)
    const receiptPath = stateFile.receipt(userDataFolder)
    const result = await cleanRedundantInstaller({ folder, receiptPath, version, platform })
    if (result.status === 'partial') log.warn('[update] 冗余安装包清理部分失败，下次启动重试', result)
    else log.info('[update] 冗余安装包清理', result)
  } catch (failure) {
    log.error('[update] 冗余安装包清理失败，下次启动重试', failure)
  }
}

function startPeriodicUpdateChecks(check: () => void): void {
  const timer = setInterval(check, CHECK_INTERVAL_MS)
  app.on('browser-window-focus', check)
  powerMonitor.on('resume', check)
  app.once('will-quit', () => {
    clearInterval(timer)
    app.removeListener('browser-window-focus', check)
    powerMonitor.removeListener('resume', check)
  })
}
