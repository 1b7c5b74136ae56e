import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { app, dialog, powerMonitor, session } from 'electron'
import type { UpdateStatus } from '@/shared/contracts/bridge/updates'
import { FEEDBACK_ID_LABEL } from '@/shared/contracts/ids/feedback-id'
import { redactText } from '@/shared/contracts/redaction/redact'
import { answerPageCalls } from '../channels/page-calls'
import { exportDiagnosticsArchive } from '../diagnostics/export'
import { hasCrashDialog, showMissingFilesDialog } from '../faults/crash-dialogs'
import { missingProgramFiles } from '../faults/program-files'
import { recordFault } from '../faults/record-fault'
import { systemFolder } from '../files/system-folder'
import { currentLogPath, log } from '../log/host-log'
import { installApplicationMenu } from '../menu/application-menu'
import { fixPinnedTaskbarShortcuts, setWindowsAppId } from '../menu/windows-shortcuts'
import { configuredApiOrigin, PACKAGED_ORIGIN_MESSAGE, resolveApiOrigin } from '../requests/api-origin'
import { setApiOrigin } from '../requests/api-requests'
import { thisInstallation } from '../updates/installation'
import { promptMoveToApplications } from '../updates/move-to-applications'
import {
  initUpdateController,
  isQuittingForUpdate,
  registerUpdateHandlers,
  runPostStartUpdateTasks,
  startsAfterInstall,
} from '../updates/updates'
import { registerAppProtocol } from '../window/app-scheme'
import { type ClosingHold, createMainWindow, getMainWindow, reopenPage } from '../window/main-window'
import { pushToPage } from '../window/page-push'
import { isDevelopmentRun } from '../window/run-origin'
import { installContentSecurityPolicy, installPermissionHandlers } from '../window/session-rules'
import { clearCachesOncePerVersion } from './cache-clearing'
import { createResumeWatcher } from './resume-watcher'

export interface Closing extends ClosingHold {
  readonly isExiting: () => boolean
}

/** Runs once, when the shell is ready. Nothing is awaited after the window: its page calls the host at once. */
export async function runReadySequence(closing: Closing): Promise<void> {
  if (!settleApiOrigin()) return
  installApplicationMenu(process.platform === 'darwin' ? 'mac' : 'windows', isDevelopmentRun)
  logVersionsAndFolders()
  if (await quitsWithoutItsFiles()) return

  installContentSecurityPolicy()
  installPermissionHandlers()
  if (isDevelopmentRun) showDevelopmentIcon()
  else registerAppProtocol()
  await clearOldCaches()
  if (await promptMoveToApplications(thisInstallation())) return
  if (!isDevelopmentRun) {
    setWindowsAppId()
    fixPinnedTaskbarShortcuts()
  }

  createMainWindow(closing)
  watchResume()
  app.on('second-instance', () => comeBack(closing))
  initUpdateController({ tellPage: tellPageOfUpdate, isExiting: closing.isExiting })
  registerUpdateHandlers(answerPageCalls)
  app.on('activate', () => {
    const window = getMainWindow()
    if (!window || window.webContents.isCrashed() || closing.isExiting()) comeBack(closing)
  })
  log.info(`desktop-main-ready version=${app.getVersion()}`)
  void runPostStartUpdateTasks()
}

/**
 * Takes what the start could not get over. A process without a window would do nothing but end every later start, so it
 * leaves. What keeps the window away can keep the log away, too: the box itself has to tell support why.
 */
export function endFailedStart(failure: unknown): void {
  const feedbackId = recordFault(failure)
  if (getMainWindow()) return
  const reason = redactText(failure instanceof Error ? failure.message : String(failure))
  const advice = '请重新启动电脑再试一次。如果还是打不开，请把这个窗口的截图发给客服。'
  dialog.showErrorBox('岚帆没能启动', `${advice}\n\n${reason}\n\n${FEEDBACK_ID_LABEL}：${feedbackId}`)
  app.exit(1)
}

function tellPageOfUpdate(status: UpdateStatus): void {
  const window = getMainWindow()
  if (window) pushToPage(window, 'app:update-status', status)
}

function settleApiOrigin(): boolean {
  try {
    const origin = resolveApiOrigin(configuredApiOrigin(app.isPackaged), app.isPackaged)
    setApiOrigin(origin)
    // To a server without HTTP/2 there are six connections, which calls on a dead line would hold for up to a minute.
    app.commandLine.appendSwitch('ignore-connections-limit', new URL(origin).hostname)
    return true
  } catch (failure) {
    const reason = failure instanceof Error ? failure.message : ''
    dialog.showErrorBox('桌面 API 地址配置错误', reason || PACKAGED_ORIGIN_MESSAGE)
    app.quit()
    return false
  }
}

function logVersionsAndFolders(): void {
  const system = [process.platform, process.getSystemVersion(), process.arch].join(' ')
  log.info('应用启动', { version: app.getVersion(), system })
  log.info('崩溃转储目录', systemFolder('crashDumps'))
  log.info('本地日志文件', currentLogPath())
}

/** Security software sometimes removes files of an installation. Then the learner is told why nothing works. */
async function quitsWithoutItsFiles(): Promise<boolean> {
  const missing = missingProgramFiles()
  if (missing.length === 0) return false
  const feedbackId = recordFault(new Error(`程序文件缺失：${missing.join('、')}`))
  await showMissingFilesDialog(feedbackId, exportDiagnosticsArchive)
  app.quit()
  return true
}

/** Only macOS has a dock; a package brings its icon along. */
function showDevelopmentIcon(): void {
  const icon = join(app.getAppPath(), 'build', 'icon.png')
  if (process.platform === 'darwin' && existsSync(icon)) app.dock?.setIcon(icon)
}

async function clearOldCaches(): Promise<void> {
  const marker = join(app.getPath('userData'), 'http-disk-cache-cleared-version')
  try {
    await clearCachesOncePerVersion(session.defaultSession, marker, app.getVersion())
  } catch (failure) {
    log.error('清 HTTP/编译缓存失败，下次启动重试', failure)
  }
}

function watchResume(): void {
  const watcher = createResumeWatcher(powerMonitor, (reason) => {
    log.info('电脑已唤醒', { reason })
    const window = getMainWindow()
    if (window) pushToPage(window, 'app:system-resumed')
  })
  watcher.start()
  app.once('quit', () => watcher.stop())
}

let startsAnew = false

/** Whoever starts the application again gets its window, even when it is about to leave. */
function comeBack(closing: Closing): void {
  if (closing.isExiting()) {
    // An update starts the new version by itself.
    if (startsAnew || isQuittingForUpdate()) return
    startsAnew = true
    if (!startsAfterInstall()) app.relaunch()
    app.quit()
    return
  }
  const window = getMainWindow()
  if (!window) {
    createMainWindow(closing)
    return
  }
  if (window.webContents.isCrashed() && !hasCrashDialog(window)) reopenPage(window)
  if (window.isMinimized()) window.restore()
  window.show()
  window.focus()
}
