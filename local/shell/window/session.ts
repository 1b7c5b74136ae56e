/*
 * Stands in for the host's session object: it stores the permission and header handlers that the
 * host sets, and clears browser data. `grantedPermissions` and `hostHeaders` later put questions
 * to those stored handlers and turn their callbacks into promises. Clearing goes through the open
 * page when there is one, and otherwise deletes folders of the profile, so `pageOpened` must be
 * kept up to date. All of this state belongs to the module and is shared by every partition.
 */
import { rm } from 'node:fs/promises'
import { join } from 'node:path'
import type { Session, WebContents, WebRequest } from 'electron'
import { getPath } from '../system/paths'
import type { DevtoolsSession } from './devtools-pipe'
import { toPageAddress } from './schemes'

type CheckHandler = Parameters<Session['setPermissionCheckHandler']>[0]
type RequestHandler = Parameters<Session['setPermissionRequestHandler']>[0]
type HeadersListener = Parameters<WebRequest['onHeadersReceived']>[0]
/** What both of the host's handlers are asked about. */
type Permission = Parameters<NonNullable<CheckHandler>>[1] & Parameters<NonNullable<RequestHandler>>[1]

/** Names of what a page can ask for: the host's, and Chromium's for the same. */
const PERMISSIONS: readonly (readonly [Permission, string])[] = [
  ['notifications', 'notifications'],
  ['clipboard-sanitized-write', 'clipboard-write'],
  ['clipboard-read', 'clipboard-read'],
  ['geolocation', 'geolocation'],
  ['media', 'camera'],
  ['media', 'microphone'],
  ['midi', 'midi'],
  ['idle-detection', 'idle-detection'],
]

/**
 * Setting a handler replaces the one before it, and null removes it.
 */
let checkHandler: CheckHandler = null
let requestHandler: RequestHandler = null
let headersListener: HeadersListener | null = null
/**
 * Null while there is no browser to ask, which is what sends the clearing methods to the disk.
 */
let openPage: DevtoolsSession | null = null
let requestCount = 0

export const profileFolder = (): string => join(getPath('userData'), 'Chromium')

/** Without a browser to ask, its folders are all there is to clear. */
async function removeFromProfile(...names: string[]): Promise<void> {
  const folders = names.map((name) => join(profileFolder(), 'Default', name))
  // With `force`, a folder that does not exist counts as removed.
  await Promise.all(folders.map((folder) => rm(folder, { recursive: true, force: true })))
}

type DefaultSession = Pick<
  Session,
  | 'setPermissionCheckHandler'
  | 'setPermissionRequestHandler'
  | 'clearCache'
  | 'clearCodeCaches'
  | 'clearStorageData'
> & { readonly webRequest: Pick<WebRequest, 'onHeadersReceived'> }

const defaultSession: DefaultSession = {
  webRequest: {
    onHeadersReceived: (...args: unknown[]) => {
      // Electron takes the listener alone or after a filter, so it is the last argument in both
      // forms. Null takes the listener away.
      headersListener = args.at(-1) as HeadersListener
    },
  },
  setPermissionCheckHandler: (handler) => {
    checkHandler = handler
  },
  setPermissionRequestHandler: (handler) => {
    requestHandler = handler
  },
  async clearCache() {
    if (openPage) await openPage.send('Network.clearBrowserCache', {})
    else await removeFromProfile('Cache')
  },
  async clearCodeCaches() {
    if (!openPage) await removeFromProfile('Code Cache')
  },
  async clearStorageData(options) {
    const origin = options?.origin ? toPageAddress(options.origin) : '*'
    if (openPage) await openPage.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' })
    else await removeFromProfile('Local Storage', 'Session Storage', 'IndexedDB', 'Service Worker')
  },
}

/** All of them share one browser here. */
export const session = { defaultSession, fromPartition: () => defaultSession }

export function pageOpened(page: DevtoolsSession | null): void {
  openPage = page
}

/** Asks the host's two handlers once for everything; without one, everything is granted. */
export async function grantedPermissions(
  page: WebContents,
): Promise<readonly (readonly [string, boolean])[]> {
  const isGranted = async (permission: Permission): Promise<boolean> => {
    // The check handler comes first and its refusal is final. Only after its consent, or without
    // it, is the request handler asked.
    const isFree = checkHandler?.(page, permission, page.getURL(), { isMainFrame: true }) ?? true
    if (!isFree || !requestHandler) return isFree
    const facts = { requestingUrl: page.getURL(), isMainFrame: true }
    // The host may answer later, for example after a dialog; until it has called back for each
    // permission, the whole list stays pending.
    return new Promise((resolve) => requestHandler?.(page, permission, resolve, facts))
  }
  // The answers keep the order of the table. 'media' stands there twice, so the host decides
  // separately for camera and microphone.
  return Promise.all(PERMISSIONS.map(async ([ours, theirs]) => [theirs, await isGranted(ours)] as const))
}

export type ResponseHeaders = Record<string, string[]>

export interface ReceivedHeaders {
  readonly url: string
  readonly method: string
  readonly isMainFrame: boolean
  readonly isDocument: boolean
  readonly status: number
  readonly statusText: string
  readonly headers: ResponseHeaders
}

/** What the host makes of a response's headers. */
export async function hostHeaders(received: ReceivedHeaders): Promise<ResponseHeaders> {
  const { url, method, isMainFrame, isDocument, status, statusText, headers } = received
  // The constant keeps its narrowed type inside the promise below, and a listener set in the
  // meantime does not affect this response.
  const listener = headersListener
  if (typeof listener !== 'function') return headers
  // Gives each call its own id within this process; it is unrelated to the request ids of
  // DevTools.
  requestCount += 1
  const frameType = isMainFrame ? 'mainFrame' : 'subFrame'
  const details: Parameters<typeof listener>[0] = {
    id: requestCount,
    url,
    method,
    resourceType: isDocument ? frameType : 'other',
    referrer: '',
    timestamp: Date.now(),
    statusLine: `HTTP/1.1 ${status} ${statusText}`.trim(),
    statusCode: status,
    responseHeaders: headers,
  }
  // The response waits until the listener calls back, so a listener that stays silent holds it up.
  return new Promise((resolve) => {
    listener(details, ({ responseHeaders, cancel }) => {
      // Without new headers the received ones stay. A host may give a plain string or an array:
      // 'a' becomes ['a'], and ['a', 'b'] is unchanged.
      const changed = Object.entries(responseHeaders ?? headers).map(([name, value]) => [
        name,
        [value].flat(),
      ])
      resolve(cancel ? {} : Object.fromEntries(changed))
    })
  })
}
