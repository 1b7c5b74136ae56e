import { useEffect, useState, useSyncExternalStore } from 'react'
import { openDialogs, subscribeOverlayState, topmostDialog } from '@/ui/core/keys/overlays'
import { motionDurationMs } from '@/ui/kit/motion/durations'

interface Standing {
  readonly news: string | undefined
  /** The dialogs that were open when it last came forward. */
  readonly above: WeakSet<Element>
  readonly isAway: boolean
  /** It has been away since it last came forward. */
  readonly wasAway: boolean
}

const comingForward = (news: string | undefined): Standing => ({
  news,
  above: new WeakSet(openDialogs()),
  isAway: false,
  wasAway: false,
})

/**
 * For what stands in the corner of the window above everything: it makes way for each dialog that opens, whose buttons
 * may end in the same corner, until that closes. With news it comes forward, and whenever the learner wants it.
 */
export function useMakingWay(news: string | undefined) {
  const dialog = useSyncExternalStore(subscribeOverlayState, topmostDialog)
  const [earlier, setStanding] = useState(() => comingForward(news))
  const latest = earlier.news === news ? earlier : comingForward(news)
  const isCovering = dialog !== null && !latest.above.has(dialog)
  const standing = isCovering && !latest.isAway ? { ...latest, isAway: true, wasAway: true } : latest
  if (standing !== earlier) setStanding(standing)
  const { isAway, wasAway } = standing

  useEffect(() => {
    if (isCovering || !isAway) return
    // As soon as a dialog has faded out, the next one may open.
    const timer = setTimeout(
      () => setStanding((current) => ({ ...current, isAway: false })),
      motionDurationMs('emphasis'),
    )
    return () => clearTimeout(timer)
  }, [isCovering, isAway])

  return { isAway, wasAway, comeForward: () => setStanding(comingForward(news)) }
}
