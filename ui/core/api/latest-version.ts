import { getKnownAppVersion } from '@/ui/core/desktop/app-version'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'

const askedAbout = new Set<string>()

/** Has the host look for an update when an answer names a version that this page has not heard of. */
export function requestUpdateCheckForLatestVersion(headers: Readonly<Record<string, string>>): void {
  const latest = headers['x-latest-app-version']
  if (!latest || latest === getKnownAppVersion() || askedAbout.has(latest)) return
  const bridge = getDesktopBridge()
  if (typeof bridge?.requestBackgroundUpdateCheck !== 'function') return
  askedAbout.add(latest)
  bridge.requestBackgroundUpdateCheck().catch(() => askedAbout.delete(latest))
}
