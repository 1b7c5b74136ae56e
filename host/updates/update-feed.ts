import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { app } from 'electron'
import type { Installation } from './installation'

/** One value of the file that the package brings along for the updater; null when it is not there. */
function readUpdaterSetting(resourcesFolder: string, name: string): string | null {
  let text: string
  try {
    text = readFileSync(join(resourcesFolder, 'app-update.yml'), 'utf8')
  } catch {
    return null
  }
  const [, value] = new RegExp(`^${name}: *(\\S+) *\\r?$`, 'm').exec(text) ?? []
  return value?.replace(/^["']|["']$/g, '') ?? null
}

/** A developer's run may name another host, to see the manual download. */
function developmentFeedUrl(): string | null {
  const host = process.env.QV_UPDATE_HOST?.trim()
  return host ? `https://${host.replace(/^https?:\/\//, '')}` : null
}

export function readUpdateFeedUrl({ isPackaged, resourcesFolder }: Installation): string | null {
  return isPackaged ? readUpdaterSetting(resourcesFolder, 'url') : developmentFeedUrl()
}

function installerName({ platform, isAppleSilicon }: Installation): string | null {
  if (platform === 'win32') return 'Quorvane-Setup.exe'
  if (platform === 'darwin') return isAppleSilicon ? 'Quorvane-arm64.dmg' : 'Quorvane-x64.dmg'
  return null
}

/** Where a learner finds the installer that the updater could not run. */
export function manualDownloadUrl(feedUrl: string | null, installation: Installation): string | null {
  const name = installerName(installation)
  if (!name || !feedUrl) return null
  const folder = feedUrl.endsWith('/') ? feedUrl : `${feedUrl}/`
  if (!URL.canParse(folder) || new URL(folder).protocol !== 'https:') return null
  return new URL(name, folder).href
}

/** Where the updater keeps what it downloads. */
export function updaterCacheFolder({ platform, homeFolder, resourcesFolder }: Installation): string {
  const caches =
    platform === 'win32'
      ? (process.env.LOCALAPPDATA ?? join(homeFolder, 'AppData', 'Local'))
      : join(homeFolder, 'Library', 'Caches')
  return join(caches, readUpdaterSetting(resourcesFolder, 'updaterCacheDirName') ?? app.name)
}
