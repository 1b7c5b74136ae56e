import type { BrowserWindow } from 'electron'
import { isWindowControlAction, isWindowTheme } from '@/shared/contracts/bridge/window'
import { tokenColorHex } from './colors'

/** Keeps the window behind the page in the page's colours, so that a resize shows no bright edge. */
export function applyWindowTheme(window: BrowserWindow | null, theme: unknown): void {
  if (isWindowTheme(theme)) window?.setBackgroundColor(tokenColorHex('--background', theme))
}

export function performWindowControl(window: BrowserWindow | null, action: unknown): void {
  if (!window || !isWindowControlAction(action)) return
  if (action === 'minimize') window.minimize()
  else if (action === 'close') window.close()
  else if (window.isMaximized()) window.unmaximize()
  else window.maximize()
}
