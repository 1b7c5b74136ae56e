/*
 * Runs the real controller against a fake updater whose events and promises each test steers, on a
 * fake clock that makes seconds and half hours pass at once. `run` wires both together with spies
 * and gathers in `statuses` what the page is told, in order. A status that a method merely returns
 * is not in that list. Since the controller works through promises and `setImmediate`, many tests
 * advance the clock by 0 before they look at the outcome.
 */
import { EventEmitter } from 'node:events'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { UpdateStatus } from '@/shared/contracts/bridge/updates'
import { createUpdateController, type UpdateDependencies, type Updater } from './update-controller'

const MINUTE = 60_000

// The date must lie far from 1970: the controller's last check starts at 0, and only a large
// distance makes the first background check due.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-05T08:00:00Z') })
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Both flags start as true, so a test can see that taking the updater changes them.
 */
class FeedUpdater extends EventEmitter {
  autoDownload = true
  autoInstallOnAppQuit = true
  logger = null
  checkForUpdates = vi.fn(async () => null as unknown)
  downloadUpdate = vi.fn(async () => [])
  quitAndInstall = vi.fn()

  /** What the feed offers from now on. */
  offers(version: string): void {
    // The event comes before the promise settles, so the controller's status is already set when
    // `checkByHand` returns it. The release notes are an array because only a string may reach the
    // status.
    this.checkForUpdates.mockImplementation(async () => {
      this.emit('update-available', { version, releaseNotes: ['not a text'] })
      return { isUpdateAvailable: true, updateInfo: { version } }
    })
  }

  findsNothing(): void {
    this.checkForUpdates.mockImplementation(async () => {
      this.emit('update-not-available')
      return { isUpdateAvailable: false }
    })
  }

  /** The updater tells a failed check twice. */
  fails(message: string): void {
    // Event and rejection carry the same Error object. The controller compares by identity, so a
    // new object for each would count as two failures.
    this.checkForUpdates.mockImplementation(async () => {
      const failure = new Error(message)
      this.emit('error', failure)
      throw failure
    })
  }

  /** From now on there is one check for all who ask, until the function that this answers lets it end. */
  holdCheck(): () => void {
    let letEnd = () => {}
    const isHeld = new Promise<void>((resolve) => {
      letEnd = resolve
    })
    // The current outcome is read right here, so `offers`, `findsNothing` or `fails` must be
    // called before this. It runs once, on release, and everyone who asked shares its promise.
    this.checkForUpdates.mockReturnValue(isHeld.then(this.checkForUpdates.getMockImplementation()))
    return letEnd
  }
}

/**
 * With `cacheIsClean` false the controller gets no updater until the test calls `takeUpdater`, and
 * checks wait until then.
 */
function run(changes: Partial<UpdateDependencies> = {}, cacheIsClean = true) {
  const updater = new FeedUpdater()
  const statuses: UpdateStatus[] = []
  const recordFault = vi.fn()
  const onDownloaded = vi.fn()
  const controller = createUpdateController({
    version: '1.3.6',
    isPackaged: true,
    recovery: { reason: null, downloadUrl: null },
    useVisibleInstaller: false,
    log: { info: vi.fn(), warn: vi.fn(), error: vi.fn() },
    recordFault,
    tellPage: (status) => statuses.push(status),
    onDownloaded,
    isExiting: () => false,
    ...changes,
  })
  const takeUpdater = () => controller.takeUpdater(updater as unknown as Updater)
  if (cacheIsClean) takeUpdater()
  return { controller, takeUpdater, updater, statuses, recordFault, onDownloaded }
}

test('an update is found, downloaded when asked for, and installed 3 seconds later', async () => {
  const { controller, updater, statuses, onDownloaded } = run()
  updater.offers('1.3.7')
  // There is no offer yet, so the call changes nothing and returns the current status.
  expect(controller.startDownload()).toEqual({ status: 'not-available', version: '1.3.6' })
  expect(await controller.checkByHand()).toEqual({ status: 'available', version: '1.3.7' })
  controller.repeatNews()
  // One entry comes from the event and one from `repeatNews`.
  expect(statuses).toEqual(Array(2).fill({ status: 'available', version: '1.3.7' }))
  expect(controller.startDownload()).toEqual({ status: 'downloading', version: '1.3.7', progress: 0 })
  // `startDownload` reaches the updater only after a promise, so `downloadUpdate` has not been
  // called before this step.
  await vi.advanceTimersByTimeAsync(0)
  expect(updater.downloadUpdate).toHaveBeenCalledOnce()

  // -1 is raised to 0, 40.4 rounds to 40 and 99.6 rounds to 100.
  for (const percent of [-1, 40.4, 99.6]) updater.emit('download-progress', { percent })
  expect(statuses.slice(-3).map(({ progress }) => progress)).toEqual([0, 40, 100])
  updater.emit('update-downloaded', { version: '1.3.7' })
  expect(onDownloaded).toHaveBeenCalledOnce()
  expect(statuses.at(-1)).toEqual({ status: 'downloaded', version: '1.3.7' })
  // A downloaded update ends the check before it reaches the updater, so the call count below
  // stays at one.
  expect(await controller.checkByHand()).toEqual(statuses.at(-1))
  expect(updater.checkForUpdates).toHaveBeenCalledOnce()

  await vi.advanceTimersByTimeAsync(2999)
  expect(controller.isQuittingForUpdate()).toBe(false)
  await vi.advanceTimersByTimeAsync(1)
  expect(controller.isQuittingForUpdate()).toBe(true)
  expect(updater.quitAndInstall).toHaveBeenCalledExactlyOnceWith(true, true)
})

