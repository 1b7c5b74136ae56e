import { homedir } from 'node:os'
import { join } from 'node:path'

/** Where this process really runs, whatever it is told to report. */
export const realPlatform = process.platform

const { env } = process

function pretendedPlatform(name: string | undefined): 'darwin' | 'win32' | null {
  if (!name) return null
  if (name === 'darwin' || name === 'win32') return name
  throw new Error(`LOCAL_SHELL_PLATFORM must be darwin or win32, not "${name}"`)
}

const hasNoDisplay = realPlatform === 'linux' && !env.DISPLAY && !env.WAYLAND_DISPLAY

/** What the environment asks of this shell. */
export const settings = {
  isPackaged: env.LOCAL_SHELL_PACKAGED === '1',
  platform: pretendedPlatform(env.LOCAL_SHELL_PLATFORM),
  systemVersion: env.LOCAL_SHELL_SYSTEM_VERSION ?? null,
  /** The application's own, in place of the one in `package.json`. */
  version: env.LOCAL_SHELL_VERSION ?? null,
  userDataFolder: env.LOCAL_SHELL_USER_DATA ?? null,
  appDataFolder: env.XDG_CONFIG_HOME ?? join(homedir(), '.config'),
  isHeadless: env.LOCAL_SHELL_HEADLESS === '1' || hasNoDisplay,
  isDark: env.LOCAL_SHELL_DARK === '1',
  /** The page gets no WebGL, for which a machine without a graphics card works hard at every start. */
  has3d: env.LOCAL_SHELL_NO_3D !== '1',
  /** Chromium also listens here; 0 lets it choose a free port. */
  debugPort: env.LOCAL_SHELL_DEBUG_PORT ?? null,
  /** Answers the page's requests to `/media/…`. */
  mediaOrigin: env.LOCAL_SHELL_MEDIA_ORIGIN ?? null,
  /** Names and texts, as JSON, that the page finds in its local storage as if an earlier start had left them there. */
  pageStorage: env.LOCAL_SHELL_PAGE_STORAGE ?? null,
  /** On macOS only: whether the application lies where updates can replace it. */
  isInApplicationsFolder: env.LOCAL_SHELL_IN_APPLICATIONS !== '0',
  /** Where a package keeps what is not code, such as the updater's configuration. */
  resourcesFolder: env.LOCAL_SHELL_RESOURCES ?? null,
  /** Answers the updater's requests in place of the feed. */
  updateFeedOrigin: env.LOCAL_SHELL_UPDATE_FEED ?? null,
  /** The program that the host takes for its own, beside which its files lie. */
  executable: env.LOCAL_SHELL_EXECUTABLE ?? process.execPath,
  canEncrypt: env.LOCAL_SHELL_NO_ENCRYPTION !== '1',
} as const

/** A parent process with a channel to this one answers dialogs and looks at what was opened; nobody else does. */
export const isDriven = process.send !== undefined
