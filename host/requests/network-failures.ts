import type { NetworkFailure } from '@/shared/contracts/failures/desktop-errors'
import { normalizeRoute } from '../log/route'

const WINDOW_MS = 600_000
const MAX_KEYS = 256

export interface FailedRequest {
  readonly method: string
  readonly address: URL
  readonly requestId: string
  readonly appVersion: string
}

/** Sends a warning to the error reporter; failures with equal fingerprints are shown there as one. */
export type ReportWarning = (
  message: string,
  fingerprint: readonly string[],
  tags: Readonly<Record<string, string>>,
) => void

export interface ReporterDependencies {
  readonly logWarning: (message: string, facts: Readonly<Record<string, string | number>>) => void
  readonly report: ReportWarning
  readonly nowMs: () => number
}

interface FailureWindow {
  readonly startedAt: number
  count: number
}

/** Logs every network failure, and reports each kind of them once in ten minutes. */
export function createNetworkFailureReporter({ logWarning, report, nowMs }: ReporterDependencies) {
  // In the order of the last failure, the latest at the end.
  const windows = new Map<string, FailureWindow>()

  /** A window that began in the future is over too: the local clock was put back. */
  const isOver = ({ startedAt }: FailureWindow, now: number) =>
    now - startedAt >= WINDOW_MS || startedAt > now

  function dropOldKeys(now: number): void {
    if (windows.size <= MAX_KEYS) return
    for (const [key, { startedAt }] of windows) {
      if (now - startedAt >= WINDOW_MS) windows.delete(key)
    }
    for (const key of windows.keys()) {
      if (windows.size <= MAX_KEYS) return
      windows.delete(key)
    }
  }

  return ({ code, errorName }: NetworkFailure, request: FailedRequest): void => {
    const now = nowMs()
    const route = normalizeRoute(request.address.pathname)
    const key = `${errorName} ${route}`
    const previous = windows.get(key)
    const isFirst = !previous || isOver(previous, now)
    const current = isFirst ? { startedAt: now, count: 1 } : { ...previous, count: previous.count + 1 }
    windows.delete(key)
    windows.set(key, current)
    dropOldKeys(now)

    const facts = {
      method: request.method,
      route,
      request_id: request.requestId,
      app_version: request.appVersion,
    }
    logWarning('桌面网络失败', {
      error_code: code,
      error_name: errorName,
      ...facts,
      window_count: current.count,
    })
    if (!isFirst) return
    report(`desktop network failure: ${errorName}`, ['desktop-network-failure', errorName, route], {
      error_code: code,
      net_error_name: errorName,
      ...facts,
      previous_window_count: String(previous?.count ?? 0),
    })
  }
}

export type NetworkFailureReporter = ReturnType<typeof createNetworkFailureReporter>
