/*
 * Shows what follows the last word of a planned Day. An ended attempt gets a scene with the
 * remaining tasks and a restart; any other outcome gets a settlement made from the session's
 * counts and clock.
 */
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import type { PlannedOutcome } from '@/ui/session/day-attempt/planned-outcome'
import { DayAttemptEndedScene } from '@/ui/session/screen/DayAttemptEndedScene'
import { type LearningSummary, plannedDaySettlement } from '@/ui/session/settlement/planned-day-settlement'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import type { PlannedDaySession } from './use-planned-day-session'

interface DayEndProps extends Pick<PlannedDaySession, 'state' | 'actions'> {
  readonly outcome: PlannedOutcome
  readonly passMethod: PassMethod
  /** What the way back is called when words of the Day are left. */
  readonly backLabel: string
}

/**
 * Asks the clock at the moment of the call, so each render of a settlement takes the times anew.
 */
function summaryOf({ totalWords, counts, clock }: PlannedDaySession['state']): LearningSummary {
  return {
    totalWords,
    recognizedWords: counts.recognized,
    fuzzyWords: counts.fuzzy,
    notRecognizedWords: counts.unknown,
    timeSpentSeconds: clock.getTimeSpentSeconds(),
    todayTotalSeconds: clock.getTodayTotalSeconds(),
    crossedMidnight: clock.crossedBusinessDay(),
  }
}

/** Stands where the words were, once the learner has come to the end of them. */
export function DayEnd({ state, actions, outcome, passMethod, backLabel }: DayEndProps) {
  const { mode: side, dayNumber, wrapupOutcome } = state
  const { returnToPreview, restartDay } = actions
  // Called before the early return because hooks must run in the same order on each render. Only
  // the settlement uses it; the ended attempt goes straight to returnToPreview.
  const back = useSettlementReturn({ entry: `planned-${side}`, host: returnToPreview })
  if (outcome.kind === 'attempt_ended') {
    return (
      <DayAttemptEndedScene
        side={side}
        dayNumber={dayNumber}
        remainingTasks={outcome.settlement.day_remaining_tasks}
        onRestart={restartDay}
        back={{ label: backLabel, onClick: returnToPreview }}
      />
    )
  }
  // Only a completed outcome passes its settlement on. Otherwise it is undefined, and the view is
  // made from wrapupOutcome and the summary.
  const settlement = plannedDaySettlement(wrapupOutcome, {
    dayNumber,
    side,
    passMethod,
    summary: summaryOf(state),
    settlement: outcome.kind === 'completed' ? outcome.settlement : undefined,
  })
  return <SettlementView settlement={settlement} actions={{ back }} />
}
