import { useEffect, useState } from 'react'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { JudgmentSubmission } from './judgment-submission'
import { createUnansweredJudgments, type UnansweredJudgments } from './unanswered-judgments'

/** For the judgments that a screen sends by itself. The submission has to be that of the screen. */
export function useUnansweredJudgments({ submitRequest }: JudgmentSubmission): UnansweredJudgments {
  const [userId] = useState(activeAccountId)
  const [unanswered] = useState(() =>
    createUnansweredJudgments({ outbox: offlineOutbox, userId, submitRequest }),
  )
  useEffect(
    () => () => {
      // The end of the session hands them over, but nothing of it ends once somebody else may be signed in.
      if (activeAccountId() !== userId) unanswered.handOver()
    },
    [unanswered, userId],
  )
  return unanswered
}
