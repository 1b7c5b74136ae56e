import { join } from 'node:path'
import { BrowserWindow, type Event, nativeTheme, shell } from 'electron'
import { log } from '@/host/log/host-log'
import { copyPageLine } from '@/host/log/page-lines'
import { setWindowsAppDetails } from '@/host/menu/windows-shortcuts'
import { tokenFixedPx } from '@/shared/contracts/tokens/accessors'
import { tokenColorHex } from './colors'
import { isExternalHttpLink, mayNavigateTo } from './page-addresses'
import { pushToPage } from './page-push'
import { isDevelopmentRun, pageBaseUrl } from './run-origin'

let mainWindow: BrowserWindow | null = null

/** The one window; null before the first and after it has closed. */
export function getMainWindow(): BrowserWindow | null {
  return mainWindow
}

export interface ClosingHold {
  /** May cancel the close until the page has settled its work. */
  holdClose(window: BrowserWindow, event: Event): void
  pageGone(): void
  windowClosed(): void
}

export function createMainWindow(closing: ClosingHold): BrowserWindow {
  const window = new BrowserWindow({
    show: false,
    width: tokenFixedPx('--window-default-width'),
    height: tokenFixedPx('--window-default-height'),
    minWidth: tokenFixedPx('--window-min-width'),
    minHeight: tokenFixedPx('--window-min-height'),
    backgroundColor: tokenColorHex('--background', nativeTheme.shouldUseDarkColors ? 'dark' : 'light'),
    ...titleBar(),
    webPreferences: {
      preload: join(import.meta.dirname, 'bridge.cjs'),
      contextIsolation: true,
      nodeIntegration: false,
      sandbox: true,
      webSecurity: true,
      devTools: isDevelopmentRun,
      // Otherwise the compiled scripts are kept only once they have been used often.
      v8CacheOptions: 'bypassHeatCheck',
    },
  })

  if (!isDevelopmentRun) setWindowsAppDetails(window)
  showOnceLoaded(window)
  window.on('maximize', () => pushToPage(window, 'app:window-maximized-changed', true))
  window.on('unmaximize', () => pushToPage(window, 'app:window-maximized-changed', false))
  window.on('close', (event) => closing.holdClose(window, event))
  window.on('closed', () => {
    mainWindow = null
    closing.windowClosed()
  })

  window.webContents.on('render-process-gone', () => closing.pageGone())
  window.webContents.on('console-message', ({ message }) => copyPageLine(message))
  keepOnPage(window)

  loadFirstPage(window)
  mainWindow = window
  return window
}

function loadFirstPage(window: BrowserWindow): void {
  // A failed load is logged by its own event.
  window.loadURL(new URL('/', pageBaseUrl).href).catch(() => undefined)
}

/** Loads the page again after its process has ended. One that ended before it had an address has nothing to reload. */
export function reopenPage(window: BrowserWindow): void {
  if (window.webContents.getURL()) window.webContents.reload()
  else loadFirstPage(window)
}

/** A page that fails to load may never be ready; without a window, the learner would see nothing happen. */
function showOnceLoaded(window: BrowserWindow): void {
  let isShown = false
  const show = (): void => {
    if (isShown) return
    isShown = true
    window.show()
    window.focus()
  }
  window.once('ready-to-show', show)
  window.webContents.once('did-fail-load', show)
  window.webContents.once('render-process-gone', show)
}

/** The page draws the title bar; on macOS the system keeps its three buttons in it. */
function titleBar(): Electron.BrowserWindowConstructorOptions {
  if (process.platform !== 'darwin') return { titleBarStyle: 'hidden' }
  return {
    titleBarStyle: 'hiddenInset',
    titleBarOverlay: { height: tokenFixedPx('--window-chrome-height') },
    trafficLightPosition: {
      x: tokenFixedPx('--titlebar-macos-traffic-light-x'),
      y: tokenFixedPx('--titlebar-macos-traffic-light-y'),
    },
  }
}

/** No second window, no other site in this one: web links open in the learner's browser. */
function keepOnPage(window: BrowserWindow): void {
  const openOutside = (address: string): void => {
    if (!isExternalHttpLink(address)) return
    shell.openExternal(address).catch((error: unknown) => log.warn('外部链接没有打开', error))
  }
  window.webContents.setWindowOpenHandler(({ url }) => {
    openOutside(url)
    return { action: 'deny' }
  })
  window.webContents.on('will-navigate', (event) => {
    if (mayNavigateTo(event.url, pageBaseUrl)) return
    event.preventDefault()
    openOutside(event.url)
  })
}
