/** The longest that the platform's timer can wait. */
const MAX_TIMER_DELAY_MS = 2_147_483_647

let timer: ReturnType<typeof setTimeout> | undefined

export function cancelScheduledRefresh(): void {
  clearTimeout(timer)
  timer = undefined
}

/** The one timer of the session: a new plan replaces the old one. A long wait is reached in steps. */
export function armRefreshTimer(waitMs: number, refresh: () => void): void {
  cancelScheduledRefresh()
  const step = Math.min(waitMs, MAX_TIMER_DELAY_MS)
  timer = setTimeout(() => {
    timer = undefined
    if (waitMs > step) armRefreshTimer(waitMs - step, refresh)
    else refresh()
  }, step)
}
