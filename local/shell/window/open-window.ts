import type { WebContents } from 'electron'
import { chromiumSwitches, commandLine } from '../system/command-line'
import { nativeTheme } from '../system/native-theme'
import { getPath } from '../system/paths'
import { settings } from '../system/settings'
import { Chromium } from './chromium'
import type { DevtoolsSession } from './devtools-pipe'
import { grantedPermissions, profileFolder } from './session'
import type { LocalWebContents } from './web-contents'

export interface OpenWindow {
  readonly chromium: Chromium
  readonly page: DevtoolsSession
  readonly targetId: string
  readonly windowId: number
}

export interface WindowLook {
  readonly title: string
  readonly width: number
  readonly height: number
  readonly backgroundColor: string
}

/** Starts a browser whose only window holds the page, and hands its contents over before they load. */
export async function openWindow(look: WindowLook, contents: LocalWebContents): Promise<OpenWindow> {
  const empty = `<title>${encodeURIComponent(look.title)}</title><body style=background:${encodeURIComponent(look.backgroundColor)}>`
  const chromium = await Chromium.start({
    profileFolder: profileFolder(),
    crashDumpFolder: crashDumpFolder(),
    switches: [
      ...chromiumSwitches(),
      ...debugSwitches(),
      `--window-size=${look.width},${look.height}`,
      `--app=data:text/html;charset=utf-8,${empty}`,
    ],
  })
  const { browser } = chromium
  const targetId = await firstPage(browser)
  const [{ sessionId }, { windowId }] = await Promise.all([
    browser.send('Target.attachToTarget', { targetId, flatten: true }),
    browser.send('Browser.getWindowForTarget', { targetId }),
  ])
  const page = chromium.session(sessionId)
  applyTheme(page)
  paintBackground(page, look.backgroundColor)
  await Promise.all([applyPermissions(browser, contents), contents.attach(page, targetId)])
  return { chromium, page, targetId, windowId }
}

/** As in Electron, a page needs no folder for its dumps. */
function crashDumpFolder(): string | null {
  try {
    return getPath('crashDumps')
  } catch {
    return null
  }
}

/** A window that no display shows can be looked at from any other browser, so it needs a port for that. */
function debugSwitches(): string[] {
  const port = settings.debugPort ?? (settings.isHeadless ? '0' : null)
  const isChosen = settings.debugPort === null && commandLine.hasSwitch('remote-debugging-port')
  return port === null || isChosen ? [] : [`--remote-debugging-port=${port}`]
}

/** Every later window is none of the host's: its page has already been reported, so it is closed at once. */
export async function firstPage(browser: DevtoolsSession): Promise<string> {
  let foundFirst: (targetId: string) => void = () => undefined
  const first = new Promise<string>((resolve) => {
    foundFirst = resolve
  })
  let hasFirst = false
  browser.on('Target.targetCreated', ({ targetInfo: { type, targetId, browserContextId } }) => {
    // Developer tools also list what they find at the usual ports, which is this very page: closing that closes it.
    if (type !== 'page' || browserContextId === undefined) return
    if (hasFirst) browser.tell('Target.closeTarget', { targetId })
    else foundFirst(targetId)
    hasFirst = true
  })
  await browser.send('Target.setDiscoverTargets', { discover: true })
  return first
}

async function applyPermissions(browser: DevtoolsSession, contents: LocalWebContents): Promise<void> {
  // The host's handlers look at the address alone.
  const permissions = await grantedPermissions(contents as unknown as WebContents)
  for (const [name, isGranted] of permissions) {
    browser.tell('Browser.setPermission', { permission: { name }, setting: isGranted ? 'granted' : 'denied' })
  }
}

export function applyTheme(page: DevtoolsSession): void {
  const value = nativeTheme.shouldUseDarkColors ? 'dark' : 'light'
  page.tell('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-color-scheme', value }] })
}

/** Shows through wherever the page has painted nothing yet. */
export function paintBackground(page: DevtoolsSession, color: string): void {
  const [r = 255, g = 255, b = 255] = (color.match(/[0-9a-f]{2}/gi) ?? []).map((part) =>
    Number.parseInt(part, 16),
  )
  page.tell('Emulation.setDefaultBackgroundColorOverride', { color: { r, g, b, a: 1 } })
}
