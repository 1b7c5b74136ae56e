/*
 * Waits for the connection and then repeats the reads that got no answer. The effect compares each
 * run with the one before, which it keeps in a ref: a new reason to wait asks for a probe, and a
 * new reachableEpoch under the same reason starts a refetch.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import {
  consumeRetryBudget,
  reprobeConnectivity,
  useNetworkStatus,
} from '@/ui/core/connectivity/network-status'
import { useHasUnansweredReads } from '@/ui/core/connectivity/unanswered-reads'
import { blockingFailures, refetchUnanswered } from './blocked-queries'

/** Once the connection is back, reads again by itself what got no answer, and uncovers the page when that helped. */
export function useRecovery(isCovered: boolean, uncoverPage: () => void): void {
  const client = useQueryClient()
  const hasUnanswered = useHasUnansweredReads()
  // A covered page goes before unanswered reads on a screen, and only 'page' may lead to
  // uncoverPage.
  const waiting = isCovered ? 'page' : hasUnanswered ? 'screen' : null
  const { reachableEpoch } = useNetworkStatus({ enabled: waiting !== null })
  const known = useRef<{ readonly waiting: string; readonly reachableEpoch: number } | null>(null)

  useEffect(() => {
    const before = known.current
    known.current = waiting && { waiting, reachableEpoch }
    if (!waiting) return
    if (before?.waiting !== waiting) {
      reprobeConnectivity()
      return
    }
    // The epoch is compared first, so a run without news costs nothing: from 3 to 4 takes from the
    // budget, from 3 to 3 does not.
    if (before.reachableEpoch === reachableEpoch || !consumeRetryBudget()) return
    let isCurrent = true
    void refetchUnanswered(client).then(() => {
      if (isCurrent && waiting === 'page' && blockingFailures(client).length === 0) uncoverPage()
    })
    return () => {
      // A refetch still under way when the effect runs again must not uncover the page on behalf
      // of an earlier state.
      isCurrent = false
    }
  }, [waiting, reachableEpoch, client, uncoverPage])
}