test.each<[string, (updater: FeedUpdater) => void]>([
  ['finds a newer one', (updater) => updater.offers('1.3.8')],
  ['finds none', (updater) => updater.findsNothing()],
  ['fails', (updater) => updater.fails('HttpError: 404 ')],
])('an update can be taken during a check, which is not heard any more when it %s', async (_, setOutcome) => {
  const { controller, updater, statuses, recordFault } = run()
  updater.offers('1.3.7')
  await controller.checkForUpdatesNow()
  setOutcome(updater)
  const letEnd = updater.holdCheck()
  const found = controller.checkByHand()
  // Lets the check get past its wait for the updater and into the held call. Without this step
  // `startDownload` would come first and the check would end before asking the feed.
  await vi.advanceTimersByTimeAsync(0)
  const download = { status: 'downloading', version: '1.3.7', progress: 0 }
  expect(controller.startDownload()).toEqual(download)
  letEnd()
  expect(await found).toEqual(download)
  await vi.advanceTimersByTimeAsync(0)
  // The one entry is the first offer of 1.3.7; the outcome of the held check was dropped.
  expect(statuses).toHaveLength(1)
  expect(recordFault).not.toHaveBeenCalled()

  // A new Error that comes by event alone counts as a failure of the update itself, so it is told
  // although the update is taken. The version is still 1.3.7, as the offer of 1.3.8 was ignored.
  updater.emit('error', new Error('net::ERR_CONNECTION_RESET'))
  await vi.advanceTimersByTimeAsync(0)
  expect(statuses.at(-1)).toMatchObject({ status: 'error', version: '1.3.7' })
})

test.each([
  ['that nobody asked for leaves the offer', 'net::ERR_INTERNET_DISCONNECTED', false, 'available'],
  ['that the learner waits for is told', 'net::ERR_INTERNET_DISCONNECTED', true, 'error'],
  ['that is not tried again is told', 'HttpError: 404 ', false, 'error'],
])('a failed check %s', async (_, message, isAwaited, outcome) => {
  const { controller, updater, statuses } = run()
  updater.offers('1.3.7')
  await controller.checkByHand()
  updater.fails(message)
  const letEnd = updater.holdCheck()
  const check = controller.checkForUpdatesNow()
  updater.emit('checking-for-update')
  // Joins the check that is already held. `checkByHand` marks it as awaited before its first
  // pause, so the mark is set when the failure arrives.
  const found = isAwaited && controller.checkByHand()
  letEnd()
  await Promise.all([check, found])
  await vi.advanceTimersByTimeAsync(0)
  expect(statuses.map(({ status }) => status)).toEqual(['available', 'checking', outcome])
  // The three cases get here differently: an offer and a halted error are sent again, while an
  // error that will be retried is not, which leaves `statuses[2]` as the last entry.
  controller.repeatNews()
  expect(statuses.at(-1)).toEqual(statuses[2])
})

test('a close that waits for the page is not cut off by the install', async () => {
  let exiting = true
  const { updater } = run({ isExiting: () => exiting })
  updater.emit('update-downloaded', { version: '1.3.7' })
  // The timer fires, finds the exit under way and sets itself for another 3 seconds, which is why
  // the second wait has the same length.
  await vi.advanceTimersByTimeAsync(3000)
  expect(updater.quitAndInstall).not.toHaveBeenCalled()
  exiting = false
  await vi.advanceTimersByTimeAsync(3000)
  expect(updater.quitAndInstall).toHaveBeenCalledOnce()
})

