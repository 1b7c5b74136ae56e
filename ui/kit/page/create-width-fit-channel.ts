/*
 * Keeps the leases that have not been released and applies a wish when it is opened, declared or
 * becomes present.
 */
import type { WidthFitChannel, WidthFitIntent, WidthFitLease } from './width-fit'

/** Passes on what present reporters declare, the last one last. Those that leave take nothing back. */
export function createWidthFitChannel(apply: (intent: WidthFitIntent) => void): WidthFitChannel {
  const leases = new Set<WidthFitLease>()
  // A lease without a wish yet, or not present, applies nothing.
  const applyIfPresent = ({ intent, present }: WidthFitLease) => {
    if (present && intent !== undefined) apply(intent)
  }
  return {
    open(intent, present) {
      const lease = { intent, present }
      leases.add(lease)
      applyIfPresent(lease)
      return lease
    },
    declare(lease, intent) {
      if (!leases.has(lease)) return
      lease.intent = intent
      applyIfPresent(lease)
    },
    setPresent(lease, present) {
      // A repeat of the same presence must not apply the wish again.
      if (!leases.has(lease) || lease.present === present) return
      lease.present = present
      applyIfPresent(lease)
    },
    release(lease) {
      leases.delete(lease)
    },
  }
}
