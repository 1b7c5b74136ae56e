import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect, useSyncExternalStore } from 'react'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { isReportedOffline } from '@/shared/contracts/failures/transport-failures'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { classifyProbeFailure, type ProbeOutcome, probeConnectivity } from './health-probe'
import {
  afterProbe,
  afterSystemReport,
  initialReachability,
  type Reachability,
  withoutSuccessRun,
} from './reachability'

const REPROBE_SPACING_MS = 1000
const STABLE_PERIOD_MS = 30_000
const UNSTABLE_PERIOD_MS = 1000
const PROBE_QUERY_KEY = ['network', 'health-probe']

/** What the page knows of its connection to the server. */
export interface ConnectivitySnapshot
  extends Pick<Reachability, 'isOnline' | 'reachableEpoch' | 'lastReachableAt' | 'probeStable'> {
  /** The last fault of the connection; gone with the next answer. */
  readonly failure?: NormalizedError
}

const subscribers = new Set<() => void>()
let stopMonitor: (() => void) | null = null

let reachability = initialReachability
let failure: NormalizedError | undefined
let snapshot = takeSnapshot()

let probeInFlight: Promise<ProbeOutcome | 'stale'> | null = null
/** An event of the system overtakes the probe that is under way. */
let probeGeneration = 0
let recordsNextFailure = false
let lastReprobeAt = 0
let hasRetryBudget = true

function takeSnapshot(): ConnectivitySnapshot {
  const { isOnline, reachableEpoch, lastReachableAt, probeStable } = reachability
  return { isOnline, reachableEpoch, lastReachableAt, probeStable, ...(failure && { failure }) }
}

export function getConnectivitySnapshot(): ConnectivitySnapshot {
  return snapshot
}

function publish(next: Reachability): void {
  reachability = next
  const now = takeSnapshot()
  const fields = ['isOnline', 'reachableEpoch', 'lastReachableAt', 'probeStable', 'failure'] as const
  if (fields.every((field) => now[field] === snapshot[field])) return
  snapshot = now
  for (const tell of [...subscribers]) tell()
}

function recordFailure(error: unknown): void {
  const normalized = normalizeError(error)
  const isKnown = normalized.debugInfo.requestId === failure?.debugInfo.requestId
  if (!normalized.verdict.isFault || isKnown) return
  failure = normalized
  reportFault(normalized, { error })
  publish(reachability)
}

function applyOutcome(outcome: ProbeOutcome): void {
  const before = reachability
  const after = afterProbe(before, outcome)
  if (outcome === 'reachable') {
    failure = undefined
    if (!before.isOnline) refillRetryBudget()
  } else if (before.isOnline && !after.isOnline) {
    console.error(
      outcome === 'unreachable'
        ? `连续${after.unreachableCount}次健康检查失败，判定为断网`
        : `连续${after.inconclusiveCount}次健康检查无法完成，判定为断网`,
    )
  }
  publish(after)
}

async function probeOnce(): Promise<ProbeOutcome | 'stale'> {
  const startedIn = probeGeneration
  const { outcome, error } = await probeConnectivity()
  if (startedIn !== probeGeneration) return 'stale'
  if (error !== undefined && outcome !== 'ignored' && (recordsNextFailure || !failure)) recordFailure(error)
  applyOutcome(outcome)
  return outcome
}

/** Every trigger shares the probe that is under way. */
function runProbe(force = false): Promise<ProbeOutcome | 'stale'> {
  recordsNextFailure ||= force
  if (probeInFlight) return probeInFlight
  const probe = probeOnce().finally(() => {
    if (probeInFlight === probe) forgetProbe()
  })
  probeInFlight = probe
  return probe
}

function forgetProbe(): void {
  probeInFlight = null
  recordsNextFailure = false
}

function invalidateProbe(): void {
  probeGeneration += 1
  forgetProbe()
}

function noteOffline(): void {
  if (!failure) recordFailure(createClientFailure('offline'))
  publish(afterSystemReport(reachability, false))
}

function onOnline(): void {
  invalidateProbe()
  failure = undefined
  refillRetryBudget()
  publish(afterSystemReport(reachability, true))
  void runProbe()
}

function onOffline(): void {
  invalidateProbe()
  noteOffline()
}

function reset(): void {
  invalidateProbe()
  reachability = initialReachability
  failure = undefined
  lastReprobeAt = 0
  hasRetryBudget = true
  snapshot = takeSnapshot()
}

function startMonitor(): () => void {
  reset()
  window.addEventListener('online', onOnline)
  window.addEventListener('offline', onOffline)
  const stopHearingResume = getDesktopBridge()?.onSystemResumed?.(reprobeConnectivity)
  if (isReportedOffline()) noteOffline()
  return () => {
    window.removeEventListener('online', onOnline)
    window.removeEventListener('offline', onOffline)
    stopHearingResume?.()
    reset()
  }
}

/** The monitor runs while somebody listens. */
export function subscribeConnectivity(listener: () => void): () => void {
  subscribers.add(listener)
  stopMonitor ??= startMonitor()
  return () => {
    subscribers.delete(listener)
    if (subscribers.size > 0) return
    stopMonitor?.()
    stopMonitor = null
  }
}

/** Probes now, or joins the probe under way. `force` makes its failure the one that is shown. */
export async function checkReachable(force = false): Promise<boolean> {
  const outcome = await runProbe(force)
  return outcome === 'reachable' || (outcome !== 'unreachable' && reachability.isOnline)
}

/** Trusts the connection no longer and probes again. */
export function reprobeConnectivity(): void {
  publish(withoutSuccessRun(reachability))
  void runProbe()
}

/** A request that failed on its way is a reason to look at once, though not for each of many. */
export function reportRequestFailure(error: unknown): void {
  if (classifyProbeFailure(error) === 'ignored') return
  recordFailure(error)
  const now = Date.now()
  if (!stopMonitor || now - lastReprobeAt < REPROBE_SPACING_MS) return
  lastReprobeAt = now
  void runProbe()
}

/** One outage allows one automatic retry; true when this is it. */
export function consumeRetryBudget(): boolean {
  const hadBudget = hasRetryBudget
  hasRetryBudget = false
  return hadBudget
}

export function refillRetryBudget(): void {
  hasRetryBudget = true
}

/** Every read and write of the page is evidence of the connection. */
function followRequests(client: QueryClient): () => void {
  const stopReads = client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return
    const { action, query } = event
    if (action.type === 'error') reportRequestFailure(action.error)
    const isAnswer = action.type === 'success' && !action.manual && query.queryKey[0] !== PROBE_QUERY_KEY[0]
    if (isAnswer) refillRetryBudget()
  })
  const stopWrites = client.getMutationCache().subscribe((event) => {
    if (event.type !== 'updated') return
    if (event.action.type === 'error') reportRequestFailure(event.action.error)
    if (event.action.type === 'success') refillRetryBudget()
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
