import { app, crashReporter, type WebContents } from 'electron'
import { log } from '../log/host-log'
import { normalizeRoute } from '../log/route'
import type { RecordFault } from './fault-recorder'

/** For the processes beside the pages: their clean exit or kill is no fault. */
const isCrash = (reason: string): boolean => reason === 'crashed' || reason === 'oom'

/** The system or security software ended the page, which need only be loaded again. */
const isKill = (reason: string): boolean => ['killed', 'abnormal-exit', 'memory-eviction'].includes(reason)

/** What ends a page twice within this time may do so for ever, and the learner must know. */
const KILL_INTERVAL_MS = 10_000

/** As the system's own documentation writes these codes: 0xC0000005. */
function formatExitCode(code: number): string {
  return `0x${(code >>> 0).toString(16).toUpperCase().padStart(8, '0')}`
}

function routeOf(address: string): string {
  return URL.canParse(address) ? normalizeRoute(new URL(address).pathname) : '未知页面'
}

export interface CrashHooks {
  readonly recordFault: RecordFault
  readonly onPageCrash: (page: WebContents, feedbackId: string) => void
  readonly onPageKilled: (page: WebContents) => void
}

/** Called once, when the host loads. Crash dumps stay on this computer until a learner exports them. */
export function installCrashHooks({ recordFault, onPageCrash, onPageKilled }: CrashHooks): void {
  try {
    crashReporter.start({ uploadToServer: false })
  } catch (failure) {
    log.warn('崩溃转储没有启动，应用继续运行', failure)
  }

  const killedAt = new WeakMap<WebContents, number>()
  function isKilledAgain(page: WebContents): boolean {
    const now = performance.now()
    const before = killedAt.get(page)
    killedAt.set(page, now)
    return before !== undefined && now - before < KILL_INTERVAL_MS
  }

  app.on('render-process-gone', (_event, page, { reason, exitCode }) => {
    if (reason === 'clean-exit') return
    // Either way the page is loaded again. Within this event Electron itself can crash of that.
    if (isKill(reason) && !isKilledAgain(page)) {
      setImmediate(onPageKilled, page)
      return
    }
    const route = routeOf(page.getURL())
    const fault = new Error(`页面进程崩溃（${reason}，退出码 ${formatExitCode(exitCode)}）：${route}`)
    setImmediate(onPageCrash, page, recordFault(fault))
  })
  app.on('child-process-gone', (_event, { reason, exitCode, name, serviceName, type }) => {
    if (!isCrash(reason)) return
    const process = name || serviceName || type
    recordFault(new Error(`子进程崩溃（${process}，${reason}，退出码 ${formatExitCode(exitCode)}）`))
  })
}
