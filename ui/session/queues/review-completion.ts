import type { ReviewQueue } from '@/shared/contracts/learning/practice'
import { isPageOnline, subscribeConnectivity } from '@/ui/core/connectivity/network-status'

/** The words of this session are done, nothing is due any more today, or today's soft target is reached. */
export type FsrsCompletion = 'round' | 'today' | 'target'

export interface SoftTargetNotice {
  readonly dueDone: number
  readonly newWordsDone: number
}

/** Says how much was done when only the limits of the day keep the queue empty. */
export function fsrsSoftTargetNotice(queue: ReviewQueue | undefined): SoftTargetNotice | null {
  if (!queue || queue.beyond_target || queue.words.length > 0) return null
  const isNewLimited = queue.new_words_limited && queue.new_words_daily_limit > 0
  if (!queue.due_limited && !isNewLimited) return null
  return { dueDone: queue.reviews_done_today, newWordsDone: queue.new_words_used_today }
}

export function fsrsCompletionKind(queue: ReviewQueue | undefined): FsrsCompletion {
  if (fsrsSoftTargetNotice(queue)) return 'target'
  if (!queue || queue.words.length > 0) return 'round'
  return !queue.limited && queue.total_due === 0 ? 'today' : 'round'
}

/** How long the end screen may wait to learn what was completed. */
const PATIENCE_MS = 3000

interface Connection {
  readonly isOnline: () => boolean
  readonly subscribe: (listener: () => void) => () => void
}

const pageConnection: Connection = { isOnline: isPageOnline, subscribe: subscribeConnectivity }

/** Waits a moment, and not offline. What comes later is still to be heard from `late`. */
export async function awaitFsrsCompletion(
  completion: Promise<FsrsCompletion | null>,
  { isOnline, subscribe }: Connection = pageConnection,
): Promise<{
  readonly completion: FsrsCompletion
  readonly late: Promise<FsrsCompletion | null> | null
}> {
  let stopWaiting = () => {}
  const outOfPatience = new Promise<'late'>((resolve) => {
    const giveUp = () => resolve('late')
    const timer = setTimeout(giveUp, PATIENCE_MS)
    const giveUpOffline = () => {
      if (!isOnline()) giveUp()
    }
    const stopListening = subscribe(giveUpOffline)
    giveUpOffline()
    stopWaiting = () => {
      clearTimeout(timer)
      stopListening()
    }
  })
  try {
    const first = await Promise.race([outOfPatience, completion])
    return first === 'late'
      ? { completion: 'round', late: completion }
      : { completion: first ?? 'round', late: null }
  } finally {
    stopWaiting()
  }
}
