import type { JudgeResponse } from '@/shared/contracts/learning/judgments'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import type { OutboxItem } from './outbox-item'

/** Tells the screens what the server said to a replayed judgment. */
export type ReplayReceipt =
  | { readonly kind: 'accepted'; readonly item: OutboxItem; readonly response: JudgeResponse }
  | {
      readonly kind: 'position-stale'
      readonly item: OutboxItem
      readonly error: unknown
      readonly serverPosition: number
      /** The item, then the corrections that went with it. */
      readonly removed: readonly OutboxItem[]
      /** True once for each attempt in one run of the queue. */
      readonly notify: boolean
    }

export type ReplayReceiptListener = (receipt: ReplayReceipt) => void

const receipts = createAnnouncer<ReplayReceipt>()

/** Hears what the server said to each replayed judgment. */
export function subscribeReplayReceipts(listener: ReplayReceiptListener): () => void {
  return receipts.subscribe((receipt) => {
    try {
      listener(receipt)
    } catch (error) {
      console.error('补传回执处理失败:', error)
    }
  })
}

export const publishReplayReceipt = receipts.announce

/** The study session a screen shows: an attempt at a Day with its visit, or any other one by its id. */
export interface ReceiptScope {
  readonly userId: string | null
  readonly attemptId?: string | undefined
  readonly visitId?: string | undefined
  readonly sessionId?: string | undefined
}

/** "position" asks whether it moved the attempt, "time" whether it counts for the study time of this visit. */
export type ReceiptLevel = 'global' | 'position' | 'time'

export function matchesReceiptScope(
  { userId, attemptId, visitId, sessionId }: ReceiptScope,
  { item }: Pick<ReplayReceipt, 'item'>,
  level: ReceiptLevel,
): boolean {
  if (userId === null || item.userId !== userId) return false
  if (level === 'global') return true
  if (attemptId !== undefined) {
    if (item.attempt_id !== attemptId) return false
    return level === 'position' || (visitId !== undefined && item.visit_id === visitId)
  }
  return level === 'time' && sessionId !== undefined && item.session_id === sessionId
}
