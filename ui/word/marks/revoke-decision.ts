/*
 * Settles whether marks may be removed, and under which confirmation. `decide` fetches the impact
 * and, where needed, waits for the learner's answer through the confirmation store.
 * `runWithRevokeConfirmation` takes such an asker, sends the removal with the confirmation it got,
 * and asks afresh when the server refuses for want of a valid one.
 */
import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { toast } from 'sonner'
import { APIError } from '@/shared/contracts/failures/api-error'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import type { MarkRevokeImpact } from '@/shared/contracts/learning/marks'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { MarkConfirmation } from './mark-events'
import { isAnalysisBatchMark, type MarkRequest } from './mark-request'
import { fetchMarkRevokeImpact } from './mark-writes'
import { markRevokeConfirmationStore } from './revoke-confirmation'

export type RevokeDecision =
  { readonly kind: 'proceed'; readonly confirmation: MarkConfirmation } | { readonly kind: 'cancel' }

export const cancelRevokeDecision: RevokeDecision = { kind: 'cancel' }

/** Decides whether marks may go away, and asks the learner where that costs something. */
export type RevokeAsker = (request: MarkRequest) => Promise<RevokeDecision>

/**
 * `useMnemonicMark` watches this key to see a question under way, so fetch and watcher must both
 * build it here. Batch ids are joined, as in `w1,w2`.
 */
export function markRevokeImpactKey(request: MarkRequest) {
  const { markKind } = request
  if (markKind === 'mnemonic') return queryKeys.markRevokeImpact(markKind, request.wordId, null)
  const wordIds = isAnalysisBatchMark(request) ? request.wordIds.join(',') : request.wordId
  return queryKeys.markRevokeImpact(markKind, wordIds, request.rootId)
}

function tellNotRevoked(): void {
  toast.error('暂时没能撤掉这个标记', { description: '稍后重试。' })
}

async function decide(client: QueryClient, request: MarkRequest): Promise<RevokeDecision> {
  let impact: MarkRevokeImpact
  try {
    // Nothing is reused from an earlier question, because the cost may have changed since.
    impact = await client.fetchQuery({
      queryKey: markRevokeImpactKey(request),
      queryFn: () => fetchMarkRevokeImpact(request),
      staleTime: 0,
      gcTime: 0,
      meta: silentQueryMeta,
    })
  } catch {
    // When the cost cannot be learnt, the marks stay.
    tellNotRevoked()
    return cancelRevokeDecision
  }
  if (!impact.requires_confirmation) return { kind: 'proceed', confirmation: null }
  // Also resolves to false when a newer question takes its place or the learner signs out.
  const isAgreed = await markRevokeConfirmationStore.getState().ask(impact)
  return isAgreed ? { kind: 'proceed', confirmation: impact.confirmation } : cancelRevokeDecision
}

export function useMarkRevokeConfirmation(): RevokeAsker {
  const client = useQueryClient()
  // The asker keeps its identity between renders, on which the memo in `useAnalysisSeenMarks`
  // depends.
  return useCallback((request) => decide(client, request), [client])
}

/** The removal would cost more, or other things, than the learner has agreed to. */
export const isRevokeConfirmationRequired = (error: unknown): boolean =>
  error instanceof APIError && error.code === ERROR_CODES.MARK_REVOKE_CONFIRMATION_REQUIRED

/** Sends a removal once the learner agrees to what it costs at that moment; null when the marks stay. */
export async function runWithRevokeConfirmation<Result>(
  ask: RevokeAsker | undefined,
  request: MarkRequest,
  send: (confirmation: MarkConfirmation) => Promise<Result>,
): Promise<Result | null> {
  let wasRefusedUnasked = false
  for (;;) {
    // Without an asker the removal goes out once with no confirmation, and a refusal is thrown
    // like any other error.
    const decision: RevokeDecision = ask ? await ask(request) : { kind: 'proceed', confirmation: null }
    if (decision.kind === 'cancel') return null
    try {
      return await send(decision.confirmation)
    } catch (error) {
      if (!ask || !isRevokeConfirmationRequired(error)) throw error
    }
    // The learner agreed, but to a cost that no longer holds. With `decide` each such round needs
    // another yes, so it cannot spin by itself.
    if (decision.confirmation !== null) continue
    // A server that wants a yes to nothing would be asked without end.
    if (wasRefusedUnasked) {
      tellNotRevoked()
      return null
    }
    // Counts only refusals of a null confirmation: the first leads to one more round, the second
    // gives up, so the server sees two such requests at most.
    wasRefusedUnasked = true
  }
}
