/*
 * Ends one planned pass through a day and reports how it turned out. The settle callback stops the
 * clock, notes the day as over and awaits completeSession, then resolves with the result or
 * throws. Separately, each render derives an outcome from the state the wrapup holds, so a screen
 * can follow the end without keeping the promise. Both routes read the completion through the same
 * helpers, and an effect reports a completed day as a client event.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SettlementResponse } from '@/shared/contracts/learning/settlement'
import { trackClientEvent } from '@/ui/core/events/client-events'
import type { SessionTimes } from '@/ui/session/clock/session-times'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import { noteDayStage } from './day-stage'
import { completionOf, outcomeOfCompletion, type PlannedOutcome } from './planned-outcome'
import type { PlannedDayWrapup, PlannedReceipt } from './use-planned-day-wrapup'

interface PlannedSettlementOptions {
  readonly wrapup: Pick<PlannedDayWrapup, 'completeSession' | 'outcome'>
  readonly bookId: string
  readonly mode: Side
  readonly dayNumber: number
  /** Stops the study clock. */
  readonly onSessionTime: (times: SessionTimes) => void
}

export interface PlannedSettlement {
  readonly outcome: PlannedOutcome | null
  readonly wrapupOutcome: WrapupOutcome<PlannedReceipt> | null
  readonly settle: () => Promise<PlannedOutcome>
}

/**
 * Shared by all mounts of the hook, so a remount doesn't report the same completion again. It goes
 * by object identity, and the weak references let responses be collected.
 */
const reported = new WeakSet<SettlementResponse>()

/** Whether the end was ever waited for: its screen is up then, and stays up when the end fails after all. */
function useHasWaited(status: WrapupOutcome['status'] | undefined): boolean {
  const [hasWaited, setHasWaited] = useState(false)
  // The statuses pending, then failed, leave this true; a failure that was never pending leaves it
  // false. Once the status is undefined it falls back to false, ready for another end.
  const waits = status !== undefined && (hasWaited || status === 'pending')
  // Set during render, so no frame shows the old value; the comparison keeps this from looping.
  if (waits !== hasWaited) setHasWaited(waits)
  return waits
}

export function usePlannedSettlement(options: PlannedSettlementOptions): PlannedSettlement {
  const { wrapup, bookId, mode, dayNumber, onSessionTime } = options
  const { completeSession, outcome: wrapupOutcome } = wrapup
  const completion = completionOf(wrapupOutcome)
  const hasWaited = useHasWaited(wrapupOutcome?.status)

  useEffect(() => {
    if (completion?.dayProgress.status !== 'completed' || reported.has(completion)) return
    reported.add(completion)
    trackClientEvent('day_completed', { book_id: bookId, day_index: dayNumber, mode })
  }, [completion, bookId, dayNumber, mode])

  const outcome = useMemo((): PlannedOutcome | null => {
    if (completion) return outcomeOfCompletion(completion)
    return hasWaited ? { kind: 'pending' } : null
  }, [completion, hasWaited])

  const settle = useCallback(async (): Promise<PlannedOutcome> => {
    const day = { bookId, mode, dayNumber }
    onSessionTime({})
    noteDayStage(day, 'over')
    const ended = await completeSession()
    if (ended.status === 'failed') {
      // The day was noted as over before the answer came, so a failure has to take that back
      // before the caller hears of it.
      noteDayStage(day, 'under way')
      throw new Error('这一遍没能结算')
    }
    const settled = completionOf(ended)
    // An end that neither failed nor brought a completion is still waiting, which callers get as
    // pending rather than as an error.
    return settled ? outcomeOfCompletion(settled) : { kind: 'pending' }
  }, [completeSession, onSessionTime, bookId, mode, dayNumber])

  return { outcome, wrapupOutcome, settle }
}
