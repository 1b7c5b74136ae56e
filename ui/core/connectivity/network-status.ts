import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useSyncExternalStore } from 'react'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { createConnectivityMonitor } from './connectivity-monitor'
import { probeConnectivity } from './health-probe'

const STABLE_PERIOD_MS = 30_000
const UNSTABLE_PERIOD_MS = 1000
const PROBE_QUERY_KEY = ['network', 'health-probe']

/** The page's one view of its connection. */
export const {
  getConnectivitySnapshot,
  subscribeConnectivity,
  checkReachable,
  reprobeConnectivity,
  reportRequestFailure,
  consumeRetryBudget,
  refillRetryBudget,
} = createConnectivityMonitor(probeConnectivity)

export const isPageOnline = () => getConnectivitySnapshot().isOnline

/** For a screen that only tells of the connection, and need not have the server asked for it. */
export const useIsPageOnline = () => useSyncExternalStore(subscribeConnectivity, isPageOnline)

function noteAnswer(): void {
  refillRetryBudget()
  // Where no screen has the server asked for it, the page would stay offline although answers come.
  if (!isPageOnline()) void checkReachable()
}

/** Every read and write of the page is evidence of the connection. */
function followRequests(client: QueryClient): () => void {
  const stopReads = client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return
    const { action, query } = event
    if (action.type === 'error') reportRequestFailure(action.error)
    const isAnswer = action.type === 'success' && !action.manual && query.queryKey[0] !== PROBE_QUERY_KEY[0]
    if (isAnswer) noteAnswer()
  })
  const stopWrites = client.getMutationCache().subscribe((event) => {
    if (event.type !== 'updated') return
    if (event.action.type === 'error') reportRequestFailure(event.action.error)
    if (event.action.type === 'success') noteAnswer()
  })
  return () => {
    stopReads()
    stopWrites()
  }
}

const checkConnection = () => checkReachable(true)

/** The connection as screens see it; while enabled, the server is asked for it regularly. */
export function useNetworkStatus({ enabled = true }: { readonly enabled?: boolean } = {}) {
  const { isOnline, reachableEpoch, lastReachableAt, probeStable } = useSyncExternalStore(
    subscribeConnectivity,
    getConnectivitySnapshot,
  )
  const client = useQueryClient()
  useEffect(() => followRequests(client), [client])
  useQuery({
    queryKey: PROBE_QUERY_KEY,
    queryFn: async () => {
      await checkReachable()
      return null
    },
    enabled,
    refetchInterval: isOnline && probeStable ? STABLE_PERIOD_MS : UNSTABLE_PERIOD_MS,
    refetchIntervalInBackground: true,
    staleTime: 0,
    networkMode: 'always',
    meta: silentQueryMeta,
  })
  return { isOnline, reachableEpoch, lastReachableAt, checkConnection }
}
