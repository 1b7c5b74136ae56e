/*
 * Asks the host for the measured offset and passes it on only when it is news. The last reported
 * offset and the running check live in the closure of the returned function, so a second check
 * made here would report independently.
 */
import type { ClientEventProps } from '@/shared/contracts/events/client-events'
import { getDesktopBridge, getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'

const ONE_DAY_SECONDS = 86_400
/** Clocks that drift by less than this are the same finding. */
const SAME_OFFSET_SECONDS = 60

type TrackEvent = (name: 'client_clock_offset', props: ClientEventProps<'client_clock_offset'>) => void

/** Tells the server how far this computer's clock is from its own, as the host has measured it. */
export function createClockOffsetCheck(trackEvent: TrackEvent): () => Promise<void> {
  let lastReportedOffset: number | null = null
  let runningCheck: Promise<void> | null = null

  function reportReason(offset: number): string | null {
    if (offset === 0 || !Number.isFinite(offset)) return null
    if (lastReportedOffset === null) return Math.abs(offset) > ONE_DAY_SECONDS ? 'exceeded' : 'compensated'
    // Compared with the last reported offset, not the last measured one, so slow drift adds up:
    // after a report of 10, 60 is silent and 110 is reported.
    return Math.abs(offset - lastReportedOffset) <= SAME_OFFSET_SECONDS ? null : 'changed'
  }

  async function runCheck(): Promise<void> {
    const bridge = getDesktopBridge()
    if (typeof bridge?.getClockOffsetSeconds !== 'function') return
    const offset = await bridge.getClockOffsetSeconds().catch(() => null)
    if (offset === null) return
    const reason = reportReason(offset)
    if (reason === null) return
    lastReportedOffset = offset
    trackEvent('client_clock_offset', {
      offset_seconds: offset,
      reason,
      platform: getDesktopPlatform() ?? 'unknown',
    })
  }

  return () => {
    // Calls during a run share its promise; it is cleared on success and failure alike, so a later
    // call measures again.
    runningCheck ??= runCheck().finally(() => {
      runningCheck = null
    })
    return runningCheck
  }
}
