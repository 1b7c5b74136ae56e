import { readdirSync } from 'node:fs'
import { join, win32 } from 'node:path'
import { app, type BrowserWindow, shell } from 'electron'
import { log } from '../log/host-log'

/** A program started from the taskbar has no terminal to write to. */
const START_SWITCH = '--no-stdio-init'

/** The id that the installer gives to the entry in the start menu. */
const APP_ID = 'com.quorvane.app'

/** Windows shows notifications only of programs that it finds in the start menu by their id. */
export function setWindowsAppId(): void {
  if (process.platform === 'win32') app.setAppUserModelId(APP_ID)
}

/** Tells Windows what to pin when a learner pins the window to the taskbar. */
export function setWindowsAppDetails(window: BrowserWindow): void {
  if (process.platform !== 'win32') return
  const executable = app.getPath('exe')
  try {
    window.setAppDetails({
      appId: APP_ID,
      appIconPath: executable,
      relaunchCommand: `"${executable}" ${START_SWITCH}`,
      relaunchDisplayName: '岚帆',
    })
  } catch (failure) {
    log.warn('窗口重启命令设置失败', failure)
  }
}

const samePlace = (first: string, second: string): boolean =>
  win32.normalize(first).toLowerCase() === win32.normalize(second).toLowerCase()

/** A shortcut that was pinned before the switch existed starts the program without it. */
export function fixPinnedTaskbarShortcuts(): void {
  const { APPDATA } = process.env
  if (process.platform !== 'win32' || !APPDATA) return
  const folder = join(APPDATA, 'Microsoft', 'Internet Explorer', 'Quick Launch', 'User Pinned', 'TaskBar')
  for (const name of shortcutsIn(folder)) {
    try {
      fixShortcut(join(folder, name), name)
    } catch (failure) {
      const error = failure instanceof Error ? failure.message : String(failure)
      log.warn('任务栏固定项读取或改写失败', { name, error })
    }
  }
}

function shortcutsIn(folder: string): string[] {
  try {
    return readdirSync(folder).filter((name) => /\.lnk$/i.test(name))
  } catch {
    return []
  }
}

function fixShortcut(path: string, name: string): void {
  const { target, args = '' } = shell.readShortcutLink(path)
  if (!samePlace(target, app.getPath('exe')) || args.split(/\s+/).includes(START_SWITCH)) return
  const repaired = `${args.trim()} ${START_SWITCH}`.trimStart()
  const written = shell.writeShortcutLink(path, 'update', { target, args: repaired })
  log.info('任务栏固定项补启动参数', { name, written })
}
