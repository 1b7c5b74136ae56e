/*
 * Serves an update description and an installer over a local HTTP server, and lays out a temporary
 * folder that stands in for the installed application. A journey starts the application with
 * `launch`, publishes a version with `offer`, and reads from `installs` what was started. `reach`
 * and `holdDownload` shape the downloads, and `stop` ends the server and removes the folder.
 */
import { createHash } from 'node:crypto'
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import type { LaunchOptions } from './application'

const INSTALLER = 'Quorvane-Setup.exe'

const notesOf = (version: string) => `---
version: ${version}
date: 2027-01-05
eyebrow: 功能更新
title: Faster
---

- 启动 · 更快了。
`

/** The feed of updates, and around it the files of an installation on Windows. */
export class UpdateFeed {
  readonly #folder = mkdtempSync(join(tmpdir(), 'lanfan-feed-'))
  readonly #server = createServer(({ url = '' }, response) => void this.#answer(url, response))
  readonly #installer = Buffer.alloc(240_000, 'an installer ')
  #description = ''
  /** How much of the installer arrives before the connection breaks. */
  reach = 1
  #mayFinish: Promise<void> = Promise.resolve()

  static async start(): Promise<UpdateFeed> {
    const feed = new UpdateFeed()
    // Port 0 lets the system choose a free one, which `launch` can read only once the server
    // listens.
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
    const elevate = `#!/bin/sh\nprintf '%s\\n' "$@" > "$0.part" && mv "$0.part" "$0.started.$$"\n`
    // The arguments go to a `.part` file that is then renamed, so `installs` never reads a
    // half-written note. The process id in the name keeps several starts apart.
    writeFileSync(join(this.#folder, 'resources', 'elevate.exe'), elevate, { mode: 0o755 })
  }

  get launch(): LaunchOptions {
    // `Application` spreads `env` last, so these values win over its own. A journey that adds
    // variables must merge them into this `env` instead of replacing it.
    const { port } = this.#server.address() as AddressInfo
    return {
      platform: 'win32',
      isInstalled: true,
      isFirstStart: true,
      env: {
        LOCAL_SHELL_EXECUTABLE: join(this.#folder, 'lanfan.exe'),
        LOCAL_SHELL_RESOURCES: join(this.#folder, 'resources'),
        LOCAL_SHELL_UPDATE_FEED: `http://127.0.0.1:${port}`,
      },
    }
  }

  offer(version: string, installer: Buffer = this.#installer): void {
    // The hash follows the argument, but the size and the bytes sent stay those of `#installer`.
    // Passing another buffer therefore offers a download that doesn't match its hash.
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
      `releaseNotes: ${JSON.stringify(notesOf(version))}`,
      '',
    ].join('\n')
  }

  /** Lets the next download stand at 40 percent, until the function that this answers is called. */
  holdDownload(): () => void {
    let letGo = () => {}
    // The promise runs its callback at once, so `letGo` is set before this method returns. A
    // download picks the promise up after its first part, so hold it before the download starts.
    this.#mayFinish = new Promise((resolve) => {
      letGo = resolve
    })
    return () => letGo()
  }

  /** The switches of every installer that was started. */
  get installs(): string[][] {
    const folder = join(this.#folder, 'resources')
    return readdirSync(folder)
      .filter((name) => name.includes('.started.'))
      .map((name) => {
        // The note has one argument per line: the installer's path, then `/S`, gives `['/S']`.
        const [installer, ...switches] = readFileSync(join(folder, name), 'utf8').trim().split('\n')
        if (!installer?.endsWith(INSTALLER)) throw new Error(`${installer} is no installer`)
        return switches
      })
  }

  async #answer(url: string, response: ServerResponse): Promise<void> {
    if (url.startsWith('/desktop/latest.yml')) response.end(this.#description)
    else if (url === `/desktop/${INSTALLER}`) await this.#sendInstaller(response)
    else response.writeHead(404).end()
  }

  async #sendInstaller(response: ServerResponse): Promise<void> {
    const { length } = this.#installer
    response.writeHead(200, { 'Content-Length': length })
    // Of 240,000 bytes, 96,000 go out first; with a `reach` of 0.1 it is 24,000.
    let sent = length * Math.min(this.reach, 0.4)
    response.write(this.#installer.subarray(0, sent))
    // The updater tells of its progress when something arrives, and at most once a second.
    let mustWait = true
    void Promise.all([wait(1100), this.#mayFinish]).then(() => {
      mustWait = false
    })
    while (mustWait) {
      await wait(50)
      // Single bytes keep something arriving while the download is held, about 22 of them in the
      // shortest wait.
      response.write(this.#installer.subarray(sent, sent + 1))
      sent += 1
    }
    // Fewer bytes than the announced length have gone out, so the client sees a broken download
    // and not a short file.
    if (this.reach < 1) response.destroy()
    else response.end(this.#installer.subarray(sent))
  }

  stop(): void {
    // A download that is still held would otherwise keep its connection, and with it the server,
    // open.
    this.#server.closeAllConnections()
    this.#server.close()
    rmSync(this.#folder, { recursive: true, force: true })
  }
}
