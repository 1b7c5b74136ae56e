import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import type { LaunchOptions } from './application'

const INSTALLER = 'Quorvane-Setup.exe'

/** The feed of updates, and around it the files of an installation on Windows. */
export class UpdateFeed {
  readonly #folder = mkdtempSync(join(tmpdir(), 'lanfan-feed-'))
  readonly #server = createServer(({ url = '' }, response) => void this.#answer(url, response))
  readonly #installer = Buffer.alloc(240_000, 'an installer ')
  #description = ''
  /** How much of the installer arrives before the connection breaks. */
  reach = 1

  static async start(): Promise<UpdateFeed> {
    const feed = new UpdateFeed()
    await new Promise<void>((resolve) => feed.#server.listen(0, '127.0.0.1', resolve))
    feed.#install()
    return feed
  }

  #install(): void {
    mkdirSync(join(this.#folder, 'resources'))
    writeFileSync(join(this.#folder, 'ffmpeg.dll'), '')
    const settings = { url: 'https://updates.example.com/desktop', updaterCacheDirName: 'lanfan-updater' }
    const lines = Object.entries({ provider: 'generic', ...settings }).map(
      ([name, value]) => `${name}: ${value}\n`,
    )
    writeFileSync(join(this.#folder, 'resources', 'app-update.yml'), lines.join(''))
    // Windows starts installers through this program; here it notes what it was to start.
    const elevate = `#!/bin/sh\nprintf '%s\\n' "$@" > "$0.part" && mv "$0.part" "$0.started"\n`
    writeFileSync(join(this.#folder, 'resources', 'elevate.exe'), elevate, { mode: 0o755 })
  }

  get launch(): LaunchOptions {
    const { port } = this.#server.address() as AddressInfo
    return {
      platform: 'win32',
      isInstalled: true,
      env: {
        LOCAL_SHELL_EXECUTABLE: join(this.#folder, 'lanfan.exe'),
        LOCAL_SHELL_RESOURCES: join(this.#folder, 'resources'),
        LOCAL_SHELL_UPDATE_FEED: `http://127.0.0.1:${port}`,
      },
    }
  }

  offer(version: string, installer: Buffer = this.#installer): void {
    const sha512 = createHash('sha512').update(installer).digest('base64')
    this.#description = [
      `version: ${version}`,
      'files:',
      `  - url: ${INSTALLER}`,
      `    sha512: ${sha512}`,
      `    size: ${this.#installer.length}`,
      '    isAdminRightsRequired: true',
      `path: ${INSTALLER}`,
      `sha512: ${sha512}`,
      'releaseNotes: 更快了',
      '',
    ].join('\n')
  }

  /** The switches of the installer that was started; null while there was none. */
  get startedWith(): string[] | null {
    const path = join(this.#folder, 'resources', 'elevate.exe.started')
    if (!existsSync(path)) return null
    const [installer, ...switches] = readFileSync(path, 'utf8').trim().split('\n')
    if (!installer?.endsWith(INSTALLER)) throw new Error(`${installer} is no installer`)
    return switches
  }

  async #answer(url: string, response: ServerResponse): Promise<void> {
    if (url.startsWith('/desktop/latest.yml')) response.end(this.#description)
    else if (url === `/desktop/${INSTALLER}`) await this.#sendInstaller(response)
    else response.writeHead(404).end()
  }

  /** Slow enough for the updater to tell of its progress, which it does once a second. */
  async #sendInstaller(response: ServerResponse): Promise<void> {
    const { length } = this.#installer
    response.writeHead(200, { 'Content-Length': length })
    const step = length / 24
    for (let sent = 0; sent < length * this.reach; sent += step) {
      response.write(this.#installer.subarray(sent, sent + step))
      await wait(100)
    }
    if (this.reach < 1) response.destroy()
    else response.end()
  }

  stop(): void {
    this.#server.closeAllConnections()
    this.#server.close()
    rmSync(this.#folder, { recursive: true, force: true })
  }
}
