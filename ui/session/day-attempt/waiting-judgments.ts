import type { OutboxItem } from '@/ui/core/outbox/outbox-item'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { eligibleOutboxItems } from '@/ui/core/outbox/replay-order'
import { activeAccountId } from '@/ui/core/storage/account-scope'

/** Judgments of the attempt that wait on this computer; those that were refused for good count no more. */
export function waitingJudgments(attemptId: string | undefined): readonly OutboxItem[] {
  if (attemptId === undefined) return []
  const userId = activeAccountId()
  const { offlineQueue } = useOfflineProgressStore.getState()
  return eligibleOutboxItems(offlineQueue, () => true).filter(
    (item) => item.userId === userId && item.attempt_id === attemptId,
  )
}
