/** The part of Chromium's DevTools protocol that this shell speaks. */

type Nothing = Record<string, never>

export type WindowState = 'normal' | 'minimized' | 'maximized' | 'fullscreen'

/**
 * Fields left out stay as they are. Chromium refuses a state other than `normal` together with a
 * position or size, so such a change takes two commands.
 */
export interface WindowBounds {
  readonly left?: number
  readonly top?: number
  readonly width?: number
  readonly height?: number
  readonly windowState?: WindowState
}

/**
 * A list of pairs rather than a record, because a name such as `Set-Cookie` may occur several
 * times and each entry must stay separate.
 */
export interface HeaderEntry {
  readonly name: string
  readonly value: string
}

/**
 * In `urlPattern` a `*` stands for any run of characters and a `?` for exactly one. Without
 * `resourceType` every kind of resource matches, and without `requestStage` the pause comes before
 * the request is sent.
 */
export interface RequestPattern {
  readonly urlPattern: string
  readonly resourceType?: 'Document'
  readonly requestStage?: 'Request' | 'Response'
}

/**
 * A JavaScript value as the protocol describes it. Which fields are filled depends on the value,
 * so readers such as `consoleText` must try them in order.
 */
export interface RemoteValue {
  readonly type: string
  readonly subtype?: string
  readonly value?: unknown
  /**
   * Holds what JSON cannot carry, as text: `NaN`, `-0`, `Infinity` or a bigint such as `10n`.
   * `value` is then missing, so this has to be looked at first.
   */
  readonly unserializableValue?: string
  readonly description?: string
}

/**
 * The request stands still until a `Fetch` command with its `requestId` continues, fails or
 * fulfils it; a handler that returns without one leaves the page loading.
 */
export interface PausedRequest {
  readonly requestId: string
  readonly frameId: string
  readonly resourceType: string
  readonly request: {
    readonly url: string
    readonly method: string
    readonly headers: Readonly<Record<string, string>>
    /**
     * Each `bytes` is base64, so a body has to be decoded piece by piece before the pieces are
     * joined.
     */
    readonly postDataEntries?: readonly { readonly bytes?: string }[]
  }
  /** Present when this request follows from a redirect. */
  readonly redirectedRequestId?: string
  /** Present once the request has failed. */
  readonly responseErrorReason?: string
  /** Present once the server has answered. */
  readonly responseStatusCode?: number
  readonly responseStatusText?: string
  readonly responseHeaders?: readonly HeaderEntry[]
}

/**
 * `firstPage` goes by `type` and `browserContextId` to tell the browser's own pages from other
 * targets.
 */
interface TargetInfo {
  readonly targetId: string
  readonly type: string
  readonly url: string
  /** Missing for what lies outside of this browser. */
  readonly browserContextId?: string
}

/**
 * With a `worldName` the script runs in an isolated world of that name, which shares the document
 * but not the page's globals; without one it runs among the page's own scripts.
 */
interface Script {
  readonly source: string
  readonly worldName?: string
}

