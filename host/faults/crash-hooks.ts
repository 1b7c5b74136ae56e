import { app, crashReporter, type WebContents } from 'electron'
import { log } from '../log/host-log'
import { normalizeRoute } from '../log/route'
import type { RecordFault } from './fault-recorder'

/** A clean exit or a kill is no fault. */
const isCrash = (reason: string): boolean => reason === 'crashed' || reason === 'oom'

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
}

/** Called once, when the host loads. Crash dumps stay on this computer until a learner exports them. */
export function installCrashHooks({ recordFault, onPageCrash }: CrashHooks): void {
  try {
    crashReporter.start({ uploadToServer: false })
  } catch (failure) {
    log.warn('崩溃转储没有启动，应用继续运行', failure)
  }

  app.on('render-process-gone', (_event, page, { reason, exitCode }) => {
    if (!isCrash(reason)) return
    const route = routeOf(page.getURL())
    const fault = new Error(`页面进程崩溃（${reason}，退出码 ${formatExitCode(exitCode)}）：${route}`)
    onPageCrash(page, recordFault(fault))
  })
  app.on('child-process-gone', (_event, { reason, exitCode, name, serviceName, type }) => {
    if (!isCrash(reason)) return
    const process = name || serviceName || type
    recordFault(new Error(`子进程崩溃（${process}，${reason}，退出码 ${formatExitCode(exitCode)}）`))
  })
}
