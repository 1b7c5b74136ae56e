/*
 * Gives a preload script its `ipcRenderer` and `contextBridge`, and reports to the shell what the
 * page does by itself. Outgoing traffic is packed where it carries arguments and leaves through
 * `post` as one JSON array that starts with its kind. Incoming traffic arrives at
 * `window.shellAnswer`, which either feeds the channel listeners or settles a waiting invocation
 * by its id. The window listeners at the end tell of links, foreign schemes, focus and size
 * changes.
 */
import type { ContextBridge, IpcRenderer } from 'electron'
import { openContextDoor } from './context-door'
import type { PageEvent, PageNavigation, PageWindow } from './page-globals'
import type { DoorNames } from './page-side'
import { type ByteText, packValue, unpackValue } from './wire-values'

/** What the shell lays ready in the isolated context before this script runs. */
declare const shellDoor: DoorNames
declare const shellHoldsClose: boolean
declare const shellCall: (note: string) => void
declare const window: PageWindow & { shellAnswer: (kind: string, text: string) => void }

/** Chromium's own conversions, which the types of this language version do not know yet. */
interface ByteConversions {
  readonly prototype: { toBase64(this: Uint8Array): string }
  fromBase64(text: string): Uint8Array
}

const conversions = Uint8Array as unknown as ByteConversions
const byteText: ByteText = {
  encode: (bytes) => conversions.prototype.toBase64.call(bytes),
  decode: (text) => conversions.fromBase64(text),
}

type Listener = (event: object, ...args: unknown[]) => void

const listeners = new Map<string, Listener[]>()
/**
 * Invocations that still wait for an answer, under the id that went out with them.
 */
const calls = new Map<number, { resolve: (answer: unknown) => void; reject: (failure: Error) => void }>()
let lastCall = 0

function post(kind: string, ...facts: unknown[]): void {
  shellCall(JSON.stringify([kind, ...facts]))
}

const pack = (value: unknown) => packValue(value, byteText)

window.shellAnswer = (kind, text) => {
  // The first item is the channel for a push and the call id for an answer, hence the two readings
  // of `name` below.
  const [name, ...values] = unpackValue(JSON.parse(text), byteText) as [string | number, ...unknown[]]
  if (kind === 'push') {
    for (const listener of [...(listeners.get(String(name)) ?? [])])
      listener({ sender: ipcRenderer }, ...values)
    return
  }
  const call = calls.get(Number(name))
  // The entry goes before the promise settles, so a second answer with the same id finds nothing
  // and has no effect.
  calls.delete(Number(name))
  if (kind === 'kept') call?.resolve(values[0])
  else call?.reject(new Error(String(values[0])))
}

export const ipcRenderer = {
  async invoke(channel: string, ...args: unknown[]): Promise<unknown> {
    // Packing comes first: if it throws, the promise rejects without leaving an entry in `calls`.
    const packed = args.map(pack)
    lastCall += 1
    const id = lastCall
    return new Promise((resolve, reject) => {
      // Stored before posting, so that an answer finds its entry however soon it comes.
      calls.set(id, { resolve, reject })
      post('invoke', id, channel, packed)
    })
  },
  send(channel: string, ...args: unknown[]): void {
    post('send', channel, args.map(pack))
  },
  on(channel: string, listener: Listener) {
    // The array is replaced, not changed, so a listener may add or remove others during a push
    // without disturbing that round.
    listeners.set(channel, [...(listeners.get(channel) ?? []), listener])
    return ipcRenderer
  },
  removeListener(channel: string, listener: Listener) {
    const heard = listeners.get(channel) ?? []
    // A listener registered twice loses its latest registration only: from [a, b, a] the removal
    // of a leaves [a, b].
    const place = heard.lastIndexOf(listener)
    if (place !== -1) listeners.set(channel, heard.toSpliced(place, 1))
    return ipcRenderer
  },
} satisfies Pick<IpcRenderer, 'invoke' | 'send'> & Record<'on' | 'removeListener', unknown>

const defineOnPage = openContextDoor(shellDoor.bridge, shellDoor.page, (address) => post('open', address))

export const contextBridge: Pick<ContextBridge, 'exposeInMainWorld'> = {
  exposeInMainWorld: (name, value) => {
    defineOnPage(name, value)
  },
}

interface LinkClick extends PageEvent {
  readonly button: number
  readonly ctrlKey: boolean
  readonly metaKey: boolean
  readonly shiftKey: boolean
  composedPath(): { readonly href?: unknown; readonly target?: unknown }[]
}

/** The host decides about links that would open another window. */
function keepInWindow(click: LinkClick): void {
  if (click.defaultPrevented) return
  // The path runs from the innermost element outwards, so a click on a picture inside a link still
  // finds the link. An SVG link has an object as its href and is passed over.
  const link = click.composedPath().find((element) => typeof element.href === 'string')
  if (!link) return
  const wantsWindow = click.button === 1 || click.ctrlKey || click.metaKey || click.shiftKey
  if (!wantsWindow && (link.target === '' || link.target === '_self')) return
  click.preventDefault()
  post('open', link.href)
}

/** Addresses of other schemes never reach the network, where the shell checks all the rest. */
function askForForeignScheme(navigation: PageNavigation): void {
  const { url } = navigation.destination
  // An address such as `mailto:someone` matches none of these, so it is stopped here and handed to
  // the shell as text.
  if (/^(https?|about|blob|data|javascript):/i.test(url)) return
  navigation.preventDefault()
  post('navigate', url)
}

const tellFocus = (): void => post('focus', window.document.hasFocus())

window.addEventListener('click', keepInWindow)
// Browsers report the middle button through `auxclick`, not `click`, so button 1 arrives by this
// listener.
window.addEventListener('auxclick', keepInWindow)
window.navigation?.addEventListener('navigate', askForForeignScheme)
window.addEventListener('focus', tellFocus)
window.addEventListener('blur', tellFocus)
window.addEventListener('resize', () => post('resize'))
window.addEventListener('visibilitychange', () => post('resize'))
// Chromium then asks before it closes the window, and the host can settle what is open.
if (shellHoldsClose) window.addEventListener('beforeunload', (event) => event.preventDefault())
