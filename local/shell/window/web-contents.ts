import { randomUUID } from 'node:crypto'
import { EventEmitter } from 'node:events'
import { readFileSync } from 'node:fs'
import type { WebContents, WebFrameMain, WindowOpenHandlerResponse } from 'electron'
import { isDriven } from '../system/settings'
import { shellEvent } from '../system/shell-event'
import { consoleText } from './console-text'
import type { Messages } from './devtools-commands'
import type { DevtoolsSession } from './devtools-pipe'
import { ipcMain } from './ipc-main'
import { loadError } from './load-errors'
import { watchRequests } from './page-requests'
import { type DoorNames, pageSideScript } from './page-side'
import { toHostAddress, toPageAddress } from './schemes'
import { packValue, unpackValue } from './wire-values'

const BRIDGE_WORLD = 'shell'

const byteText = {
  encode: (bytes: Uint8Array) =>
    Buffer.from(bytes.buffer, bytes.byteOffset, bytes.byteLength).toString('base64'),
  decode: (text: string) => new Uint8Array(Buffer.from(text, 'base64')),
}

type Frame = Pick<WebFrameMain, 'url'>

/** Another process may number its contexts alike: only the same object is the same context. */
interface Context {
  readonly id: number
}
type WindowOpenHandler = (details: { readonly url: string }) => WindowOpenHandlerResponse

/** Calls in which a page only tells how it stands. */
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

export interface PagePreferences {
  readonly preload?: string
  /** Lets the browser ask before a person closes its window. */
  readonly holdsClose: boolean
}

/** A push that went to the page, kept for whoever drives this process. */
export interface Push {
  readonly channel: string
  readonly args: readonly unknown[]
}

export class LocalWebContents extends EventEmitter<Record<string, unknown[]>> implements ContentsCalls {
  readonly mainFrame: Frame
  readonly pushes: Push[] = []
  readonly news = new EventEmitter<PageNews>()
  readonly #preferences: PagePreferences
  readonly #door: DoorNames = { page: randomUUID(), bridge: randomUUID() }
  readonly #session: Promise<DevtoolsSession>
  #announceSession: (session: DevtoolsSession) => void = () => undefined
  #address = ''
  #frameId = ''
  /** The isolated context of the document that is shown; null while there is none. */
  #context: Context | null = null
  /** The address that the host itself has asked for. */
  #ownLoad: string | null = null
  /** The load whose failure is told already, before Chromium shows its error page. */
  #failedLoad: string | null = null
  /** The page has asked for another document, and Chromium may now ask it whether it can go. */
  #isLeaving = false
  #zoomLevel = 0
  #hasPainted = false
  #isCrashed = false
  #isDestroyed = false
  #windowOpenHandler: WindowOpenHandler | null = null

