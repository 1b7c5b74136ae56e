import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { app, dialog, powerMonitor, session } from 'electron'
import { currentLogPath, log } from '../log/host-log'
import { configuredApiOrigin, PACKAGED_ORIGIN_MESSAGE, resolveApiOrigin } from '../requests/api-origin'
import { setApiOrigin } from '../requests/api-requests'
import { registerAppProtocol } from '../window/app-scheme'
import { type ClosingHold, createMainWindow, getMainWindow } from '../window/main-window'
import { pushToPage } from '../window/page-push'
import { isDevelopmentMode } from '../window/run-origin'
import { installContentSecurityPolicy, installPermissionHandlers } from '../window/session-rules'
import { clearCachesOncePerVersion } from './cache-clearing'
import { createResumeWatcher } from './resume-watcher'

/** Runs once, when the shell is ready. From the window on nothing may wait: its page calls the host at once. */
export async function runReadySequence(closing: ClosingHold): Promise<void> {
  if (!settleApiOrigin()) return
  logSurroundings()

  installContentSecurityPolicy()
  installPermissionHandlers()
  if (isDevelopmentMode) showDevelopmentIcon()
  else registerAppProtocol()
  await clearOldCaches()

  createMainWindow(closing)
  watchResume()
  app.on('second-instance', () => showWindow(closing))
  app.on('activate', () => {
    if (!getMainWindow()) createMainWindow(closing)
  })
  log.info(`desktop-main-ready version=${app.getVersion()}`)
}

function settleApiOrigin(): boolean {
  try {
    setApiOrigin(resolveApiOrigin(configuredApiOrigin(app.isPackaged), app.isPackaged))
    return true
  } catch (failure) {
    const reason = failure instanceof Error ? failure.message : ''
    dialog.showErrorBox('桌面 API 地址配置错误', reason || PACKAGED_ORIGIN_MESSAGE)
    app.quit()
    return false
  }
}

function logSurroundings(): void {
  const system = [process.platform, process.getSystemVersion(), process.arch].join(' ')
  log.info('应用启动', { version: app.getVersion(), system })
  log.info('崩溃转储目录', app.getPath('crashDumps'))
  log.info('本地日志文件', currentLogPath())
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

/** Starting the application again brings back the window that it has. */
function showWindow(closing: ClosingHold): void {
  const window = getMainWindow()
  if (!window) {
    createMainWindow(closing)
    return
  }
  if (window.isMinimized()) window.restore()
  window.show()
  window.focus()
}
