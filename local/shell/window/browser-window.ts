/*
 * Presents a Chromium process, steered through its devtools, as Electron's `BrowserWindow`. The
 * constructor announces the window at once while the browser opens in the background; `#do` holds
 * actions back until `#open` resolves, `#frame` keeps bounds and state, and `#watch` turns the
 * browser's events into the window's. Closing runs from `close`, which the host may refuse,
 * through `destroy`, which ends the browser, to `#closed`, which clears the shared `current`. Only
 * then can another window be created, and its browser waits for the previous one to end.
 */
import { EventEmitter } from 'node:events'
import type { BrowserWindow as ElectronWindow, Rectangle } from 'electron'
import { app } from '../system/app'
import { nativeTheme } from '../system/native-theme'
import { isDriven, settings } from '../system/settings'
import { shellEvent } from '../system/shell-event'
import { applyTheme, type OpenWindow, openWindow, paintBackground } from './open-window'
import { pageOpened } from './session'
import { LocalWebContents } from './web-contents'
import { type FrameEvent, WindowFrame } from './window-frame'

/**
 * Through `implements`, the compiler holds the class to Electron's signatures for these calls.
 */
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

/**
 * Visibility and focus are kept here as the host and the page report them; minimised, maximised
 * and full screen are read from `#frame`.
 */
export class BrowserWindow extends EventEmitter<Record<string, unknown[]>> implements WindowCalls {
  readonly webContents: LocalWebContents
  readonly #open: Promise<OpenWindow>
  readonly #frame: WindowFrame
  #title: string
  /**
   * What the host asked for; `isVisible` also considers whether the window is minimised.
   */
  #isVisible: boolean
  #hasFocus = false
  #isDestroyed = false
  /**
   * Set while the browser is still ending; `#isDestroyed` follows in `#closed`.
   */
  #isClosing = false