/** Each command: what it takes, what it answers. */
export interface Commands {
  'Browser.close': [Nothing, Nothing]
  'Browser.getWindowForTarget': [
    { targetId: string },
    { readonly windowId: number; readonly bounds: WindowBounds },
  ]
  'Browser.getWindowBounds': [{ windowId: number }, { readonly bounds: WindowBounds }]
  'Browser.setWindowBounds': [{ windowId: number; bounds: WindowBounds }, Nothing]
  'Browser.setPermission': [
    { permission: { name: string; sysex?: boolean }; setting: 'granted' | 'denied' },
    Nothing,
  ]
  'Target.setDiscoverTargets': [{ discover: boolean }, Nothing]
  'Target.attachToTarget': [{ targetId: string; flatten: true }, { readonly sessionId: string }]
  'Target.closeTarget': [{ targetId: string }, Nothing]
  'Target.openDevTools': [{ targetId: string }, Nothing]
  'Page.enable': [Nothing, Nothing]
  'Page.setLifecycleEventsEnabled': [{ enabled: boolean }, Nothing]
  'Page.addScriptToEvaluateOnNewDocument': [Script, Nothing]
  'Page.navigate': [{ url: string }, { readonly errorText?: string }]
  'Page.reload': [{ ignoreCache: boolean }, Nothing]
  'Page.resetNavigationHistory': [Nothing, Nothing]
  'Page.bringToFront': [Nothing, Nothing]
  'Page.crash': [Nothing, Nothing]
  'Page.handleJavaScriptDialog': [{ accept: boolean }, Nothing]
  'Runtime.enable': [Nothing, Nothing]
  'Runtime.setMaxCallStackSizeToCapture': [{ size: number }, Nothing]
  'Runtime.addBinding': [{ name: string; executionContextName?: string }, Nothing]
  'Runtime.evaluate': [
    { expression: string; uniqueContextId?: string; returnByValue?: boolean },
    { readonly result: RemoteValue },
  ]
  'Log.enable': [Nothing, Nothing]
  'Network.clearBrowserCache': [Nothing, Nothing]
  'Storage.clearDataForOrigin': [{ origin: string; storageTypes: string }, Nothing]
  'Fetch.enable': [{ patterns: readonly RequestPattern[] }, Nothing]
  'Fetch.continueRequest': [{ requestId: string; url?: string }, Nothing]
  'Fetch.continueResponse': [
    {
      /**
       * With the id alone the response goes on just as the server sent it.
       */
      requestId: string
      responseCode?: number
      responsePhrase?: string
      responseHeaders?: readonly HeaderEntry[]
    },
    Nothing,
  ]
  'Fetch.failRequest': [{ requestId: string; errorReason: 'Failed' | 'Aborted' }, Nothing]
  'Fetch.fulfillRequest': [
    {
      requestId: string
      responseCode: number
      responsePhrase?: string
      responseHeaders: readonly HeaderEntry[]
      /**
       * Base64, even when the content is plain text.
       */
      body: string
    },
    Nothing,
  ]
  'Emulation.setEmulatedMedia': [{ features: readonly { name: string; value: string }[] }, Nothing]
  'Emulation.setDefaultBackgroundColorOverride': [
    { color: { r: number; g: number; b: number; a: number } },
    Nothing,
  ]
  'Emulation.setDeviceMetricsOverride': [
    { width: number; height: number; deviceScaleFactor: number; mobile: boolean },
    Nothing,
  ]
  'Emulation.clearDeviceMetricsOverride': [Nothing, Nothing]
  'Input.dispatchKeyEvent': [{ type: 'rawKeyDown'; commands: readonly string[] }, Nothing]
}

/**
 * Ties each event name to its facts, so that `DevtoolsSession.on` can type its listeners. Nothing
 * compares these shapes with what arrives at run time.
 */
export interface Messages {
  'Target.targetCreated': { readonly targetInfo: TargetInfo }
  'Target.targetDestroyed': { readonly targetId: string }
  'Target.targetCrashed': {
    readonly targetId: string
    readonly status: string
    readonly errorCode: number
  }
  'Page.frameNavigated': {
    readonly frame: {
      readonly id: string
      /**
       * Missing for the main frame, which is how it is told from embedded ones.
       */
      readonly parentId?: string
      readonly url: string
      /**
       * Set when the frame shows an error page: the address that could not be loaded.
       */
      readonly unreachableUrl?: string
    }
  }
  'Page.navigatedWithinDocument': { readonly frameId: string; readonly url: string }
  'Page.frameRequestedNavigation': {
    readonly frameId: string
    readonly url: string
    readonly disposition: string
  }
  'Page.windowOpen': { readonly url: string }
  'Page.loadEventFired': object
  'Page.lifecycleEvent': { readonly frameId: string; readonly name: string }
  'Page.javascriptDialogOpening': { readonly type: string }
  'Runtime.executionContextCreated': {
    readonly context: {
      readonly id: number
      /**
       * The value for `uniqueContextId` in `Runtime.evaluate`. The numeric `id` can occur again in
       * another renderer process, but it is the one that destruction and binding events name.
       */
      readonly uniqueId: string
      readonly name: string
      readonly auxData?: { readonly frameId?: string }
    }
  }
  'Runtime.executionContextDestroyed': { readonly executionContextId: number }
  'Runtime.executionContextsCleared': object
  'Runtime.bindingCalled': {
    readonly name: string
    /**
     * A binding takes one string, so anything richer has to be packed by the page, as the dialogs
     * do with JSON.
     */
    readonly payload: string
    readonly executionContextId: number
  }
  'Runtime.consoleAPICalled': {
    readonly type: string
    readonly args: readonly RemoteValue[]
    readonly stackTrace?: {
      readonly callFrames: readonly { readonly url: string; readonly lineNumber: number }[]
    }
  }
  'Runtime.exceptionThrown': {
    readonly exceptionDetails: {
      /**
       * Often no more than `Uncaught`; the message itself is then in the description of
       * `exception`.
       */
      readonly text: string
      readonly exception?: RemoteValue
      readonly url?: string
      readonly lineNumber: number
    }
  }
  'Log.entryAdded': {
    readonly entry: {
      readonly level: string
      readonly text: string
      readonly url?: string
      readonly lineNumber?: number
    }
  }
  'Fetch.requestPaused': PausedRequest
}
