/*
 * Tells where named folders lie, with a path from `setPath` going before the default. Defaults are
 * functions that run at each request, so they follow later choices: once `userData` is `/a`,
 * `logs` is `/a/logs`.
 */
import { mkdirSync } from 'node:fs'
import { homedir, tmpdir } from 'node:os'
import { join } from 'node:path'
import { packageFacts } from './package-facts'
import { settings } from './settings'

const chosen = new Map<string, string>()

const defaults: Readonly<Record<string, () => string>> = {
  home: homedir,
  temp: tmpdir,
  exe: () => settings.executable,
  downloads: () => join(homedir(), 'Downloads'),
  appData: () => settings.appDataFolder,
  // A chosen `appData` moves this folder too, unless the settings name it outright.
  userData: () =>
    settings.userDataFolder ?? join(getPath('appData'), packageFacts.productName ?? packageFacts.name),
  logs: () => join(getPath('userData'), 'logs'),
  crashDumps: () => join(getPath('userData'), 'Crashpad'),
}

/** Folders that belong to the application exist from the first time that they are asked for. */
const ownFolders = ['userData', 'logs', 'crashDumps']

export function getPath(name: string): string {
  const path = chosen.get(name) ?? defaults[name]?.()
  if (path === undefined) throw new Error(`Failed to get '${name}' path`)
  if (ownFolders.includes(name)) mkdirSync(path, { recursive: true })
  return path
}

export function setPath(name: string, path: string): void {
  if (!defaults[name]) throw new Error(`Failed to set path '${name}'`)
  // Creates nothing yet; `getPath` does that for the application's own folders.
  chosen.set(name, path)
}
