import type { AppUpdater, UpdateDownloadedEvent, UpdateInfo } from 'electron-updater'
import {
  type InstallRecovery,
  RETRIED_UPDATE_ERRORS,
  type UpdateErrorKind,
  type UpdateStatus,
  validateUpdateStatus,
} from '@/shared/contracts/bridge/updates'
import type { HostLog } from '../log/host-log'
import { toUpdateError } from './updater-failures'

const RETRY_DELAY_MS = 30 * 60_000
const MIN_SPACING_MS = 30 * 60_000
const INSTALL_DELAY_MS = 3000

export type Updater = Pick<
  AppUpdater,
  | 'autoDownload'
  | 'autoInstallOnAppQuit'
  | 'logger'
  | 'on'
  | 'checkForUpdates'
  | 'downloadUpdate'
  | 'quitAndInstall'
>

export interface UpdateDependencies {
  readonly version: string
  readonly isPackaged: boolean
  readonly recovery: InstallRecovery
  /** After the silent installer has failed once, the next one shows what it does. */
  readonly useVisibleInstaller: boolean
  readonly log: HostLog
  readonly recordFault: (failure: unknown) => void
  readonly tellPage: (status: UpdateStatus) => void
  /** Keeps what the next start needs to judge the install, and tells the learner. */
  readonly onDownloaded: (update: UpdateDownloadedEvent) => void
  /** True while a close or quit waits for the page; an update is then installed along with it. */
  readonly isExiting: () => boolean
}

/** Only packages update themselves; a developer may ask for a failure, to see what the page makes of it. */
function developmentAnswer(version: string): UpdateStatus {
  if (process.env.QV_DEV_SIMULATED_UPDATE_ERROR !== 'integrity') return { status: 'disabled', version }
  return { status: 'error', version, error: { kind: 'integrity', message: '开发态模拟' } }
}

