import { spawn } from 'node:child_process'
import { EventEmitter } from 'node:events'
import type { App, Dock, Event } from 'electron'
import { commandLine } from './command-line'
import { type InstanceLock, type Launch, lockInstance } from './instance-lock'
import { appFolder, packageFacts } from './package-facts'
import { getPath, setPath } from './paths'
import { isDriven, settings } from './settings'
import { shellEvent } from './shell-event'

/** As much of a window as quitting needs. */
export interface QuittableWindow {
  close(): void
  destroy(): void
}

type AppCalls = Pick<
  App,
  | 'isPackaged'
  | 'name'
  | 'getName'
  | 'setName'
  | 'getVersion'
  | 'getAppPath'
  | 'getPath'
  | 'setPath'
  | 'setAppLogsPath'
  | 'isReady'
  | 'whenReady'
  | 'quit'
  | 'exit'
  | 'relaunch'
  | 'requestSingleInstanceLock'
  | 'hasSingleInstanceLock'
  | 'releaseSingleInstanceLock'
  | 'setAboutPanelOptions'
  | 'setAppUserModelId'
  | 'userAgentFallback'
  | 'isInApplicationsFolder'
  | 'runningUnderARM64Translation'
  | 'moveToApplicationsFolder'
>

type Stage = 'running' | 'quitting' | 'exiting' | 'over'

class LocalApp extends EventEmitter implements AppCalls {
  readonly isPackaged = settings.isPackaged
  readonly runningUnderARM64Translation = false
  readonly commandLine = commandLine
  readonly dock =
    process.platform === 'darwin' ? { setIcon: (() => undefined) as Dock['setIcon'] } : undefined
  name = packageFacts.productName ?? packageFacts.name
  userAgentFallback = `${this.name}/${packageFacts.version}`

  readonly #windows = new Set<QuittableWindow>()
  readonly #unfinished = new Set<Promise<unknown>>()
  #isReady = false
  #stage: Stage = 'running'
  #exitCode = 0
  #lock: InstanceLock | null = null

  getName = (): string => this.name
  setName = (name: string): void => {
    this.name = name
  }
  getVersion = (): string => settings.version ?? packageFacts.version
  getAppPath = (): string => appFolder
  getPath: App['getPath'] = getPath
  setPath = setPath
  setAppLogsPath: App['setAppLogsPath'] = (path) => {
    if (path) setPath('logs', path)
  }
  setAboutPanelOptions = (): void => undefined
  /** By this, Windows finds the program's entry in the start menu. */
  userModelId: string | null = null
  setAppUserModelId = (id: string): void => {
    this.userModelId = id
  }

  isReady = (): boolean => this.#isReady

  whenReady(): Promise<void> {
    return this.#isReady ? Promise.resolve() : new Promise((resolve) => this.once('ready', () => resolve()))
  }

  /** Everything that the host registers while it loads is in place when this runs. */
  becomeReady(): void {
    if (this.#stage === 'over') return
    this.#isReady = true
    this.emit('ready', shellEvent({}), {})
    this.#lock?.onLaunch((launch) => this.#secondInstance(launch))
  }

  requestSingleInstanceLock(data?: Record<string, unknown>): boolean {
    if (this.#lock) return true
    const launch = { argv: process.argv, workingDirectory: process.cwd(), data: data ?? null }
    this.#lock = lockInstance(getPath('userData'), launch)
    if (this.#isReady) this.#lock?.onLaunch((other) => this.#secondInstance(other))
    return this.#lock !== null
  }

  hasSingleInstanceLock = (): boolean => this.#lock !== null

  releaseSingleInstanceLock(): void {
    this.#lock?.release()
    this.#lock = null
  }

  #secondInstance({ argv, workingDirectory, data }: Launch): void {
    this.emit('second-instance', shellEvent({}), argv, workingDirectory, data)
  }

  windowOpened(window: QuittableWindow): void {
    this.#windows.add(window)
  }

  windowClosed(window: QuittableWindow): void {
    this.#windows.delete(window)
    if (this.#windows.size > 0) return
    if (this.#stage === 'exiting') void this.#end()
    else if (this.#stage === 'quitting') this.#finishQuit()
    else if (this.listenerCount('window-all-closed') > 0) this.emit('window-all-closed')
    else this.quit()
  }

  /** A window that refuses to close cancels the quit. */
  closeRefused(): void {
    if (this.#stage === 'quitting') this.#stage = 'running'
  }

  quit(): void {
    if (this.#stage !== 'running') return
    this.#stage = 'quitting'
    if (this.#isPrevented('before-quit')) {
      this.#stage = 'running'
      return
    }
    if (this.#windows.size === 0) this.#finishQuit()
    else for (const window of [...this.#windows]) window.close()
  }

  /** Leaves without asking anyone. */
  exit(code = 0): void {
    if (this.#stage === 'over') return
    this.#exitCode = code
    this.#stage = 'exiting'
    if (this.#windows.size === 0) void this.#end()
    else for (const window of [...this.#windows]) window.destroy()
  }

  #isPrevented(name: string): boolean {
    const event: Event = shellEvent({})
    this.emit(name, event)
    return event.defaultPrevented
  }

  #finishQuit(): void {
    if (this.#isPrevented('will-quit')) this.#stage = 'running'
    else void this.#end()
  }

  /** The process stays until this is done, at most five seconds. */
  finishBeforeExit(work: Promise<unknown>): void {
    const settled = work.catch(() => undefined).finally(() => this.#unfinished.delete(settled))
    this.#unfinished.add(settled)
  }

  async #end(): Promise<void> {
    if (this.#stage === 'over') return
    this.#stage = 'over'
    this.emit('quit', shellEvent({}), this.#exitCode)
    const patience = new Promise((resolve) => setTimeout(resolve, 5_000))
    await Promise.race([Promise.all(this.#unfinished), patience])
    this.releaseSingleInstanceLock()
    process.exit(this.#exitCode)
  }

  startsAnew = false

  /** Whoever drives this process also starts the next one. */
  relaunch: App['relaunch'] = (options) => {
    this.startsAnew = true
    if (isDriven) return
    const args = options?.args ?? process.argv.slice(1)
    process.on('exit', () => {
      spawn(options?.execPath ?? process.execPath, args, { stdio: 'inherit', detached: true }).unref()
    })
  }

  isInApplicationsFolder = (): boolean => settings.isInApplicationsFolder

  /** The moved copy starts anew, from its new place. */
  moveToApplicationsFolder = (): boolean => {
    process.env.LOCAL_SHELL_IN_APPLICATIONS = '1'
    this.relaunch()
    this.quit()
    return true
  }
}

export const app = new LocalApp()

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => app.quit())
