import { SETTLEMENT_TIMEOUT_MS, validateSettlementSummary } from '@/shared/contracts/bridge/settlement'
import type { HostLog } from '../log/host-log'
import { hasLivePage, type PageWindow, pushToPage } from '../window/page-push'

interface ClosableWindow extends PageWindow {
  close(): void
}

interface Cancellable {
  preventDefault(): void
}

export interface ClosingDependencies {
  readonly mainWindow: () => ClosableWindow | null
  readonly quit: () => void
  /** An update quits by itself and waits for nobody. */
  readonly isQuittingForUpdate: () => boolean
  readonly log: HostLog
}

/**
 * Gives the page time to settle its open study session before the window closes or the application quits.
 * However many closes and quits come together, the page is asked once, and all of them wait for its answer.
 */
export function createClosing({ mainWindow, quit, isQuittingForUpdate, log }: ClosingDependencies) {
  let closingWindow = false
  let quitting = false
  let pending: { readonly wait: Promise<void>; readonly release: () => void } | null = null

  /** Never fails; ends with the page's answer, with the time-out, or at once when no page is left. */
  function awaitPageSettlement(window: PageWindow): Promise<void> {
    if (pending) return pending.wait
    if (!hasLivePage(window)) return Promise.resolve()
    let release = (): void => undefined
    const wait = new Promise<void>((resolve) => {
      const timer = setTimeout(() => {
        log.warn('退出前会话结算超时，按尽力而为放行', { timeout_ms: SETTLEMENT_TIMEOUT_MS })
        release()
      }, SETTLEMENT_TIMEOUT_MS)
      release = () => {
        clearTimeout(timer)
        pending = null
        resolve()
      }
    })
    pending = { wait, release }
    pushToPage(window, 'app:before-quit')
    return wait
  }

  /** A close or quit that was held goes through once the page has had its time. */
  const mayLeave = (): boolean => isQuittingForUpdate() || (!pending && (closingWindow || quitting))

  return {
    /** True from the first close or quit on, also while it still waits for the page. */
    isExiting: (): boolean => isQuittingForUpdate() || closingWindow || quitting,

    holdClose(window: ClosableWindow, close: Cancellable): void {
      if (!hasLivePage(window) || mayLeave()) return
      close.preventDefault()
      if (closingWindow) return
      closingWindow = true
      void awaitPageSettlement(window).then(() => {
        if (!window.isDestroyed()) window.close()
      })
    },

    holdQuit(request: Cancellable): void {
      if (mayLeave()) return
      const window = mainWindow()
      const isFirst = !quitting
      quitting = true
      if (!window || !hasLivePage(window)) return
      request.preventDefault()
      if (!isFirst) return
      void awaitPageSettlement(window).then(quit)
    },

    pageSettled(answer: unknown): void {
      const summary = validateSettlementSummary(answer)
      if (!summary) log.warn('退出前会话结算确认载荷不合契约')
      else if (summary.failed > 0) log.error('退出前会话结算部分失败', summary)
      else log.info('退出前会话结算完成', summary)
      pending?.release()
    },

    /** A page that has crashed will not answer any more. */
    pageGone(): void {
      pending?.release()
    },

    windowClosed(): void {
      closingWindow = false
      pending?.release()
    },
  }
}
