import { useEffect, useState } from 'react'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { JudgmentSubmission } from './judgment-submission'
import { createUnansweredJudgments, type UnansweredJudgments } from './unanswered-judgments'

/** Stores what a screen sends by itself for as long as it has no answer. The submission has to be that of the screen. */
export function useUnansweredJudgments({ submitRequest }: JudgmentSubmission): UnansweredJudgments {
  const [unanswered] = useState(() =>
    createUnansweredJudgments({ outbox: offlineOutbox, userId: activeAccountId(), submitRequest }),
  )
  useEffect(() => {
    unanswered.screenAppears()
    return unanswered.screenGoes
  }, [unanswered])
  return unanswered
}