test('an install that fails lets the page settle again before the next quit', async () => {
  const { controller, updater, statuses } = run({ useVisibleInstaller: true })
  expect(updater.autoInstallOnAppQuit).toBe(false)
  // The error comes while `quitAndInstall` is still running, after the controller has marked
  // itself as quitting, so its handler has to take that mark back.
  updater.quitAndInstall.mockImplementation(() => updater.emit('error', new Error('spawn failed')))
  updater.emit('update-downloaded', { version: '1.3.7' })
  await vi.advanceTimersByTimeAsync(3000)
  expect(updater.quitAndInstall).toHaveBeenCalledExactlyOnceWith(false, true)
  expect(controller.isQuittingForUpdate()).toBe(false)
  // The mark is cleared at once, but the status follows through `setImmediate` and needs one more
  // step of the clock.
  await vi.advanceTimersByTimeAsync(1)
  expect(statuses.at(-1)).toMatchObject({ status: 'error', error: { kind: 'unknown' } })
})

test('background checks keep half an hour apart, and wait for a clean cache', async () => {
  const { controller, takeUpdater, updater } = run({}, false)
  updater.findsNothing()
  controller.checkForUpdatesIfDue()
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  expect(updater.checkForUpdates).not.toHaveBeenCalled()
  // Releases the check asked for at minute 0, which is the first call. The next request, at minute
  // 10, is too close to it and is dropped.
  takeUpdater()
  controller.checkForUpdatesIfDue()
  await vi.advanceTimersByTimeAsync(15 * MINUTE)
  // The second call, at minute 25. A check by hand does not move the time that the spacing counts
  // from, so at minute 31 the background check is due and makes the third.
  await controller.checkByHand()
  expect(updater.checkForUpdates).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(6 * MINUTE)
  controller.checkForUpdatesIfDue()
  await vi.advanceTimersByTimeAsync(0)
  expect(updater.checkForUpdates).toHaveBeenCalledTimes(3)
})

test('what passes by itself is tried again once after half an hour', async () => {
  const { controller, updater, statuses, recordFault } = run()
  updater.fails('net::ERR_INTERNET_DISCONNECTED')
  expect(await controller.checkByHand()).toMatchObject({ status: 'error', error: { kind: 'offline' } })
  // Adds nothing, because a failure that is retried by itself is not repeated to the page.
  controller.repeatNews()
  expect(statuses).toHaveLength(1)
  expect(recordFault).not.toHaveBeenCalled()
  // Set before the half hour ends, so the retry timer meets a feed that works again.
  updater.offers('1.3.7')
  await vi.advanceTimersByTimeAsync(30 * MINUTE)
  expect(updater.checkForUpdates).toHaveBeenCalledTimes(2)
  expect(statuses.at(-1)).toEqual({ status: 'available', version: '1.3.7' })
})

test('a failure that waiting does not cure is one fault, and only the learner checks again', async () => {
  const { controller, updater, statuses, recordFault } = run()
  updater.fails('HttpError: 404 ')
  await controller.checkByHand()
  // This failure is a new Error of the same kind: the page hears of it again, but the fault is
  // recorded once for each kind until a check succeeds.
  await controller.checkByHand()
  controller.repeatNews()
  expect(statuses).toEqual(Array(3).fill(statuses[0]))
  expect(recordFault.mock.calls).toEqual([[new Error('桌面自动更新失败（not-found）：HttpError: 404')]])
  // Long past the spacing of half an hour, so only the halt can keep this background check away.
  await vi.advanceTimersByTimeAsync(90 * MINUTE)
  controller.checkForUpdatesIfDue()
  await vi.advanceTimersByTimeAsync(0)
  expect(updater.checkForUpdates).toHaveBeenCalledTimes(2)

  updater.offers('1.3.7')
  // The third call. The offer it finds lifts the halt, and the background check after it makes the
  // fourth.
  await controller.checkByHand()
  controller.checkForUpdatesIfDue()
  await vi.advanceTimersByTimeAsync(0)
  expect(updater.checkForUpdates).toHaveBeenCalledTimes(4)
})

test('only packages update themselves', async () => {
  const { controller, updater } = run({ isPackaged: false })
  const disabled = { status: 'disabled', version: '1.3.6' }
  expect(await controller.checkByHand()).toEqual(disabled)
  expect(controller.startDownload()).toEqual(disabled)
  controller.checkForUpdatesIfDue()
  // The variable is read at each call, so it takes effect on the controller that already exists.
  vi.stubEnv('QV_DEV_SIMULATED_UPDATE_ERROR', 'integrity')
  expect(await controller.checkByHand()).toMatchObject({
    error: { kind: 'integrity', message: '开发态模拟' },
  })
  vi.unstubAllEnvs()
  expect(updater.checkForUpdates).not.toHaveBeenCalled()
})