  constructor(options: WindowOptions = {}) {
    super()
    if (!app.isReady()) throw new Error('Cannot create BrowserWindow before app is ready')
    if (current) throw new Error('The local shell shows one window at a time')
    const { width = 800, height = 600, minWidth = 0, minHeight = 0, show = true } = options
    const { title = app.name, backgroundColor = '#ffffff', webPreferences } = options
    this.#title = title
    this.#isVisible = show
    const bridgePath = webPreferences?.preload
    const bridge = bridgePath ? { path: bridgePath, holdsClose: !settings.isHeadless } : null
    this.webContents = new LocalWebContents(bridge)
    // Set before the events below, so that their listeners already find the window through
    // `getAllWindows`.
    current = this
    app.windowOpened(this)
    app.emit('browser-window-created', shellEvent({}), this)
    app.emit('web-contents-created', shellEvent({}), this.webContents)

    // The minimum wins over the wanted size: a width of 800 with a `minWidth` of 1000 opens at
    // 1000.
    const size = { width: Math.max(width, minWidth), height: Math.max(height, minHeight) }
    this.#open = lastBrowserEnded.then(() =>
      openWindow({ ...size, title, backgroundColor }, this.webContents),
    )
    const minimum = { width: minWidth, height: minHeight }
    this.#frame = new WindowFrame(this.#open, { x: 10, y: 10, ...size }, minimum, (event) =>
      this.#tellOfFrame(event),
    )
    this.#open.then(
      (open) => this.#watch(open),
      (failure: unknown) => {
        console.error('The window did not open:', failure)
        app.exit(1)
      },
    )
  }

  /**
   * Stays pending until the window has opened, and rejects if it does not open.
   */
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
    // `nativeTheme` outlives the window, and its listener would go on theming a page that is gone.
    this.once('closed', () => nativeTheme.off('updated', followTheme))
    // Tells the host of a window created with `show: false` that there is something to show; a
    // visible window has no use for it.
    this.webContents.news.on('paint', () => {
      if (!this.#isVisible) this.emit('ready-to-show')
    })
    this.webContents.news.on('focus', (hasFocus) => this.#setFocus(hasFocus))
    this.webContents.news.on('resize', () => {
      // A hidden window is minimised without the host's knowing.
      if (this.#isVisible) this.#frame.read().catch(() => undefined)
    })

    // The browser's session speaks of other targets as well, hence the comparison with `targetId`.
    browser.on('Target.targetCrashed', (crash) => {
      if (crash.targetId !== targetId) return
      const reason = crash.status === 'oom' ? 'oom' : crash.status === 'killed' ? 'killed' : 'crashed'
      const details = { reason, exitCode: crash.errorCode }
      this.webContents.crash(reason, crash.errorCode)
      app.emit('render-process-gone', shellEvent({}), this.webContents, details)
    })
    browser.on('Target.targetDestroyed', (gone) => {
      if (gone.targetId !== targetId) return
      // The window's state is cleared without waiting for the browser. When `ended` resolves
      // later, the second call to `#closed` does nothing.
      this.#closed()
      void chromium.end()
    })
    page.on('Page.javascriptDialogOpening', ({ type }) => {
      // Chromium asks this when a person closes the window, but also when the page goes elsewhere.
      if (type !== 'beforeunload') return
      // If the page may not go, the dialog is declined, which keeps the page, and the question
      // goes to the host through `close`.
      const mayGo = this.webContents.takesLeave()
      page.tell('Page.handleJavaScriptDialog', { accept: mayGo })
      if (!mayGo) this.close()
    })
    // Also completes a `destroy`, unless the target's end was heard of first.
    void chromium.ended.then(({ isClean }) => {
      // Without its browser the host would be a process that nobody sees.
      if (isClean) this.#closed()
      else process.exit(1)
    })
  }

  #alive(): void {
    if (this.#isDestroyed) throw new TypeError('Object has been destroyed')
  }

  /** What is asked of the window before it is open is done in order as soon as it is. */
  #do(action: (open: OpenWindow) => Promise<unknown>): void {
    this.#alive()
    // Callbacks of one promise start in the order in which they were added, but none waits for the
    // one before to finish. Failures are dropped, as the callers get no promise to hear of them.
    this.#open.then(action).catch(() => undefined)
  }

  close(): void {
    this.#alive()
    // `emit` runs its listeners before it returns, so an objection counts only if it is made
    // during the call, not after an `await`.
    const event = shellEvent({})
    this.emit('close', event)
    if (event.defaultPrevented) app.closeRefused()
    else this.destroy()
  }

  /** Closes the window without asking the host or the page. */
  destroy(): void {
    if (this.#isDestroyed || this.#isClosing) return
    this.#isClosing = true
    // `closed` does not come from here but once the browser has gone. If the window never opened
    // or the ending fails, nothing else would report it, so `#closed` is called directly.
    this.#open.then(({ chromium }) => chromium.end()).catch(() => this.#closed())
  }

  /**
   * Several paths lead here, and the first one wins, so `closed` is emitted once. The state and
   * `current` change before that event, so a listener may already create the next window.
   */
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
    // Sent even when the window already counts as visible, to bring it forward; the event below
    // comes only with a change.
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
    // Changed before the focus goes, so that a `blur` listener already finds the window hidden.
    this.#isVisible = false
    this.#setFocus(false)
    this.emit('hide')
  }

  focus(): void {
    this.#do(async ({ page }) => {
      await page.send('Page.bringToFront', {})
      // Looked at after the wait, since the window may have been hidden in the meantime.
      if (this.#isVisible) this.#setFocus(true)
    })
  }

  blur(): void {
    this.#alive()
    this.#setFocus(false)
  }

  /**
   * News from the page and the host's own calls meet here. Repeats are dropped, so `focus` and
   * `blur` alternate even when both sides report the same change.
   */
  #setFocus(hasFocus: boolean): void {
    if (this.#isDestroyed || this.#hasFocus === hasFocus) return
    this.#hasFocus = hasFocus
    const name = hasFocus ? 'focus' : 'blur'
    this.emit(name)
    app.emit(`browser-window-${name}`, shellEvent({}), this)
  }

  minimize(): void {
    this.#alive()
    this.#frame.enter('minimized')
  }

  restore(): void {
    this.#alive()
    this.#frame.restore()
  }

  maximize(): void {
    this.#alive()
    // Maximising brings a hidden window into view, so it counts as visible from here on.
    this.#isVisible = true
    this.#frame.enter('maximized')
  }

  unmaximize(): void {
    // Does nothing in other states, so a full-screen window stays as it is; `isMaximized` also
    // throws for a destroyed one.
    if (this.isMaximized()) this.#frame.enter('normal')
  }

  setFullScreen(isFullScreen: boolean): void {
    this.#alive()
    this.#frame.enter(isFullScreen ? 'fullscreen' : 'normal')
  }

  #tellOfFrame(event: FrameEvent): void {
    if (this.#isDestroyed) return
    // The host hears `blur` before `minimize`.
    if (event === 'minimize') this.#setFocus(false)
    this.emit(event)
  }

  isVisible(): boolean {
    this.#alive()
    // Minimising leaves `#isVisible` alone, so a restored window is visible again without a call
    // to `show`.
    return this.#isVisible && this.#frame.state !== 'minimized'
  }

  isFocused(): boolean {
    this.#alive()
    return this.#hasFocus
  }

  isMinimized(): boolean {
    this.#alive()
    return this.#frame.state === 'minimized'
  }

  isMaximized(): boolean {
    this.#alive()
    return this.#frame.state === 'maximized'
  }

  isFullScreen(): boolean {
    this.#alive()
    return this.#frame.state === 'fullscreen'
  }

  /**
   * Does without `#alive`, because this question must have an answer after the window is
   * destroyed.
   */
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
    // A copy, so that a caller who changes it does not change the frame's own bounds.
    return { ...this.#frame.bounds }
  }

  setBounds(bounds: Partial<Rectangle>): void {
    this.#alive()
    const { webContents } = this
    // A zoomed page keeps the size that was right when it was zoomed, so it is zoomed again.
    void this.#frame.resize(bounds).then(() => webContents.setZoomLevel(webContents.getZoomLevel()))
  }

  openDevTools(): void {
    this.#do(({ chromium, targetId }) => chromium.browser.send('Target.openDevTools', { targetId }))
  }

  /**
   * Accepted so that the host can call it, but nothing is done with the details.
   */
  setAppDetails(): void {
    this.#alive()
  }
}

/** Any other browser on this computer can show the window, and use it. */
function tellWhereToLook(address: string, targetId: string): void {
  // The inspector's `ws` parameter takes an address without a scheme: `host:9222` and target `T1`
  // give `host:9222/devtools/page/T1`.
  const page = `${address}/devtools/page/${targetId}`
  process.stdout.write(
    `没有显示器，窗口可以在浏览器里查看和操作：http://${address}/devtools/inspector.html?ws=${page}\n`,
  )
}
