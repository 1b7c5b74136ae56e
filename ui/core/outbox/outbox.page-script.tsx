/*
 * Drives the outbox in a real window through an object on the global scope. The mounted components
 * copy the connection state into the progress store, which judge reads to learn whether the page
 * is known to be offline. A judgment is admitted first and sent only if that did not queue it, and
 * each sending is concluded with its ticket.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useEffect } from 'react'
import { createRoot } from 'react-dom/client'
import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { captureSession } from '@/ui/core/api/session-generation'
import { keepSession, signIn } from '@/ui/core/auth/session.page-kit'
import { confirmLearner } from '@/ui/core/auth/token-manager'
import { useNetworkStatus } from '@/ui/core/connectivity/network-status'
import { offlineOutbox } from './offline-outbox'
import { postJudgment } from './post-judgment'
import { useOfflineProgressStore } from './progress-store'
import { classifyReplayFailure } from './replay-verdict'
import { useOfflineSync } from './use-offline-sync'

// The outbox as the page runs it, without any screen. Journeys load this into the real window; no build ships it.

keepSession()
void confirmLearner()

function Connection() {
  const { isOnline, reachableEpoch, lastReachableAt } = useNetworkStatus()
  useEffect(() => {
    useOfflineProgressStore.setState({ isOnline, reachableEpoch, lastReachableAt })
  }, [isOnline, reachableEpoch, lastReachableAt])
  return null
}

function Sync() {
  const { offlineQueueCount } = useOfflineSync()
  // The monitor is mounted only while something is queued. With an empty queue the store keeps the
  // last values copied, at first online.
  return offlineQueueCount > 0 && <Connection />
}

createRoot(document.createElement('div')).render(
  <QueryClientProvider client={new QueryClient()}>
    <Sync />
  </QueryClientProvider>,
)

const outboxJourney = {
  signIn,

  /** Submits a judgment as a study session does: stored first, then sent, then settled by the answer. */
  async judge(request: JudgmentRequest): Promise<void> {
    const credential = offlineOutbox.credentialNow(captureSession())
    if (!credential) throw new Error('Nobody is signed in')
    const knownOffline = !useOfflineProgressStore.getState().isOnline
    const admitted = await offlineOutbox.admit({ credential, request, how: 'route', knownOffline })
    if (admitted.kind === 'queued') return
    const { ticket } = admitted
    // Admission is awaited, so the session may have changed since the credential was taken; the
    // ticket is then concluded without sending.
    if (!offlineOutbox.canSendNow(credential)) {
      await offlineOutbox.concludeOnline(ticket, { kind: 'not-sent' })
      return
    }
    try {
      const response = await postJudgment(ticket.request)
      await offlineOutbox.concludeOnline(ticket, { kind: 'accepted', response })
    } catch (error) {
      // Only the verdict 'fail' counts as a refusal. After any other error the server may still
      // have counted the judgment, so the outcome stays unknown.
      const isRefused = classifyReplayFailure(error, request.event_id) === 'fail'
      await offlineOutbox.concludeOnline(ticket, { kind: isRefused ? 'rejected' : 'unknown' })
    }
  },

  // Judgments refused for good are counted too.
  waiting: () => useOfflineProgressStore.getState().offlineQueue.length,
}

Object.assign(globalThis, { outboxJourney })