  constructor(preferences: PagePreferences) {
    super()
    this.#preferences = preferences
    this.#session = new Promise((resolve) => {
      this.#announceSession = resolve
    })
    const contents = this
    this.mainFrame = {
      get url() {
        return contents.#address
      },
    }
  }

  /** Everything is in place before the first document of the host is asked for. */
  async attach(session: DevtoolsSession, frameId: string): Promise<void> {
    this.#frameId = frameId
    this.#listen(session)
    const isMainFrame = (id: string): boolean => id === frameId
    await Promise.all([
      session.send('Page.enable', {}),
      session.send('Runtime.enable', {}),
      session.send('Log.enable', {}),
      session.send('Page.setLifecycleEventsEnabled', { enabled: true }),
      session.send('Runtime.addBinding', { name: 'shellCall', executionContextName: BRIDGE_WORLD }),
      session.send('Page.addScriptToEvaluateOnNewDocument', {
        source: `if (window === window.top) ${pageSideScript(this.#door)}`,
      }),
      session.send('Page.addScriptToEvaluateOnNewDocument', {
        source: this.#bridgeScript(),
        worldName: BRIDGE_WORLD,
      }),
      watchRequests(session, { isMainFrame, mayLoad: (address) => this.#mayLoad(address) }),
    ])
    this.#announceSession(session)
  }

  #bridgeScript(): string {
    const { preload, holdsClose } = this.#preferences
    if (!preload) return ';'
    let script: string
    try {
      script = readFileSync(preload, 'utf8')
    } catch (failure) {
      queueMicrotask(() => this.emit('preload-error', shellEvent({}), preload, failure))
      return ';'
    }
    const { platform, arch } = process
    const laidReady = [{ platform, arch, type: 'renderer', sandboxed: true }, this.#door, holdsClose]
    return `if (window === window.top) {
      try {
        (function (process, shellDoor, shellHoldsClose) {${script}
        })(${laidReady.map((value) => JSON.stringify(value)).join()})
      } catch (failure) {
        console.error('Unable to load preload script: ' + ${JSON.stringify(preload)})
        shellCall(JSON.stringify(['preload-error', String(failure?.stack ?? failure)]))
      }
    }`
  }

  #listen(session: DevtoolsSession): void {
    session.on('Page.frameNavigated', ({ frame }) => {
      if (frame.id !== this.#frameId) return
      this.#isCrashed = false
      this.#hasPainted = false
      this.#isLeaving = false
      // The empty page that the window opened with is nothing to go back to.
      if (this.#address === '') session.tell('Page.resetNavigationHistory', {})
      this.#address = toHostAddress(frame.unreachableUrl ?? frame.url)
      const isNews = frame.unreachableUrl !== undefined && this.#failedLoad !== this.#address
      this.#failedLoad = null
      if (isNews) this.#failLoad('net::ERR_FAILED', this.#address)
    })
    session.on('Page.frameRequestedNavigation', ({ frameId, disposition }) => {
      if (frameId === this.#frameId && disposition === 'currentTab') this.#isLeaving = true
    })
    session.on('Page.navigatedWithinDocument', ({ frameId, url }) => {
      if (frameId === this.#frameId) this.#address = toHostAddress(url)
    })
    session.on('Page.lifecycleEvent', ({ frameId, name }) => {
      if (frameId !== this.#frameId || name !== 'firstPaint' || this.#hasPainted) return
      this.#hasPainted = true
      if (this.#context !== null) this.news.emit('paint')
    })
    session.on('Page.loadEventFired', () => {
      if (this.#context !== null) this.emit('did-finish-load')
    })
    session.on('Page.windowOpen', ({ url }) => this.#askForWindow(url))

    session.on('Runtime.executionContextCreated', ({ context }) => {
      const isBridge = context.name === BRIDGE_WORLD && context.auxData?.frameId === this.#frameId
      if (isBridge) this.#context = { id: context.id }
    })
    session.on('Runtime.executionContextDestroyed', ({ executionContextId }) => {
      if (this.#context?.id === executionContextId) this.#context = null
    })
    session.on('Runtime.executionContextsCleared', () => {
      this.#context = null
    })
    session.on('Runtime.bindingCalled', (call) => this.#hearPage(call))

    session.on('Runtime.consoleAPICalled', ({ type, args, stackTrace }) => {
      const levels: Readonly<Record<string, string>> = { warning: 'warning', error: 'error', debug: 'debug' }
      const { url = '', lineNumber = 0 } = stackTrace?.callFrames[0] ?? {}
      this.#hearConsole(levels[type] ?? 'info', consoleText(args), url, lineNumber + 1)
    })
    session.on('Runtime.exceptionThrown', ({ exceptionDetails }) => {
      const { text, exception, url, lineNumber } = exceptionDetails
      const message = exception ? `${text} ${consoleText([exception])}` : text
      this.#hearConsole('error', message, url ?? '', lineNumber + 1)
    })
    session.on('Log.entryAdded', ({ entry }) => {
      const level = entry.level === 'verbose' ? 'debug' : entry.level
      this.#hearConsole(level, entry.text, entry.url ?? '', entry.lineNumber ?? 0)
    })
  }

  #hearConsole(level: string, message: string, url: string, lineNumber: number): void {
    const sourceId = toHostAddress(url)
    const frame = this.mainFrame
    this.emit('console-message', shellEvent({ level, message, lineNumber, sourceId, frame }))
  }

  #hearPage({ payload, executionContextId }: Messages['Runtime.bindingCalled']): void {
    const [kind, ...facts] = JSON.parse(payload)
    const caller = this.#context?.id === executionContextId ? this.#context : { id: executionContextId }
    const unpackAll = (args: never[]): unknown[] => args.map((arg) => unpackValue(arg, byteText))
    switch (kind) {
      case 'invoke': {
        const [id, channel, args] = facts
        const call = this.#pageCall(caller)
        ipcMain.answer(call, channel, unpackAll(args)).then(
          (answer) => this.#answerPage(caller, id, channel, answer),
          (failure: Error) => this.#tellPage('thrown', [id, failure.message], caller),
        )
        break
      }
      case 'send':
        ipcMain.emit(facts[0], this.#pageCall(caller), ...unpackAll(facts[1]))
        break
      case 'open':
        this.#askForWindow(facts[0])
        break
      case 'navigate':
        if (this.#mayLoad(toHostAddress(facts[0])) && toPageAddress(facts[0]) !== facts[0]) {
          void this.loadURL(facts[0]).catch(() => undefined)
        }
        break
      case 'preload-error':
        this.emit('preload-error', shellEvent({}), this.#preferences.preload, new Error(facts[0]))
        break
      case 'focus':
        this.news.emit('focus', facts[0])
        break
      case 'resize':
        this.news.emit('resize')
    }
  }

  /** The first argument of the host's handlers: who calls. */
  #pageCall(context: Context): object {
    const contents = this
    return shellEvent({
      type: 'frame',
      processId: 1,
      frameId: 1,
      sender: this,
      /** Null once the document that made the call is gone. */
      get senderFrame() {
        return contents.#context === context ? contents.mainFrame : null
      },
    })
  }

  #answerPage(context: Context, id: number, channel: string, answer: unknown): void {
    try {
      this.#tellPage('kept', [id, answer], context)
    } catch (failure) {
      this.#tellPage('thrown', [id, `Error invoking remote method '${channel}': ${failure}`], context)
    }
  }

  #tellPage(kind: 'kept' | 'thrown' | 'push', values: readonly unknown[], context: Context | null): void {
    if (context === null || context !== this.#context) return
    const text = JSON.stringify(packValue(values, byteText))
    const expression = `shellAnswer('${kind}', ${JSON.stringify(text)})`
    this.#tellSession('Runtime.evaluate', { expression, contextId: context.id })
  }

  readonly #tellSession: DevtoolsSession['tell'] = (name, params) => {
    void this.#session.then((session) => session.tell(name, params))
  }

  #askForWindow(address: string): void {
    const answer = this.#windowOpenHandler?.({ url: toHostAddress(address) })
    if (answer?.action === 'allow') throw new Error('The local shell opens no second window for a page')
  }

  /** Whether the page is on its way to another document; asked once for each. */
  takesLeave(): boolean {
    const isLeaving = this.#isLeaving || this.#ownLoad !== null
    this.#isLeaving = false
    return isLeaving
  }

  /** The host's own loads are not asked about. */
  #mayLoad(address: string): boolean {
    if (this.#ownLoad === address) return true
    const navigation = shellEvent({
      url: address,
      isSameDocument: false,
      isMainFrame: true,
      frame: this.mainFrame,
    })
    this.emit('will-navigate', navigation, address)
    this.#isLeaving = false
    return !navigation.defaultPrevented
  }

  #failLoad(text: string, address: string): void {
    const { code, errno } = loadError(text)
    this.emit('did-fail-load', shellEvent({}), errno, code, address, true, 1, 1)
  }

  async loadURL(address: string): Promise<void> {
    const session = await this.#session
    const loaded = new Promise<void>((resolve) => this.once('did-finish-load', () => resolve()))
    const own = new URL(address).href
    this.#ownLoad = own
    try {
      const { errorText } = await session.send('Page.navigate', { url: toPageAddress(own) })
      if (errorText) {
        this.#failedLoad = own
        this.#failLoad(errorText, own)
        const { code, errno } = loadError(errorText)
        throw Object.assign(new Error(`${code} (${errno}) loading '${own}'`), { code, errno, url: own })
      }
    } finally {
      this.#ownLoad = null
    }
    await loaded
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
    this.#tellPage('push', [channel, ...args], this.#context)
  }

  reload(): void {
    this.#reload(false)
  }

  reloadIgnoringCache(): void {
    this.#reload(true)
  }

  #reload(ignoreCache: boolean): void {
    this.#ownLoad = this.#address
    void this.#session
      .then((session) => session.send('Page.reload', { ignoreCache }))
      .catch(() => undefined)
      .finally(() => {
        this.#ownLoad = null
      })
  }

  getZoomLevel = (): number => this.#zoomLevel

  /** A larger picture of a smaller page, for which all its rules for narrow windows hold. */
  setZoomLevel(level: number): void {
    if (level === 0 && this.#zoomLevel === 0) return
    this.#zoomLevel = level
    void this.#session
      .then(async (session) => {
        await session.send('Emulation.clearDeviceMetricsOverride', {})
        if (level === 0) return
        const expression = '[innerWidth, innerHeight]'
        const { result } = await session.send('Runtime.evaluate', { expression, returnByValue: true })
        const [width = 0, height = 0] = result.value as number[]
        const factor = 1.2 ** level
        await session.send('Emulation.setDeviceMetricsOverride', {
          width: Math.round(width / factor),
          height: Math.round(height / factor),
          deviceScaleFactor: factor,
          mobile: false,
        })
      })
      .catch(() => undefined)
  }

  forcefullyCrashRenderer(): void {
    this.#tellSession('Page.crash', {})
  }

  #edit(command: string): void {
    this.#tellSession('Input.dispatchKeyEvent', { type: 'rawKeyDown', commands: [command] })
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
    this.#isCrashed = true
    this.#context = null
    this.emit('render-process-gone', shellEvent({}), { reason, exitCode })
  }

  destroy(): void {
    this.#isDestroyed = true
    this.#context = null
    this.emit('destroyed')
  }
}
