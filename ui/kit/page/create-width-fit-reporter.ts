import type { WidthFitChannel, WidthFitIntent, WidthFitLease } from './width-fit'

interface Place {
  readonly channel: WidthFitChannel
  readonly lease: WidthFitLease
}

/** Holds one table's wish, and its place in the channel that the table is under at the moment. */
export function createWidthFitReporter() {
  let intent: WidthFitIntent | undefined
  let isPresent = true
  let place: Place | null = null
  let hasLeft = false
  return {
    /** What was reported before counts from now on. Returns a function that leaves the channel. */
    enter(channel: WidthFitChannel): () => void {
      const entered = { channel, lease: channel.open(intent, isPresent) }
      place = entered
      hasLeft = false
      return () => {
        channel.release(entered.lease)
        place = null
        hasLeft = true
      }
    },
    setPresent(present: boolean) {
      isPresent = present
      place?.channel.setPresent(place.lease, present)
    },
    report(next: WidthFitIntent) {
      if (hasLeft) return
      intent = next
      place?.channel.declare(place.lease, next)
    },
  }
}
