import { toast } from 'sonner'
import type { DaySession } from '@/shared/contracts/learning/days'
import { invalidateDayPreview } from '@/ui/core/cache/invalidation'
import { getQueryClient } from '@/ui/core/cache/query-client'
import {
  classifyPassConflict,
  type JudgedAttempt,
  PASS_ENDED_ELSEWHERE_MESSAGE,
  PASS_SYNCED_ELSEWHERE_MESSAGE,
} from '@/ui/core/outbox/pass-conflict'
import { matchesReceiptScope, type ReplayReceipt } from '@/ui/core/outbox/replay-receipts'
import type { DayRun } from './day-run'

function refreshPreview({ shown }: DayRun): void {
  const client = getQueryClient()
  if (client) void invalidateDayPreview(client, shown().day)
}

/**
 * Begins again from where the attempt stands, which the screen has lost. Null when it is over, for which the learner is
 * led back to the preview, or when they have left already.
 */
export function catchUp(run: DayRun): Promise<DaySession | null> {
  run.change((walk) => ({ ...walk, claim: null }))
  refreshPreview(run)
  return run.isLeft ? Promise.resolve(null) : run.shown().attempt.resynchronizeSession()
}

/** The same where nothing waits for it: a failure takes the place of the word. */
export function rejoinAttempt(run: DayRun): void {
  catchUp(run).catch((error) => console.error('同步这一遍失败:', error))
}

/**
 * Follows an attempt that moved on or ended without this screen. False when the failure says nothing of the kind. The
 * advice is for a word that is marked as seen, too.
 */
export function followAttempt(run: DayRun, error: unknown, judged: JudgedAttempt, advice?: string): boolean {
  const conflict = classifyPassConflict(error, judged)
  if (!conflict) return false
  if (run.isLeft) {
    refreshPreview(run)
    return true
  }
  if (conflict.kind === 'position-stale') {
    const { attempt } = conflict
    run.change((walk) => ({ ...walk, attempt }))
    rejoinAttempt(run)
    const round = run.words()[attempt.position]?.review_round
    const isSeenNext = round === 'R1' || round === 'R2'
    toast(PASS_SYNCED_ELSEWHERE_MESSAGE, { description: isSeenNext ? advice : undefined })
    return true
  }
  run.change((walk) => ({ ...walk, attempt: undefined, claim: null }))
  refreshPreview(run)
  toast(PASS_ENDED_ELSEWHERE_MESSAGE)
  run.shown().returnToPreview()
  return true
}

/** Takes in what the server said to a judgment that had waited. */
export function followReceipt(run: DayRun, userId: string | null, receipt: ReplayReceipt): void {
  if (!matchesReceiptScope({ userId }, receipt, 'global')) return
  const { attempt } = run.store.getState()
  if (receipt.kind === 'accepted') run.takeSent(receipt)
  else if (attempt && receipt.item.attempt_id === attempt.id && receipt.notify) {
    followAttempt(run, receipt.error, { attempt, finalTask: false })
  }
}
