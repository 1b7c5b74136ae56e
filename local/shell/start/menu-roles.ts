/*
 * Carries out the menu items that name a role instead of bringing their own action. A table maps a
 * role to a call on the window or on its page, and performRole picks the entry.
 */
import { app } from '../system/app'
import type { MenuItem } from '../system/menu'
import type { BrowserWindow } from '../window/browser-window'

type Role = NonNullable<MenuItem['role']>

/** What the system does for a menu item that names a role instead of an action. */
const roles: Partial<Record<Role, (window: BrowserWindow) => void>> = {
  close: (window) => window.close(),
  minimize: (window) => window.minimize(),
  // Works as a switch: a second use brings the window back to its former size.
  zoom: (window) => (window.isMaximized() ? window.unmaximize() : window.maximize()),
  togglefullscreen: (window) => window.setFullScreen(!window.isFullScreen()),
  hide: (window) => window.hide(),
  unhide: (window) => window.show(),
  front: (window) => window.show(),
  reload: ({ webContents }) => webContents.reload(),
  forceReload: ({ webContents }) => webContents.reloadIgnoringCache(),
  toggleDevTools: (window) => window.openDevTools(),
  resetZoom: ({ webContents }) => webContents.setZoomLevel(0),
  // Each use moves the level by half a step, so two steps in and two out end where they began.
  zoomIn: ({ webContents }) => webContents.setZoomLevel(webContents.getZoomLevel() + 0.5),
  zoomOut: ({ webContents }) => webContents.setZoomLevel(webContents.getZoomLevel() - 0.5),
  undo: ({ webContents }) => webContents.undo(),
  redo: ({ webContents }) => webContents.redo(),
  cut: ({ webContents }) => webContents.cut(),
  copy: ({ webContents }) => webContents.copy(),
  paste: ({ webContents }) => webContents.paste(),
  pasteAndMatchStyle: ({ webContents }) => webContents.pasteAndMatchStyle(),
  delete: ({ webContents }) => webContents.delete(),
  selectAll: ({ webContents }) => webContents.selectAll(),
}

/**
 * Quitting is handled apart from the table because it must work with no window open. Other roles
 * do nothing without a window, and a role missing from the table is passed over silently.
 */
export function performRole(role: Role, window: BrowserWindow | null): void {
  if (role === 'quit') app.quit()
  else if (window) roles[role]?.(window)
}
