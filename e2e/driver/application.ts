import { type ChildProcess, spawn } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, chromium, type Page } from '@playwright/test'
import { type RemoteControls, remoteControls } from '@/local/shell/start/remote-controls'
import packageFacts from '@/package.json' with { type: 'json' }
import type { LocalApi } from './local-api'
import { describeProcesses, ended, Output, processesOf } from './processes'

export interface LaunchOptions {
  /** The system that the application believes to run on. */
  readonly platform?: 'darwin' | 'win32'
  readonly systemVersion?: string
  readonly isDark?: boolean
  /** Starts it as from an installation, which knows no server on this computer. */
  readonly isInstalled?: boolean
  /** On a computer that has never run it, which a word of welcome tells of. */
  readonly isFirstStart?: boolean
  /** Starts another host on the same shell. */
  readonly program?: string
  readonly env?: Readonly<Record<string, string>>
}

/** Otherwise a card that welcomes the learner would lie in the corner of every page. */
const storedBefore = JSON.stringify({ 'quorvane:last-launch-version:v1': packageFacts.version })

/** The built application in its real window, with a user data folder of its own. */
export class Application {
  #process: ChildProcess | null = null
  #output: Output | null = null
  #shell: RemoteControls | null = null
  #browser: Browser | null = null
  #page: Page | null = null
  /** The one that the next start reports, as after an update. */
  version = packageFacts.version

  private constructor(
    readonly userDataFolder: string,
    private readonly api: LocalApi,
    private readonly options: LaunchOptions,
  ) {}

  /** Everything but the start, for a journey that begins before there is a window. */
  static async prepare(api: LocalApi, options: LaunchOptions = {}): Promise<Application> {
    return new Application(await mkdtemp(join(tmpdir(), 'lanfan-')), api, options)
  }

  static async launch(api: LocalApi, options: LaunchOptions = {}): Promise<Application> {
    const application = await Application.prepare(api, options)
    try {
      await application.start()
      return application
    } catch (failure) {
      await application.stop()
      throw failure
    }
  }

  #spawn(): ChildProcess {
    const { platform, systemVersion, isDark, isInstalled, isFirstStart, env } = this.options
    const { program = isInstalled ? 'dist/installed-shell/main.cjs' : 'dist/shell/main.cjs' } = this.options
    return spawn(process.execPath, [program], {
      stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      serialization: 'advanced',
      env: {
        ...process.env,
        QV_API_ORIGIN: this.api.origin,
        LOCAL_SHELL_USER_DATA: this.userDataFolder,
        LOCAL_SHELL_HEADLESS: '1',
        LOCAL_SHELL_DEBUG_PORT: '0',
        LOCAL_SHELL_MEDIA_ORIGIN: this.api.origin,
        LOCAL_SHELL_VERSION: this.version,
        ...(!isFirstStart && { LOCAL_SHELL_PAGE_STORAGE: storedBefore }),
        ...(platform && { LOCAL_SHELL_PLATFORM: platform }),
        ...(platform === 'win32' && { APPDATA: this.userDataFolder, LOCALAPPDATA: this.userDataFolder }),
        ...(systemVersion && { LOCAL_SHELL_SYSTEM_VERSION: systemVersion }),
        ...(isDark && { LOCAL_SHELL_DARK: '1' }),
        ...(isInstalled && { LOCAL_SHELL_PACKAGED: '1' }),
        ...env,
      },
    })
  }

  /** Starts the process without waiting for a window, which a failed start never opens. */
  startProcess(): void {
    this.#process = this.#spawn()
    this.#output = new Output(this.#process, 'The application')
    this.#shell = remoteControls(this.#process)
  }

  async start(): Promise<void> {
    this.startProcess()
    await this.findPage()
  }

  /** The page of the window that is open or opens next, as after a click in the dock. */
  async findPage(): Promise<Page> {
    await this.#browser?.close().catch(() => undefined)
    const address = await this.shell.debugAddress().catch((failure: Error) => {
      throw this.output.failure(`opened no window (${failure.message})`)
    })
    this.#browser = await chromium.connectOverCDP(`http://${address}`)
    const page = this.#browser.contexts()[0]?.pages()[0]
    if (!page) throw this.output.failure('opened a window without a page')
    this.#page = page
    // Otherwise the test runner has a colour scheme of its own.
    await page.emulateMedia({ colorScheme: this.options.isDark ? 'dark' : 'light' })
    await page.waitForURL((address) => address.protocol !== 'data:')
    return page
  }

  get page(): Page {
    if (!this.#page) throw new Error('The application has not opened a window')
    return this.#page
  }

  get shell(): RemoteControls {
    if (!this.#shell) throw new Error('The application has not been started')
    return this.#shell
  }

  get output(): Output {
    if (!this.#output) throw new Error('The application has not been started')
    return this.#output
  }

  /** Leaves the host without anybody who reads what it prints. */
  closeOutput(): void {
    for (const stream of [this.#process?.stdout, this.#process?.stderr]) stream?.destroy()
  }

  /** Changes the appearance of the system. */
  async setDark(isDark: boolean): Promise<void> {
    await this.shell.setDark(isDark)
    await this.page.emulateMedia({ colorScheme: isDark ? 'dark' : 'light' })
  }

  /** The host's log file as it stands. */
  get log(): string {
    const path = join(this.userDataFolder, 'logs', 'main.log')
    return existsSync(path) ? readFileSync(path, 'utf8') : ''
  }

  /** Waits until the process has ended by itself; answers its exit code. */
  ended(): Promise<number | null> {
    return this.#process ? ended(this.#process) : Promise.resolve(null)
  }

  async quit(): Promise<void> {
    // The process can end before it has told that it will.
    await this.shell.quit().catch(() => undefined)
    await this.ended()
  }

  async restart(): Promise<Page> {
    await this.quit()
    await this.start()
    return this.page
  }

  /** Starts the application once more beside the running one; answers the new process's exit code. */
  launchAgain(): Promise<number | null> {
    return ended(this.#spawn())
  }

  async killHost(): Promise<void> {
    this.#process?.kill('SIGKILL')
    await this.ended()
  }

  async killBrowser(): Promise<void> {
    process.kill(await this.shell.browserProcess(), 'SIGKILL')
    await this.ended()
  }

  /** Every process that still belongs to this application. */
  get processes(): number[] {
    return processesOf(this.userDataFolder)
  }

  /** Of a journey that hangs, a report keeps little else than what was printed. */
  tellWhyItHangs(where: string): void {
    const host = this.#process?.pid ?? -1
    const processes = process.platform === 'linux' ? describeProcesses([host, ...this.processes]) : ''
    console.error(`Hangs ${where}.\n${processes}\n${this.#output?.text.slice(-3_000)}`)
  }

  async stop(): Promise<void> {
    let where = 'while the connection to the browser is closed'
    const tellIfLate = setTimeout(() => this.tellWhyItHangs(where), 60_000)
    await this.#browser?.close().catch(() => undefined)
    where = 'while the host ends'
    if (this.#process?.connected) this.#process.disconnect()
    const patience = setTimeout(() => this.#process?.kill('SIGKILL'), 8_000)
    await this.ended()
    clearTimeout(patience)
    where = 'while the user folder is removed'
    await rm(this.userDataFolder, { recursive: true, force: true, maxRetries: 20, retryDelay: 100 })
    clearTimeout(tellIfLate)
  }
}
