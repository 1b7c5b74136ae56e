/*
 * Turns a finished reading pass into a settlement and shows it with a single action, the way back.
 * Nothing was judged, so the outcome only says how many words were gone through, and the times
 * come from the session's clock.
 */
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import { buildSettlementState, type SettledEnd } from '@/ui/session/settlement/settlement-state'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'

const titles = { vocabulary: '生词本纯背完成', recap: '复盘纯背完成' }

interface BrowsedBatchEndProps {
  readonly entry: 'vocabulary' | 'recap'
  readonly onExit: () => void
  readonly clock: StudyClock
  readonly outcome: SettledEnd | null
  /**
   * The caller passes the length of the whole batch, not a count of steps taken.
   */
  readonly flipped: number
}

/** What came of a pass in which the words were read. */
export function BrowsedBatchEnd({ entry, onExit, clock, outcome, flipped }: BrowsedBatchEndProps) {
  const back = useSettlementReturn({ entry, host: onExit })
  // The details are handed over as a function, so the clock is read when buildSettlementState
  // calls it, not before.
  const settlement = buildSettlementState(outcome, () => ({
    title: titles[entry],
    scope: 'session',
    outcome: { kind: 'browsed', flipped },
    efficiency: {
      sessionSeconds: clock.getTimeSpentSeconds(),
      todaySeconds: clock.getTodayTotalSeconds(),
      wordsPerMinute: null,
      crossedMidnight: clock.crossedBusinessDay(),
    },
    skipped: { status: 'not-applicable' },
    softTargetNotice: null,
    rageDaily: null,
    completion: { kind: 'session' },
  }))
  return <SettlementView settlement={settlement} actions={{ back }} />
}
