import type { ProbeOutcome } from './health-probe'

const UNREACHABLE_UNTIL_OFFLINE = 2
const INCONCLUSIVE_UNTIL_OFFLINE = 3
const REACHABLE_UNTIL_STABLE = 2

/** The verdict on the connection, with the evidence that it rests on. */
export interface Reachability {
  readonly isOnline: boolean
  /** Grows each time the connection has become stable again. */
  readonly reachableEpoch: number
  /** Counts the answers; not a time. */
  readonly lastReachableAt: number
  /** The last two answers came in a row. */
  readonly probeStable: boolean
  readonly reachableInRow: number
  readonly unreachableCount: number
  readonly inconclusiveCount: number
}

export const initialReachability: Reachability = {
  isOnline: true,
  reachableEpoch: 0,
  lastReachableAt: 0,
  probeStable: false,
  reachableInRow: 0,
  unreachableCount: 0,
  inconclusiveCount: 0,
}

export function withoutSuccessRun(before: Reachability): Reachability {
  return { ...before, reachableInRow: 0, probeStable: false }
}

/** What the system says when its network comes or goes. It outweighs all probes. */
export function afterSystemReport(before: Reachability, isOnline: boolean): Reachability {
  return {
    ...withoutSuccessRun(before),
    isOnline,
    unreachableCount: isOnline ? 0 : UNREACHABLE_UNTIL_OFFLINE,
    inconclusiveCount: 0,
  }
}

/** One answer is enough to be online; to be offline it takes failures in a row. */
export function afterProbe(before: Reachability, outcome: ProbeOutcome): Reachability {
  if (outcome === 'reachable') {
    const reachableInRow = before.reachableInRow + 1
    const becomesStable = reachableInRow === REACHABLE_UNTIL_STABLE
    return {
      isOnline: true,
      reachableEpoch: before.reachableEpoch + (becomesStable ? 1 : 0),
      lastReachableAt: before.lastReachableAt + 1,
      probeStable: reachableInRow >= REACHABLE_UNTIL_STABLE,
      reachableInRow,
      unreachableCount: 0,
      inconclusiveCount: 0,
    }
  }
  const after = withoutSuccessRun(before)
  if (outcome === 'unreachable') {
    const unreachableCount = before.unreachableCount + 1
    const isOnline = before.isOnline && unreachableCount < UNREACHABLE_UNTIL_OFFLINE
    return { ...after, isOnline, unreachableCount, inconclusiveCount: 0 }
  }
  if (outcome === 'inconclusive') {
    const inconclusiveCount = before.inconclusiveCount + 1
    const isOnline = before.isOnline && inconclusiveCount < INCONCLUSIVE_UNTIL_OFFLINE
    return { ...after, isOnline, inconclusiveCount }
  }
  return after
}
