import { useCallback, useEffect } from 'react'
import type { SettlementResponse } from '@/shared/contracts/learning/settlement'
import { completeDay, exitDay } from '@/ui/session/endpoints/days'
import type { EndFacts } from '@/ui/session/wrapup/settle-call'
import { useSessionWrapup } from '@/ui/session/wrapup/use-session-wrapup'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'

/** What the server says of the end; only a completion has a settlement. */
export type PlannedReceipt =
  { readonly kind: 'complete'; readonly response: SettlementResponse } | { readonly kind: 'exit' }

interface PlannedDayWrapupOptions {
  /** Null while no attempt runs. */
  readonly dayId: string | null
  readonly attemptId: string | undefined
  readonly visitId: string | null
  readonly onReceipt?: ((receipt: PlannedReceipt) => void) | undefined
  /** The visit is over: its id must not begin another one. */
  readonly onVisitEnded: (visitId: string) => void
}

export interface PlannedDayWrapup {
  /** Leaves the attempt, which can be gone on with. */
  readonly exitSession: () => void
  readonly completeSession: () => Promise<WrapupOutcome<PlannedReceipt>>
  readonly outcome: WrapupOutcome<PlannedReceipt> | null
}

const nowhere = () => {}

/** Ends the visit of a planned Day, and the attempt with it when the learner has come to its end. */
export function usePlannedDayWrapup(options: PlannedDayWrapupOptions): PlannedDayWrapup {
  const { dayId, attemptId, visitId, onReceipt, onVisitEnded } = options
  const sessionKey = dayId && [dayId, attemptId ?? '', ...(visitId ? [visitId] : [])].join(':')

  function prepare({ reason, endedAt: ended_at }: EndFacts): () => Promise<PlannedReceipt> {
    if (!dayId) return async () => ({ kind: 'exit' })
    if (visitId) onVisitEnded(visitId)
    const visit = { ended_at, visit_id: visitId ?? undefined }
    return async () => {
      if (reason === 'complete') {
        return { kind: 'complete', response: await completeDay(dayId, { attempt_id: attemptId, ...visit }) }
      }
      await exitDay(dayId, visit)
      return { kind: 'exit' }
    }
  }

  const { open, exit, complete, outcome } = useSessionWrapup<PlannedReceipt>({
    sessionKey,
    judgments: dayId ? { dayId } : null,
    prepare,
    onReceipt,
    leave: nowhere,
  })
  useEffect(() => {
    if (sessionKey) open()
  }, [sessionKey, open])

  return {
    exitSession: useCallback(() => exit(), [exit]),
    completeSession: useCallback(() => complete({ finished: true }), [complete]),
    outcome,
  }
}
