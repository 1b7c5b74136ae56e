/*
 * Ties the judgment submission to a React screen: it is built once, and reads the screen's current
 * options through a ref each time it needs them. Times of accepted answers reach the screen by two
 * ways, directly from the submission and through replay receipts for judgments sent later from the
 * outbox.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { captureSession } from '@/ui/core/api/session-generation'
import { invalidateAfterJudgmentSettlement, invalidateVocabulary } from '@/ui/core/cache/invalidation'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { postJudgment } from '@/ui/core/outbox/post-judgment'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import {
  matchesReceiptScope,
  type ReceiptScope,
  subscribeReplayReceipts,
} from '@/ui/core/outbox/replay-receipts'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { SessionTimes } from '@/ui/session/clock/session-times'
import { useVocabularySettlementFeedback } from '@/ui/word/notebook/use-settlement-feedback'
import { withinAnswerLimit } from './answer-limit'
import type { JudgingSession } from './judgment-request'
import { createJudgmentSubmission, type JudgmentSubmission } from './judgment-submission'

interface JudgmentSubmissionOptions extends JudgingSession {
  /** Takes the times of every accepted answer of this session, also of those sent later. */
  readonly onSessionTime?: ((answer: SessionTimes) => void) | undefined
  /** Which session is on screen now. */
  readonly receiptIdentity?: (() => ReceiptScope | null) | undefined
}

/** Submits the judgments of a session screen; what it gives stays the same for as long as the screen lives. */
export function useJudgmentSubmission(options: JudgmentSubmissionOptions): JudgmentSubmission {
  const client = useQueryClient()
  const { notice } = useVocabularySettlementFeedback()
  // The submission and the receipt listener outlive single renders, so they must read options from
  // here; captured directly, they would stay those of the first render. The layout effect updates
  // the ref before the passive effects of the same commit run.
  const latest = useRef(options)
  useLayoutEffect(() => {
    latest.current = options
  })

  useEffect(
    () =>
      subscribeReplayReceipts((receipt) => {
        const { onSessionTime, receiptIdentity } = latest.current
        const identity = receiptIdentity?.()
        // A receipt counts only if it was accepted and the screen names a session at that moment.
        // The scope check then keeps times of another session out of this one.
        if (receipt.kind !== 'accepted' || !identity) return
        if (matchesReceiptScope(identity, receipt, 'time')) onSessionTime?.(receipt.response)
      }),
    [],
  )

  // The state initializer keeps one submission for the life of the screen, so client and notice
  // are those of the first render.
  const [submission] = useState(() => {
    const learner = activeAccountId()
    return createJudgmentSubmission({
      // A sign-out leaves the session the learner's own, another account doesn't: for a screen
      // opened by '42', both '42' and null pass, while '43' fails.
      isOwnSession: () => [learner, null].includes(activeAccountId()),
      outbox: offlineOutbox,
      captureSession,
      isKnownOffline: () => !useOfflineProgressStore.getState().isOnline,
      send: (request) => withinAnswerLimit((signal) => postJudgment(request, signal)),
      session: () => latest.current,
      onSessionTime: (answer) => latest.current.onSessionTime?.(answer),
      refreshFigures() {
        // Neither refresh is awaited, so the submission doesn't wait for the caches.
        void invalidateAfterJudgmentSettlement(client, 'session')
        void invalidateVocabulary(client)
      },
      noticeNotebook: notice,
    })
  })
  return submission
}
