import { version as builtVersion } from '@/package.json'
import { getDesktopBridge } from './desktop-runtime'

export const APP_VERSION_HEADER = 'X-App-Version'

/** The version that the page was built with. */
export const FALLBACK_APP_VERSION: string = builtVersion

let knownVersion: string | null = null
let isReading = false

/** The version that runs, once it is known; asking does not find it out. */
export function getKnownAppVersion(): string | null {
  return knownVersion
}

async function readVersion(read: () => Promise<string>): Promise<void> {
  isReading = true
  const version = await read().catch(() => '')
  knownVersion = version || FALLBACK_APP_VERSION
}

/** Names the version on a request. The host is asked for it once, and no request waits for its answer. */
export function setAppVersionHeader(headers: Headers): void {
  if (knownVersion === null && !isReading) {
    const bridge = getDesktopBridge()
    if (typeof bridge?.getAppVersion === 'function') void readVersion(() => bridge.getAppVersion())
    else knownVersion = FALLBACK_APP_VERSION
  }
  if (knownVersion !== null) headers.set(APP_VERSION_HEADER, knownVersion)
}
