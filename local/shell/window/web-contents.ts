/*
 * Plays the part of Electron's web contents for one page that is driven through DevTools. `attach`
 * connects the bridge, the load listeners, the console and the request rules, and then resolves
 * the session promise on which loads, reloads, zoom and edits wait. Page events keep the address
 * and the load flags current and become the events the host knows. Before a document loads,
 * `#mayLoad` asks the host, except for loads started from here, which `#ownLoad` marks.
 */
import { EventEmitter } from 'node:events'
import type { WebContents, WindowOpenHandlerResponse } from 'electron'
import { isDriven } from '../system/settings'
import { shellEvent } from '../system/shell-event'
import { BridgeLink, type Caller } from './bridge-link'
import { type BridgeScript, installBridgeScript } from './bridge-script'
import type { DevtoolsSession } from './devtools-pipe'
import { loadError } from './load-errors'
import { listenToConsole } from './page-console'
import { watchRequests } from './page-requests'
import { fillPageStorage } from './page-storage'
import { toHostAddress, toPageAddress } from './schemes'

type WindowOpenHandler = (details: { readonly url: string }) => WindowOpenHandlerResponse

/** What the window itself wants to know of its page. */
export interface PageNews {
  focus: [hasFocus: boolean]
  resize: []
  paint: []
}

type ContentsCalls = Pick<
  WebContents,
  | 'getURL'
  | 'isDestroyed'
  | 'isCrashed'
  | 'send'
  | 'reload'
  | 'reloadIgnoringCache'
  | 'getZoomLevel'
  | 'setZoomLevel'
  | 'forcefullyCrashRenderer'
  | 'undo'
  | 'redo'
  | 'cut'
  | 'copy'
  | 'paste'
  | 'pasteAndMatchStyle'
  | 'delete'
  | 'selectAll'
>

/** A push that went to the page, kept for whoever drives this process. */
export interface Push {
  readonly channel: string
  readonly args: readonly unknown[]
}

