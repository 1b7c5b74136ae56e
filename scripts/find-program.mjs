// Finds programs that are installed on this computer. It uses nothing but Node, since the set-up begins with it.
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

const { env } = process

/** @param {string} path */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/** @param {string} name @param {string} platform @returns {string | null} */
export function findOnPath(name, platform = process.platform) {
  const file = platform === 'win32' ? `${name}.exe` : name
  const folders = (env.PATH ?? '').split(delimiter).filter(Boolean)
  return folders.map((folder) => join(folder, file)).find(isProgram) ?? null
}

/** Where the installers of browsers put them; neither system has them on the path.
 * @param {string} platform */
function usualPlaces(platform) {
  if (platform === 'darwin') {
    const programs = ['Chromium', 'Google Chrome', 'Microsoft Edge']
    return programs.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`)
  }
  if (platform !== 'win32') return []
  const folders = [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA].filter((folder) => !!folder)
  const programs = [
    'Chromium/Application/chrome',
    'Google/Chrome/Application/chrome',
    'Microsoft/Edge/Application/msedge',
  ]
  return programs.flatMap((program) => folders.map((folder) => join(String(folder), `${program}.exe`)))
}

/** The Chromium that shows the window where Electron is not to be had, and runs every test in a browser.
 * @param {string} platform the system that this computer really has, whatever the process reports */
export function findChromium(platform = process.platform) {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
  const onPath = () => names.map((name) => findOnPath(name, platform)).find(Boolean)
  return env.CHROMIUM_PATH || onPath() || usualPlaces(platform).find(isProgram) || null
}
