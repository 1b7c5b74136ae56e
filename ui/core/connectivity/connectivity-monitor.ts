import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { isReportedOffline } from '@/shared/contracts/failures/transport-failures'
import { announceReturn, onSilence } from '@/ui/core/api/silent-calls'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { createListeners } from '@/ui/core/listeners/listeners'
import { classifyProbeFailure, type ProbeOutcome, type ProbeResult } from './health-probe'
import {
  afterProbe,
  afterSystemReport,
  initialReachability,
  type Reachability,
  withoutSuccessRun,
} from './reachability'

const REPROBE_SPACING_MS = 1000

/** What the page knows of its connection to the server. */
export interface ConnectivitySnapshot
  extends Pick<Reachability, 'isOnline' | 'reachableEpoch' | 'lastReachableAt' | 'probeStable'> {
  /** The last fault of the connection; gone with the next answer. */
  readonly failure?: NormalizedError
}

/** Judges the connection by probes, by the page's own requests and by what the system reports. */
export function createConnectivityMonitor(probe: () => Promise<ProbeResult>) {
  let reachability = initialReachability
  let failure: NormalizedError | undefined
  let snapshot = takeSnapshot()
  /** The monitor runs while somebody listens. */
  const listeners = createListeners(start)

  let probeInFlight: Promise<ProbeOutcome | 'stale'> | null = null
  /** An event of the system overtakes the probe that is under way. */
  let probeGeneration = 0
  let recordsNextFailure = false
  let lastReprobeAt = 0
  let hasRetryBudget = true
  /** Since it was last stable, the connection may have broken under calls that are still waiting. */
  let mayHaveBroken = false

  function takeSnapshot(): ConnectivitySnapshot {
    const { isOnline, reachableEpoch, lastReachableAt, probeStable } = reachability
    return { isOnline, reachableEpoch, lastReachableAt, probeStable, ...(failure && { failure }) }
  }

  function getConnectivitySnapshot(): ConnectivitySnapshot {
    return snapshot
  }

  function publish(next: Reachability): void {
    reachability = next
    const now = takeSnapshot()
    const fields = ['isOnline', 'reachableEpoch', 'lastReachableAt', 'probeStable', 'failure'] as const
    if (fields.every((field) => now[field] === snapshot[field])) return
    snapshot = now
    listeners.notify()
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
    if (outcome === 'unreachable' || outcome === 'inconclusive') mayHaveBroken = true
    if (!mayHaveBroken || !after.probeStable) return
    mayHaveBroken = false
    announceReturn()
  }

  async function probeOnce(): Promise<ProbeOutcome | 'stale'> {
    const startedIn = probeGeneration
    const { outcome, error } = await probe()
    if (startedIn !== probeGeneration) return 'stale'
    if (error !== undefined && outcome !== 'ignored' && (recordsNextFailure || !failure)) recordFailure(error)
    applyOutcome(outcome)
    return outcome
  }

  /** Every trigger shares the probe that is under way. */
  function runProbe(force = false): Promise<ProbeOutcome | 'stale'> {
    recordsNextFailure ||= force
    if (probeInFlight) return probeInFlight
    const started = probeOnce().finally(() => {
      if (probeInFlight === started) forgetProbe()
    })
    probeInFlight = started
    return started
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
    mayHaveBroken = true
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
    mayHaveBroken = false
    snapshot = takeSnapshot()
  }

  function start(): () => void {
    reset()
    window.addEventListener('online', onOnline)
    window.addEventListener('offline', onOffline)
    const stopHearingSilence = onSilence(() => void runProbe())
    const stopHearingResume = getDesktopBridge()?.onSystemResumed?.(reprobeConnectivity)
    if (isReportedOffline()) noteOffline()
    return () => {
      window.removeEventListener('online', onOnline)
      window.removeEventListener('offline', onOffline)
      stopHearingSilence()
      stopHearingResume?.()
      reset()
    }
  }

  /** Probes now, or joins the probe under way. `force` makes its failure the one that is shown. */
  async function checkReachable(force = false): Promise<boolean> {
    const outcome = await runProbe(force)
    return outcome === 'reachable' || (outcome !== 'unreachable' && reachability.isOnline)
  }

  /** Stops trusting the connection and probes again. */
  function reprobeConnectivity(): void {
    mayHaveBroken = true
    publish(withoutSuccessRun(reachability))
    void runProbe()
  }

  /** A request that failed on its way is a reason to look at once, though not for each of many. */
  function reportRequestFailure(error: unknown): void {
    if (classifyProbeFailure(error) === 'ignored') return
    recordFailure(error)
    const now = Date.now()
    if (!listeners.isHeard || now - lastReprobeAt < REPROBE_SPACING_MS) return
    lastReprobeAt = now
    void runProbe()
  }

  /** One outage allows one automatic retry; true when this is it. */
  function consumeRetryBudget(): boolean {
    const hadBudget = hasRetryBudget
    hasRetryBudget = false
    return hadBudget
  }

  function refillRetryBudget(): void {
    hasRetryBudget = true
  }

  return {
    getConnectivitySnapshot,
    subscribeConnectivity: listeners.subscribe,
    checkReachable,
    reprobeConnectivity,
    reportRequestFailure,
    consumeRetryBudget,
    refillRetryBudget,
  }
}