const withoutFragment = (address: string): string => address.replace(/#.*/s, '')

export class LocalWebContents
  extends EventEmitter<Record<string, unknown[]>>
  implements ContentsCalls, Caller
{
  readonly mainFrame: Caller['mainFrame']
  /**
   * Filled only while the process is driven, in the order of sending; nothing in this class
   * empties it.
   */
  readonly pushes: Push[] = []
  /**
   * A separate emitter, so the window's own events do not mix with those the host listens for.
   */
  readonly news = new EventEmitter<PageNews>()
  readonly #bridge: BridgeScript | null
  readonly #link = new BridgeLink(this)
  readonly #session: Promise<DevtoolsSession>
  #announceSession: (session: DevtoolsSession) => void = () => undefined
  /**
   * Empty until the host's first document has arrived; the listeners below use that to ignore the
   * starting page.
   */
  #address = ''
  /** The address that the host itself has asked for. */
  #ownLoad: string | null = null
  /** The load whose failure has been reported already, before Chromium shows its error page. */
  #failedLoad: string | null = null
  /** The page has asked for another document, and Chromium may now ask it whether it can go. */
  #isLeaving = false
  /**
   * Chromium's error page fires a load event too, and this keeps it from being reported as a
   * finished load.
   */
  #showsError = false
  #zoomLevel = 0
  #isCrashed = false
  #isDestroyed = false
  #windowOpenHandler: WindowOpenHandler | null = null

  constructor(bridge: BridgeScript | null) {
    super()
    this.#bridge = bridge
    // A promise runs its function at once, so the real resolver is in place before the constructor
    // ends.
    this.#session = new Promise((resolve) => {
      this.#announceSession = resolve
    })
    // Inside the getter `this` is the frame object, so the arrow function carries the contents'
    // own `this`. A frame handed out earlier still shows the current address.
    const addressNow = (): string => this.#address
    this.mainFrame = {
      get url() {
        return addressNow()
      },
    }
  }

  /** Everything is in place before the first document of the host is asked for. */
  async attach(session: DevtoolsSession, frameId: string): Promise<void> {
    // Listeners are registered before the domains are enabled, because events may follow as soon
    // as that happens.
    this.#link.attach(session, frameId)
    this.#watchLoads(session, frameId)
    listenToConsole(session, ({ url, ...line }) => {
      const frame = this.mainFrame
      this.emit('console-message', shellEvent({ ...line, sourceId: toHostAddress(url), frame }))
    })
    await Promise.all([
      session.send('Page.enable', {}),
      session.send('Runtime.enable', {}),
      // A console line needs only the place that it came from. A longer stack would slow down every new Error.
      session.send('Runtime.setMaxCallStackSizeToCapture', { size: 1 }),
      session.send('Log.enable', {}),
      session.send('Page.setLifecycleEventsEnabled', { enabled: true }),
      this.#installBridge(session),
      fillPageStorage(session),
      watchRequests(session, {
        isMainFrame: (id) => id === frameId,
        mayLoad: (address) => this.#mayLoad(address),
      }),
    ])
    // Releases `loadURL` and whatever `#do` has queued. If a step above fails, `attach` rejects
    // and they go on waiting.
    this.#announceSession(session)
  }

  async #installBridge(session: DevtoolsSession): Promise<void> {
    if (!this.#bridge) return
    try {
      await installBridgeScript(session, this.#bridge)
    } catch (failure) {
      // A failed bridge is reported as an event and not thrown, so the page can still be attached
      // without it.
      this.emit('preload-error', shellEvent({}), this.#bridge.path, failure)
    }
  }

  #watchLoads(session: DevtoolsSession, frameId: string): void {
    session.on('Page.frameNavigated', ({ frame }) => {
      const isFirstEmptyPage = frame.url.startsWith('data:')
      if (frame.id !== frameId || isFirstEmptyPage) return
      // There is nothing to go back to from the host's first page.
      if (this.#address === '') session.tell('Page.resetNavigationHistory', {})
      // On an error page `url` is Chromium's own; `unreachableUrl` holds the address that was
      // wanted, and that is what the host should see.
      this.#address = toHostAddress(frame.unreachableUrl ?? frame.url)
      this.#isCrashed = false
      this.#isLeaving = false
      this.#showsError = frame.unreachableUrl !== undefined
      // `loadURL` reports its own failures and notes the address, so the error page that follows
      // is passed over. Other failures, such as a link that leads nowhere, are reported here.
      if (this.#showsError && this.#failedLoad !== this.#address)
        this.#failLoad('net::ERR_FAILED', this.#address)
      this.#failedLoad = null
    })
    session.on('Page.navigatedWithinDocument', (navigation) => {
      // A new fragment or a history entry changes the address but loads no document, so the load
      // flags stay as they are.
      if (navigation.frameId === frameId) this.#address = toHostAddress(navigation.url)
    })
    session.on('Page.frameRequestedNavigation', (navigation) => {
      if (navigation.frameId === frameId && navigation.disposition === 'currentTab') this.#isLeaving = true
    })
    session.on('Page.lifecycleEvent', ({ name, frameId: id }) => {
      // The first empty page paints as well, but the address is still empty then and the window is
      // not told.
      if (id === frameId && name === 'firstPaint' && this.#address !== '') this.news.emit('paint')
    })
    session.on('Page.loadEventFired', () => {
      if (this.#address !== '' && !this.#showsError) this.emit('did-finish-load')
    })
    session.on('Page.windowOpen', ({ url }) => this.#askForWindow(url))
  }

  /**
   * Takes the notes that the isolated script posts about the page itself; kinds not listed have no
   * effect. The fact is converted or compared strictly because its type is unknown.
   */
  hearPage(kind: string, fact: unknown): void {
    if (kind === 'open') this.#askForWindow(String(fact))
    else if (kind === 'navigate') this.#leaveForOwnScheme(String(fact))
    else if (kind === 'focus') this.news.emit('focus', fact === true)
    else if (kind === 'resize') this.news.emit('resize')
    else if (kind === 'preload-error') {
      this.emit('preload-error', shellEvent({}), this.#bridge?.path, new Error(String(fact)))
    }
  }

  #askForWindow(address: string): void {
    // The host's handler may open the address elsewhere and deny the window. Without a handler,
    // nothing happens.
    const answer = this.#windowOpenHandler?.({ url: toHostAddress(address) })
    if (answer?.action === 'allow') throw new Error('The local shell opens no second window for a page')
  }

  /** Of the schemes that Chromium does not know, only the host's own lead anywhere. */
  #leaveForOwnScheme(address: string): void {
    // `toPageAddress` returns an address unchanged unless its scheme is registered, so a
    // difference marks one of the host's own.
    const isOwn = toPageAddress(address) !== address
    // The host is asked first, so it hears of foreign schemes such as `mailto:` too. The load then
    // counts as its own and is not asked about twice; a failed navigation has been announced by
    // event, so the rejection is dropped.
    if (this.#mayLoad(address) && isOwn) this.loadURL(address).catch(() => undefined)
  }

  /** Whether the page is on its way to another document; asked once for each. */
  takesLeave(): boolean {
    // A load by the host counts as leaving until its command has been answered.
    const isLeaving = this.#isLeaving || this.#ownLoad !== null
    this.#isLeaving = false
    return isLeaving
  }

  /** The host's own loads are not asked about. */
  #mayLoad(address: string): boolean {
    if (this.#ownLoad === withoutFragment(address)) return true
    const frame = this.mainFrame
    // Listeners run during `emit`, so a call to `preventDefault` is already visible when the
    // result is read.
    const navigation = shellEvent({ url: address, isSameDocument: false, isMainFrame: true, frame })
    this.emit('will-navigate', navigation, address)
    // The question is settled either way; a mark left behind would make a later `takesLeave`
    // answer true for a page that stays.
    this.#isLeaving = false
    return !navigation.defaultPrevented
  }

  #failLoad(text: string, address: string): void {
    const { code, errno } = loadError(text)
    // After the address come Electron's isMainFrame, frameProcessId and frameRoutingId, the last
    // two with fixed values.
    this.emit('did-fail-load', shellEvent({}), errno, code, address, true, 1, 1)
  }

  async loadURL(address: string): Promise<void> {
    const { href } = new URL(address)
    const session = await this.#session
    // Listening starts before the navigation, so a very quick load is not missed.
    const loaded = new Promise<void>((resolve) => this.once('did-finish-load', () => resolve()))
    const { errorText } = await this.#loadUnasked(href, () =>
      session.send('Page.navigate', { url: toPageAddress(href) }),
    )
    if (!errorText) return loaded
    // Noted before the event goes out, so the error page is recognised as reported when it
    // arrives.
    this.#failedLoad = href
    this.#failLoad(errorText, href)
    const { code, errno } = loadError(errorText)
    throw Object.assign(new Error(`${code} (${errno}) loading '${href}'`), { code, errno, url: href })
  }

  async #loadUnasked<Result>(address: string, load: () => Promise<Result>): Promise<Result> {
    this.#ownLoad = withoutFragment(address)
    try {
      return await load()
    } finally {
      // Cleared even when the command fails; otherwise the page could later go to this address
      // without the host being asked.
      this.#ownLoad = null
    }
  }

  setWindowOpenHandler(handler: WindowOpenHandler): void {
    this.#windowOpenHandler = handler
  }

  getURL = (): string => this.#address
  isDestroyed = (): boolean => this.#isDestroyed
  isCrashed = (): boolean => this.#isCrashed

  send(channel: string, ...args: unknown[]): void {
    if (this.#isDestroyed) throw new TypeError('Object has been destroyed')
    if (isDriven) this.pushes.push({ channel, args })
    this.#link.push(channel, args)
  }

  reload = (): void => this.#reload(false)
  reloadIgnoringCache = (): void => this.#reload(true)

  #reload(ignoreCache: boolean): void {
    // A reload requests the document again, so it is marked as the host's own and raises no
    // `will-navigate`.
    this.#do((session) =>
      this.#loadUnasked(this.#address, () => session.send('Page.reload', { ignoreCache })),
    )
  }

  /** The page may be gone before it can be done. */
  #do(action: (session: DevtoolsSession) => Promise<unknown>): void {
    // Actions called before the page is attached wait here and start in the order of their calls.
    this.#session.then(action).catch(() => undefined)
  }

  getZoomLevel = (): number => this.#zoomLevel

  /** A larger picture of a smaller page, for which all its rules for narrow windows hold. */
  setZoomLevel(level: number): void {
    if (level === 0 && this.#zoomLevel === 0) return
    // Stored at once, so `getZoomLevel` gives the new level before the page has changed.
    this.#zoomLevel = level
    this.#do(async (session) => {
      // The old override has to go first, or the size measured below would be that of the already
      // zoomed page.
      await session.send('Emulation.clearDeviceMetricsOverride', {})
      if (level === 0) return
      const expression = '[innerWidth, innerHeight]'
      const { result } = await session.send('Runtime.evaluate', { expression, returnByValue: true })
      const [width = 0, height = 0] = result.value as number[]
      // Level 1 gives 1.2, so a window of 1200 by 900 is laid out as 1000 by 750 and drawn 1.2
      // times larger. Level -1 gives about 0.83 and a layout of 1440 by 1080.
      const factor = 1.2 ** level
      await session.send('Emulation.setDeviceMetricsOverride', {
        width: Math.round(width / factor),
        height: Math.round(height / factor),
        deviceScaleFactor: factor,
        mobile: false,
      })
    })
  }

  forcefullyCrashRenderer(): void {
    this.#do((session) => session.send('Page.crash', {}))
  }

  #edit(command: string): void {
    // The event names no key and inserts no text; the editing command attached to it does the
    // work.
    this.#do((session) => session.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', commands: [command] }))
  }

  undo = (): void => this.#edit('Undo')
  redo = (): void => this.#edit('Redo')
  cut = (): void => this.#edit('Cut')
  copy = (): void => this.#edit('Copy')
  paste = (): void => this.#edit('Paste')
  pasteAndMatchStyle = (): void => this.#edit('PasteAndMatchStyle')
  delete = (): void => this.#edit('Delete')
  selectAll = (): void => this.#edit('SelectAll')

  crash(reason: string, exitCode: number): void {
    // Set before the event, so its listeners already see `isCrashed` as true. The next document in
    // the main frame resets it.
    this.#isCrashed = true
    this.#link.forgetPage()
    this.emit('render-process-gone', shellEvent({}), { reason, exitCode })
  }

  destroy(): void {
    // From here on `send` throws, even for listeners of the event below.
    this.#isDestroyed = true
    this.#link.forgetPage()
    this.emit('destroyed')
  }
}
