const QUIET_MS = 60_000
const MAX_REMEMBERED = 500

/** Two errors with one key are one problem. */
function errorKey(error: unknown): string {
  if (!(error instanceof Error)) return String(error)
  const digest: unknown = Reflect.get(error, 'digest')
  return `${error.name}:${error.message}:${digest ?? ''}`
}

/** Remembers what was reported, so that a fault that repeats itself is reported once a minute. */
export function createReportMemory(): (error: unknown, now?: number) => boolean {
  const reportedAt = new Map<string, number>()
  return (error, now = Date.now()) => {
    const key = errorKey(error)
    const last = reportedAt.get(key)
    if (last !== undefined && now - last < QUIET_MS) return false
    reportedAt.delete(key)
    reportedAt.set(key, now)
    const [oldest] = reportedAt.keys()
    if (oldest !== undefined && reportedAt.size > MAX_REMEMBERED) reportedAt.delete(oldest)
    return true
  }
}

/** Whether to report this error now. Answering yes counts it as reported. Each process has one memory. */
export const shouldSendErrorReport = createReportMemory()
