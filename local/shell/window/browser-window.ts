import { EventEmitter } from 'node:events'
import type { BrowserWindow as ElectronWindow, Rectangle } from 'electron'
import { app } from '../system/app'
import { nativeTheme } from '../system/native-theme'
import { isDriven, settings } from '../system/settings'
import { shellEvent } from '../system/shell-event'
import type { WindowState } from './devtools-commands'
import { applyTheme, type OpenWindow, openWindow, paintBackground, readBounds } from './open-window'
import { pageOpened } from './session'
import { LocalWebContents } from './web-contents'

type WindowCalls = Pick<
  ElectronWindow,
  | 'show'
  | 'hide'
  | 'focus'
  | 'close'
  | 'destroy'
  | 'minimize'
  | 'restore'
  | 'maximize'
  | 'unmaximize'
  | 'setFullScreen'
  | 'isVisible'
  | 'isFocused'
  | 'isMinimized'
  | 'isMaximized'
  | 'isFullScreen'
  | 'isDestroyed'
  | 'setTitle'
  | 'getTitle'
  | 'setBackgroundColor'
  | 'getBounds'
  | 'setBounds'
  | 'setAppDetails'
>

type WindowOptions = Pick<
  Electron.BrowserWindowConstructorOptions,
  | 'show'
  | 'width'
  | 'height'
  | 'minWidth'
  | 'minHeight'
  | 'title'
  | 'backgroundColor'
  | 'titleBarStyle'
  | 'titleBarOverlay'
  | 'trafficLightPosition'
  | 'webPreferences'
>

/** The window that is open; this shell shows one at a time. */
let current: BrowserWindow | null = null

/** A new browser can only take over the learner's data once the one before has let go of it. */
let lastBrowserEnded: Promise<unknown> = Promise.resolve()

export class BrowserWindow extends EventEmitter<Record<string, unknown[]>> implements WindowCalls {
  readonly webContents: LocalWebContents
  readonly #open: Promise<OpenWindow>
  readonly #minimum: { readonly width: number; readonly height: number }
  #bounds: Rectangle
  #state: WindowState = 'normal'
  /** What the last event said of it. */
  #toldState: WindowState = 'normal'
  #wasMaximized = false
  #isChanging = false
  #stateBeforeMinimized: WindowState = 'normal'
  #title: string
  #isVisible: boolean
  #hasFocus = false
  #isDestroyed = false
  #isClosing = false

  constructor(options: WindowOptions = {}) {
    super()
    if (!app.isReady()) throw new Error('Cannot create BrowserWindow before app is ready')
    if (current) throw new Error('The local shell shows one window at a time')
    const { width = 800, height = 600, minWidth = 0, minHeight = 0, show = true } = options
    const { title = app.name, backgroundColor = '#ffffff', webPreferences } = options
    this.#minimum = { width: minWidth, height: minHeight }
    this.#bounds = { x: 10, y: 10, width: Math.max(width, minWidth), height: Math.max(height, minHeight) }
    this.#title = title
    this.#isVisible = show
    const bridgePath = webPreferences?.preload
    const bridge = bridgePath ? { path: bridgePath, holdsClose: !settings.isHeadless } : null
    this.webContents = new LocalWebContents(bridge)
    current = this
    app.windowOpened(this)
    app.emit('browser-window-created', shellEvent({}), this)
    app.emit('web-contents-created', shellEvent({}), this.webContents)

    const look = { ...this.#bounds, title, backgroundColor }
    this.#open = lastBrowserEnded.then(() => openWindow(look, this.webContents))
    this.#open.then(
      (open) => this.#watch(open),
      (failure: unknown) => {
        console.error('The window did not open:', failure)
        app.exit(1)
      },
    )
  }

  get debugAddress(): Promise<string> {
    return this.#open.then(({ chromium }) => chromium.debugAddress)
  }

  get browserProcess(): Promise<number> {
    return this.#open.then(({ chromium }) => chromium.pid)
  }

  static getAllWindows(): BrowserWindow[] {
    return current ? [current] : []
  }

  static getFocusedWindow(): BrowserWindow | null {
    return current?.isFocused() ? current : null
  }

  static fromWebContents(contents: unknown): BrowserWindow | null {
    return current && current.webContents === contents ? current : null
  }