/** Owns the updater for the whole run: it checks by itself, downloads when the page asks, installs by quitting. */
export function createUpdateController(dependencies: UpdateDependencies) {
  const { version, isPackaged, recovery, useVisibleInstaller, log } = dependencies
  /** What is known. A check under way changes nothing of it, so that an offer can be taken meanwhile. */
  let status: UpdateStatus = { status: 'not-available', version }
  let latestVersion = version
  /** After a failure that waiting will not cure, only the learner starts a check. */
  let halted = false
  const reportedKinds = new Set<UpdateErrorKind>()
  let retryTimer: NodeJS.Timeout | undefined
  let installTimer: NodeJS.Timeout | undefined
  let lastCheckAt = 0
  /** The learner waits for the check that is under way, whoever began it. */
  let isCheckAwaited = false
  let quittingForUpdate = false
  let lastFailure: unknown
  let installDownloaded: (() => void) | null = null

  let handOver = (_updater: Updater): void => undefined
  /** Nothing reaches the updater before it is ready, so whoever asks earlier waits. */
  const ready = new Promise<Updater>((resolve) => {
    handOver = resolve
  })

  /** From when the learner takes an update until it is installed or fails, no other is looked for. */
  const isTaken = (): boolean => status.status === 'downloading' || status.status === 'downloaded'

  function publishUpdateStatus(next: UpdateStatus): void {
    const valid = validateUpdateStatus(next)
    if (!valid) {
      log.error('[update] 状态不符合共享契约，已拒发', next)
      return
    }
    status = valid
    dependencies.tellPage(valid)
  }

  function resume(): void {
    halted = false
    reportedKinds.clear()
  }

  function availableStatus({ version: found, releaseNotes }: UpdateInfo): UpdateStatus {
    return {
      status: 'available',
      version: found,
      ...(typeof releaseNotes === 'string' && { releaseNotes }),
    }
  }

  /** The updater reports a failure twice: by its event and by the call that failed. */
  function handleUpdaterError(failure: unknown, failed: 'check' | 'update'): void {
    if (failure === lastFailure) return
    lastFailure = failure
    const error = toUpdateError(failure)
    log.error('[update] 检查或下载失败', error)
    if (failed === 'check' && isTaken()) return
    const isRetried = RETRIED_UPDATE_ERRORS.includes(error.kind)
    // A computer often wakes before its network. The page has heard of the check, so it hears what still holds.
    if (failed === 'check' && isRetried && !isCheckAwaited) dependencies.tellPage(status)
    else publishUpdateStatus({ status: 'error', version: latestVersion, error })
    if (isRetried) {
      resume()
      retryTimer ??= setTimeout(() => {
        retryTimer = undefined
        void checkForUpdatesNow()
      }, RETRY_DELAY_MS)
      return
    }
    halted = true
    clearTimeout(retryTimer)
    retryTimer = undefined
    if (reportedKinds.has(error.kind)) return
    reportedKinds.add(error.kind)
    dependencies.recordFault(new Error(`桌面自动更新失败（${error.kind}）：${error.message}`))
  }

  async function lookForUpdate(): Promise<void> {
    const updater = await ready
    if (isTaken()) return
    await updater.checkForUpdates().catch((failure: unknown) => handleUpdaterError(failure, 'check'))
  }

  async function checkForUpdatesNow(): Promise<void> {
    lastCheckAt = Date.now()
    await lookForUpdate()
  }

  function quitAndInstall(updater: Updater): void {
    quittingForUpdate = true
    const silent = !useVisibleInstaller
    log.info('[update] 退出并安装', { silent })
    updater.quitAndInstall(silent, true)
  }

  function scheduleQuitAndInstall(updater: Updater): void {
    if (installTimer) return
    installTimer = setTimeout(() => {
      installTimer = undefined
      if (status.status !== 'downloaded') return
      if (dependencies.isExiting()) scheduleQuitAndInstall(updater)
      else quitAndInstall(updater)
    }, INSTALL_DELAY_MS)
  }

  /** Called once the updater's cache is clean. */
  function takeUpdater(updater: Updater): void {
    updater.autoDownload = false
    updater.autoInstallOnAppQuit = !useVisibleInstaller
    updater.logger = log
    updater.on('error', (failure) => {
      // The updater quits even when its installer can't be started: the page must be able to settle before.
      quittingForUpdate = false
      // Only the call tells whether it was a check that failed, and it does so right after the event.
      setImmediate(handleUpdaterError, failure, 'update')
    })
    updater.on('checking-for-update', () => dependencies.tellPage({ status: 'checking', version }))
    updater.on('update-available', (update) => {
      if (isTaken()) return
      resume()
      latestVersion = update.version
      publishUpdateStatus(availableStatus(update))
    })
    updater.on('update-not-available', () => {
      if (isTaken()) return
      resume()
      latestVersion = version
      publishUpdateStatus({ status: 'not-available', version })
    })
    updater.on('download-progress', ({ percent }) => {
      const progress = Math.min(100, Math.max(0, Math.round(percent)))
      publishUpdateStatus({ status: 'downloading', version: latestVersion, progress })
    })
    updater.on('update-downloaded', (update) => {
      installDownloaded = () => quitAndInstall(updater)
      dependencies.onDownloaded(update)
      latestVersion = update.version
      publishUpdateStatus({ status: 'downloaded', version: latestVersion })
      scheduleQuitAndInstall(updater)
    })
    handOver(updater)
  }

  return {
    recovery,

    /** While it is true, nothing may hold the application back from quitting. */
    isQuittingForUpdate: (): boolean => quittingForUpdate,

    takeUpdater,

    /** Installs the downloaded update and starts the new version; null while there is none. */
    pendingInstall: (): (() => void) | null => (status.status === 'downloaded' ? installDownloaded : null),

    checkForUpdatesNow,

    /** For everything that may ask often: the timer, a focused window, a computer that woke up, the page. */
    checkForUpdatesIfDue(): void {
      const sinceLast = Date.now() - lastCheckAt
      // A clock that was put back says nothing about the last check.
      const isRecent = sinceLast >= 0 && sinceLast < MIN_SPACING_MS
      if (isPackaged && !halted && !isTaken() && !isRecent) void checkForUpdatesNow()
    },

    /**
     * For a page that came, or came back, after the news: nobody tells it before the next. A failure that is tried
     * again by itself was told to whoever asked.
     */
    repeatNews(): void {
      const isNews = status.status === 'error' ? halted : status.status !== 'not-available'
      if (isNews) dependencies.tellPage(status)
    },

    /** The learner asks, so it checks even while background checks are halted. */
    async checkByHand(): Promise<UpdateStatus> {
      if (!isPackaged) return developmentAnswer(version)
      isCheckAwaited = true
      await lookForUpdate()
      isCheckAwaited = false
      return status
    },

    /** Answers at once; the statuses pushed later tell the page how the download goes. */
    startDownload(): UpdateStatus {
      if (!isPackaged) return { status: 'disabled', version }
      if (status.status !== 'available') return status
      status = { status: 'downloading', version: status.version, progress: 0 }
      // The updater's own event reports a failed download.
      void ready.then((updater) => updater.downloadUpdate()).catch(() => undefined)
      return status
    },
  }
}

export type UpdateController = ReturnType<typeof createUpdateController>
