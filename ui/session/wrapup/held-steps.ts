import type { OutboxItem } from '@/ui/core/outbox/outbox-item'
import type { useOfflineProgressStore, WrapupEntry } from '@/ui/core/outbox/progress-store'
import { eligibleOutboxItems } from '@/ui/core/outbox/replay-order'
import { judgmentsLanding } from '@/ui/session/judgments/judgments-under-way'
import type { AccountGuard } from './account-guard'

/** Which waiting judgments belong to a session; null when none do. */
export type SessionJudgments = { readonly sessionId: string } | { readonly dayId: string } | null

export type OfflineProgressNow = Pick<
  ReturnType<typeof useOfflineProgressStore.getState>,
  'isOnline' | 'offlineQueue' | 'enqueueWrapup'
>

/** Of each kind a session holds one at most: a newer one takes the place of the older. */
type HeldStep = 'settle' | 'advance' | 'record'

interface HeldStepsParts {
  readonly key: string
  readonly account: AccountGuard
  readonly progress: () => OfflineProgressNow
  readonly judgments: () => SessionJudgments
}

export type HeldSteps = ReturnType<typeof createHeldSteps>

/** What of a session's end has to wait: for the network, or for judgments of the session that go first. */
export function createHeldSteps({ key, account, progress, judgments }: HeldStepsParts) {
  return {
    /** Resolves once it is known of every judgment of the session whether it has arrived; null when it is now. */
    judgmentsLanding: () => judgmentsLanding((request) => belongsTo(judgments(), request)),
    hasWaitingJudgments(): boolean {
      const own = progress().offlineQueue.filter((item) => item.userId === account.accountId)
      // One that has failed several times goes again with the next connection, so it still counts.
      return eligibleOutboxItems(own, () => true).some((item) => belongsTo(judgments(), item))
    },
    /** False when nobody is there in whose name it could be sent later. */
    hold(step: HeldStep, actions: Pick<WrapupEntry, 'send' | 'abandon'>): boolean {
      const { accountId } = account
      if (accountId === null || account.isStale()) return false
      const session = judgments()
      progress().enqueueWrapup({
        key: step === 'settle' ? key : `${key}:${step}`,
        userId: accountId,
        waitsFor: (item) => belongsTo(session, item),
        ...actions,
      })
      return true
    },
  }
}

function belongsTo(
  session: SessionJudgments,
  item: Pick<OutboxItem, 'session_id' | 'day_id' | 'progress_id'>,
): boolean {
  if (session === null) return false
  if ('sessionId' in session) return item.session_id === session.sessionId
  return item.day_id === session.dayId || item.progress_id === session.dayId
}