  #watch({ chromium, page, targetId }: OpenWindow): void {
    const { browser } = chromium
    pageOpened(page)
    app.finishBeforeExit(chromium.ended)
    lastBrowserEnded = chromium.ended
    if (settings.isHeadless && !isDriven) {
      void chromium.debugAddress.then((address) => tellWhereToLook(address, targetId))
    }

    const followTheme = (): void => applyTheme(page)
    nativeTheme.on('updated', followTheme)
    this.once('closed', () => nativeTheme.off('updated', followTheme))
    this.webContents.news.on('paint', () => {
      if (!this.#isVisible) this.emit('ready-to-show')
    })
    this.webContents.news.on('focus', (hasFocus) => this.#setFocus(hasFocus))
    this.webContents.news.on('resize', () => void this.#readState())

    browser.on('Target.targetCrashed', (crash) => {
      if (crash.targetId !== targetId) return
      const reason = crash.status === 'oom' ? 'oom' : crash.status === 'killed' ? 'killed' : 'crashed'
      const details = { reason, exitCode: crash.errorCode }
      this.webContents.crash(reason, crash.errorCode)
      app.emit('render-process-gone', shellEvent({}), this.webContents, details)
    })
    browser.on('Target.targetDestroyed', (gone) => {
      if (gone.targetId !== targetId) return
      this.#closed()
      void chromium.end()
    })
    page.on('Page.javascriptDialogOpening', ({ type }) => {
      // Chromium asks this when a person closes the window, but also when the page goes elsewhere.
      if (type !== 'beforeunload') return
      const mayGo = this.webContents.takesLeave()
      page.tell('Page.handleJavaScriptDialog', { accept: mayGo })
      if (!mayGo) this.close()
    })
    void chromium.ended.then(({ isClean }) => {
      // Without its browser the host would be a process that nobody sees.
      if (isClean) this.#closed()
      else process.exit(1)
    })
  }

  #alive(): void {
    if (this.#isDestroyed) throw new TypeError('Object has been destroyed')
  }

  /** Things asked of the window before it is open happen, in order, as soon as it is. */
  #do(action: (open: OpenWindow) => Promise<unknown>): void {
    this.#alive()
    this.#open.then(action).catch(() => undefined)
  }

  close(): void {
    this.#alive()
    const event = shellEvent({})
    this.emit('close', event)
    if (event.defaultPrevented) app.closeRefused()
    else this.destroy()
  }

  /** Asks nobody. */
  destroy(): void {
    if (this.#isDestroyed || this.#isClosing) return
    this.#isClosing = true
    this.#open.then(({ chromium }) => chromium.end()).catch(() => this.#closed())
  }

  #closed(): void {
    if (this.#isDestroyed) return
    this.#isDestroyed = true
    this.#isVisible = false
    this.#hasFocus = false
    current = null
    pageOpened(null)
    this.webContents.destroy()
    this.emit('closed')
    app.windowClosed(this)
  }

  loadURL(address: string): Promise<void> {
    this.#alive()
    return this.webContents.loadURL(address)
  }

  show(): void {
    this.#do(({ page }) => page.send('Page.bringToFront', {}))
    if (this.#isVisible) return
    this.#isVisible = true
    this.emit('show')
  }

  /** Chromium can put its window out of sight only by minimising it; `show` brings it back. */
  hide(): void {
    this.#do(({ chromium, windowId }) =>
      chromium.browser.send('Browser.setWindowBounds', { windowId, bounds: { windowState: 'minimized' } }),
    )
    if (!this.#isVisible) return
    this.#isVisible = false
    this.#setFocus(false)
    this.emit('hide')
  }

  focus(): void {
    this.#do(async ({ page }) => {
      await page.send('Page.bringToFront', {})
      if (this.#isVisible) this.#setFocus(true)
    })
  }

  blur(): void {
    this.#alive()
    this.#setFocus(false)
  }

  #setFocus(hasFocus: boolean): void {
    if (this.#isDestroyed || this.#hasFocus === hasFocus) return
    this.#hasFocus = hasFocus
    const name = hasFocus ? 'focus' : 'blur'
    this.emit(name)
    app.emit(`browser-window-${name}`, shellEvent({}), this)
  }

  minimize(): void {
    this.#stateBeforeMinimized = this.#state === 'minimized' ? this.#stateBeforeMinimized : this.#state
    this.#setState('minimized')
  }

  restore(): void {
    if (this.#state === 'minimized') this.#setState(this.#stateBeforeMinimized)
    else this.unmaximize()
  }

  maximize(): void {
    this.#isVisible = true
    this.#setState('maximized')
  }

  unmaximize(): void {
    if (this.#state === 'maximized') this.#setState('normal')
  }

  setFullScreen(isFullScreen: boolean): void {
    this.#setState(isFullScreen ? 'fullscreen' : 'normal')
  }

  #setState(state: WindowState): void {
    this.#state = state
    this.#do(async ({ chromium, windowId }) => {
      this.#isChanging = true
      // Chromium changes between two special states only by way of the normal one.
      for (const windowState of new Set<WindowState>(['normal', state])) {
        await chromium.browser.send('Browser.setWindowBounds', { windowId, bounds: { windowState } })
      }
      this.#isChanging = false
      this.#tellState(state)
    })
  }

  /** A person may have used the buttons of the window's own frame. */
  async #readState(): Promise<void> {
    const {
      left = 0,
      top = 0,
      width = 0,
      height = 0,
      windowState = 'normal',
    } = await readBounds(await this.#open)
    if (this.#isChanging || !this.#isVisible) return
    if (windowState === 'normal') this.#bounds = { x: left, y: top, width, height }
    this.#state = windowState
    this.#tellState(windowState)
  }

  #tellState(state: WindowState): void {
    const before = this.#toldState
    if (state === before || this.#isDestroyed) return
    this.#toldState = state
    if (state === 'minimized') {
      this.#setFocus(false)
      this.emit('minimize')
      return
    }
    if (before === 'minimized') this.emit('restore')
    if (before === 'fullscreen') this.emit('leave-full-screen')
    if (state === 'fullscreen') this.emit('enter-full-screen')
    const wasMaximized = before === 'maximized' || (before === 'minimized' && this.#wasMaximized)
    const isMaximized = state === 'maximized'
    if (isMaximized !== wasMaximized) this.emit(isMaximized ? 'maximize' : 'unmaximize')
    this.#wasMaximized = isMaximized
  }

  isVisible(): boolean {
    this.#alive()
    return this.#isVisible && this.#state !== 'minimized'
  }

  isFocused(): boolean {
    this.#alive()
    return this.#hasFocus
  }

  isMinimized(): boolean {
    this.#alive()
    return this.#state === 'minimized'
  }

  isMaximized(): boolean {
    this.#alive()
    return this.#state === 'maximized'
  }

  isFullScreen(): boolean {
    this.#alive()
    return this.#state === 'fullscreen'
  }

  isDestroyed = (): boolean => this.#isDestroyed

  /** The page's own title replaces it. */
  setTitle(title: string): void {
    this.#alive()
    this.#title = title
  }

  getTitle(): string {
    this.#alive()
    return this.#title
  }

  setBackgroundColor(color: string): void {
    this.#do(async ({ page }) => paintBackground(page, color))
  }

  getBounds(): Rectangle {
    this.#alive()
    return { ...this.#bounds }
  }

  setBounds(bounds: Partial<Rectangle>): void {
    const { x, y, width, height } = { ...this.#bounds, ...bounds }
    this.#bounds = {
      x,
      y,
      width: Math.max(width, this.#minimum.width),
      height: Math.max(height, this.#minimum.height),
    }
    const { x: left, y: top, ...size } = this.#bounds
    this.#do(async ({ chromium, windowId }) => {
      await chromium.browser.send('Browser.setWindowBounds', { windowId, bounds: { left, top, ...size } })
      this.webContents.setZoomLevel(this.webContents.getZoomLevel())
    })
  }

  openDevTools(): void {
    this.#do(({ chromium, targetId }) => chromium.browser.send('Target.openDevTools', { targetId }))
  }

  setAppDetails(): void {
    this.#alive()
  }
}

/** Any other browser on this computer can show the window, and use it. */
function tellWhereToLook(address: string, targetId: string): void {
  const page = `${address}/devtools/page/${targetId}`
  process.stdout.write(
    `没有显示器，窗口可以在浏览器里查看和操作：http://${address}/devtools/inspector.html?ws=${page}\n`,
  )
}
