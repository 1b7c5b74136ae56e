import { useEffect, useState } from 'react'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { JudgmentSubmission } from './judgment-submission'
import { createUnansweredJudgments, type UnansweredJudgments } from './unanswered-judgments'

/** For the judgments that a screen sends by itself. The submission has to be that of the screen. */
export function useUnansweredJudgments(
  { submitRequest }: JudgmentSubmission,
  run: { readonly walk: () => { readonly sessionId: string } },
): UnansweredJudgments {
  const [userId] = useState(activeAccountId)
  const [unanswered] = useState(() =>
    createUnansweredJudgments({ outbox: offlineOutbox, userId, submitRequest }),
  )
  useEffect(
    () => () => {
      // Else they are left when the session ends; but after a sign-out nobody ends it.
      if (activeAccountId() !== userId) unanswered.leave(run.walk().sessionId)
    },
    [unanswered, userId, run],
  )
  return unanswered
}
