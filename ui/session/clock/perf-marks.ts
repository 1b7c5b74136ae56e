import { callReporter } from '@/ui/core/failures/error-reporter'

interface PerfMark {
  readonly type: string
  readonly payload: Readonly<Record<string, unknown>>
  readonly timestamp: string
}

declare global {
  interface Window {
    /** The latest marks, for whoever looks into a slow session with the developer tools. */
    __QV_PERF?: PerfMark[]
  }
}

const MARKS_KEPT = 200

/** Milliseconds on a clock that nobody sets, for durations. */
export function perfNow(): number {
  return globalThis.performance?.now() ?? Date.now()
}

/** Notes how long something took the learner or the page. */
export function recordPerfMark(type: 'judgment' | 'word-switch', payload: PerfMark['payload'] = {}): void {
  if (typeof window === 'undefined') return
  window.__QV_PERF ??= []
  window.__QV_PERF.push({ type, payload, timestamp: new Date().toISOString() })
  window.__QV_PERF.splice(0, window.__QV_PERF.length - MARKS_KEPT)
  callReporter((client) => {
    client.addBreadcrumb({ category: 'performance', message: type, data: { ...payload }, level: 'info' })
    return undefined
  })
  console.info(`[QV-PERF] ${type}`, payload)
}
