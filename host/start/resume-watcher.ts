const WAKE_EVENTS = ['resume', 'unlock-screen', 'user-did-become-active'] as const
export type WakeReason = (typeof WAKE_EVENTS)[number]

const DEBOUNCE_MS = 10_000
/** The network needs a moment after the computer has woken up. */
const DELAY_MS = 1500

export interface WakeSource {
  on(event: WakeReason, listener: () => void): unknown
  removeListener(event: WakeReason, listener: () => void): unknown
}

export interface WakeScheduler {
  /** Replaces a pending action. */
  schedule(delayMs: number, action: () => void): void
  cancel(): void
  now(): number
}

function timerScheduler(): WakeScheduler {
  let timer: NodeJS.Timeout | undefined
  return {
    schedule(delayMs, action) {
      clearTimeout(timer)
      timer = setTimeout(action, delayMs)
    },
    cancel: () => clearTimeout(timer),
    now: () => Date.now(),
  }
}

/** Reports each wake-up of the computer once, even when the system signals it several times. */
export function createResumeWatcher(
  source: WakeSource,
  onResumed: (reason: WakeReason) => void,
  scheduler: WakeScheduler = timerScheduler(),
) {
  let lastAccepted = Number.NEGATIVE_INFINITY
  let listeners: ReadonlyMap<WakeReason, () => void> | null = null

  function hear(reason: WakeReason): void {
    const now = scheduler.now()
    const since = now - lastAccepted
    // After the clock was set back, events must not be ignored until it has caught up.
    if (since >= 0 && since < DEBOUNCE_MS) return
    lastAccepted = now
    scheduler.schedule(DELAY_MS, () => onResumed(reason))
  }

  return {
    start(): void {
      if (listeners) return
      listeners = new Map(WAKE_EVENTS.map((reason) => [reason, () => hear(reason)]))
      for (const [reason, listener] of listeners) source.on(reason, listener)
    },
    stop(): void {
      for (const [reason, listener] of listeners ?? []) source.removeListener(reason, listener)
      listeners = null
      scheduler.cancel()
    },
  }
}
