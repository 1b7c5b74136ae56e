import { type ChildProcess, spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, readlinkSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { Readable, Writable } from 'node:stream'
import { setTimeout as wait } from 'node:timers/promises'
import { findChromium } from '@/scripts/find-program.mjs'
import { realPlatform, settings } from '../system/settings'
import { DevtoolsPipe, type DevtoolsSession } from './devtools-pipe'

/** Nothing but the page: no first-run pages, no updates, no services of the browser's own. */
const QUIET_SWITCHES = [
  '--no-first-run',
  '--no-default-browser-check',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-default-apps',
  '--disable-extensions',
  '--disable-sync',
  '--disable-search-engine-choice-screen',
  '--hide-crash-restore-bubble',
  '--password-store=basic',
  '--autoplay-policy=no-user-gesture-required',
  // Media may come from an address of this computer. A page that is left is gone, as in Electron: kept frozen, it
  // could hold the browser's database for ever.
  '--disable-features=LocalNetworkAccessChecks,MediaRouter,OptimizationHints,GlobalMediaControls,BackForwardCache',
]

export function installedChromium(): string {
  const program = findChromium(realPlatform)
  if (!program) throw new Error('找不到 Chromium。请安装它，或在 CHROMIUM_PATH 里写明它的位置。')
  return program
}

/** Root cannot use Chromium's sandbox, and need not read about it in every window. */
export const rootSwitches = process.getuid?.() === 0 ? ['--no-sandbox', '--test-type'] : []

export interface ChromiumOptions {
  readonly profileFolder: string
  readonly crashDumpFolder: string | null
  readonly switches: readonly string[]
}

/** One running browser, which ends with this process whatever happens to it. */
export class Chromium {
  readonly browser: DevtoolsSession
  /** Whether it went by itself or by `end`, rather than by a crash. */
  readonly ended: Promise<{ readonly isClean: boolean }>
  /** Where it listens for others, when it was told to. */
  readonly debugAddress: Promise<string>
  readonly #process: ChildProcess
  readonly #pipe: DevtoolsPipe
  #isEnding = false

  private constructor(child: ChildProcess) {
    this.#process = child
    const [, , , output, input] = child.stdio
    this.#pipe = new DevtoolsPipe(output as Writable, input as Readable)
    this.browser = this.#pipe.browser

    let complaints = ''
    this.debugAddress = new Promise((resolve) => {
      child.stderr?.setEncoding('utf8').on('data', (text: string) => {
        complaints = (complaints + text).slice(-4_000)
        const [, address] = /DevTools listening on ws:\/\/([^/]+)/.exec(complaints) ?? []
        if (address) resolve(address)
      })
    })
    this.ended = new Promise((resolve) => {
      child.once('error', (failure) => {
        this.#pipe.end()
        process.stderr.write(`Chromium 没有启动：${failure.message}\n`)
        resolve({ isClean: false })
      })
      child.once('exit', (code) => {
        this.#pipe.end()
        this.#killRest()
        const isClean = this.#isEnding || code === 0
        if (!isClean) process.stderr.write(`Chromium 意外结束。\n${withoutNoise(complaints)}\n`)
        resolve({ isClean })
      })
    })
  }

  static async start({ profileFolder, crashDumpFolder, switches }: ChromiumOptions): Promise<Chromium> {
    prepareProfile(profileFolder)
    await untilFree(profileFolder)
    const child = spawn(
      installedChromium(),
      [
        '--remote-debugging-pipe',
        `--user-data-dir=${profileFolder}`,
        ...(settings.isHeadless ? ['--headless=new', '--screen-info={1920x1080}'] : []),
        // Without a graphics card the processor draws what is 3D, but only where it is asked to.
        settings.has3d ? '--enable-unsafe-swiftshader' : '--disable-3d-apis',
        ...(crashDumpFolder ? ['--enable-crash-reporter', `--crash-dumps-dir=${crashDumpFolder}`] : []),
        ...QUIET_SWITCHES,
        ...rootSwitches,
        ...switches,
      ],
      {
        stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'],
        // A group of its own: Ctrl+C in the terminal is for the host, which then closes the window in order.
        detached: true,
        env: { ...process.env, ...(crashDumpFolder && { BREAKPAD_DUMP_LOCATION: crashDumpFolder }) },
      },
    )
    return new Chromium(child)
  }

  get pid(): number {
    return this.#process.pid ?? -1
  }

  session(id: string): DevtoolsSession {
    return this.#pipe.session(id)
  }

  /** Gives it two seconds to write its data. */
  async end(): Promise<void> {
    this.#isEnding = true
    this.browser.tell('Browser.close', {})
    const patience = new AbortController()
    const late = wait(2_000, undefined, { signal: patience.signal }).then(
      () => this.#killRest(),
      () => undefined,
    )
    await Promise.race([this.ended, late])
    patience.abort()
    await this.ended
  }

  #killRest(): void {
    if (this.#process.pid === undefined) return
    try {
      process.kill(-this.#process.pid, 'SIGKILL')
    } catch {
      // It has ended already.
    }
  }
}

/** No switch keeps a browser from offering to translate a Chinese page, or to save the password typed there. */
function prepareProfile(folder: string): void {
  const preferences = join(folder, 'Default', 'Preferences')
  if (existsSync(preferences)) return
  mkdirSync(dirname(preferences), { recursive: true })
  const offers = {
    translate: { enabled: false },
    credentials_enable_service: false,
    profile: { password_manager_enabled: false },
  }
  writeFileSync(preferences, JSON.stringify(offers))
}

/** A computer without desktop services is no reason for a browser to end. */
function withoutNoise(complaints: string): string {
  return complaints
    .split('\n')
    .filter((line) => line !== '' && !line.includes('/dbus/'))
    .join('\n')
}

/** After a crash of the host its browser needs a moment to notice; a new one would join it and leave. */
async function untilFree(profileFolder: string): Promise<void> {
  for (let tries = 0; ; tries++) {
    const pid = ownerOf(profileFolder)
    if (pid === null) return
    if (tries === 50) process.kill(pid, 'SIGKILL')
    await wait(100)
  }
}

/**
 * The browser that holds the profile, named by a link that it leaves there. The link outlives a crash,
 * and its number may by then belong to any other program.
 */
function ownerOf(profileFolder: string): number | null {
  try {
    const pid = Number(readlinkSync(join(profileFolder, 'SingletonLock')).split('-').at(-1))
    return readFileSync(`/proc/${pid}/cmdline`, 'utf8').includes(profileFolder) ? pid : null
  } catch {
    return null
  }
}
