/*
 * Picks the closing scene of a browsed Day from `settlement.outcome`. Without an outcome it sums
 * up the reading alone, an ended attempt gets a scene that offers a restart, and whatever else
 * there is becomes the settlement of the planned Day. Both summaries share the same times and the
 * same way back.
 */
import { DayAttemptEndedScene } from '@/ui/session/screen/DayAttemptEndedScene'
import { plannedDaySettlement } from '@/ui/session/settlement/planned-day-settlement'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import { buildSettlementState } from '@/ui/session/settlement/settlement-state'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import type { PlannedDayBrowse } from './use-planned-day-browse'

/** Stands where the words were, once the learner has read the last of them. */
export function BrowsedDayEnd({ browse }: { readonly browse: PlannedDayBrowse }) {
  const { mode: side, dayNumber, words, clock, settlement, revisit, returnToPreview } = browse
  // Called ahead of the branches because a hook must run on every render; the scene of an ended
  // attempt does not use it and builds its own button.
  const back = useSettlementReturn({ entry: `planned-${side}`, host: returnToPreview })
  const { outcome, wrapupOutcome } = settlement
  const totalWords = words.length
  const times = {
    sessionSeconds: clock.getTimeSpentSeconds(),
    todaySeconds: clock.getTodayTotalSeconds(),
    crossedMidnight: clock.crossedBusinessDay(),
  }

  // The page also comes here when only `revisit.showsSummary` is set. Nothing was settled then, so
  // the result covers the session, and every word of the list counts as flipped.
  if (!outcome) {
    const state = buildSettlementState(
      revisit.outcome,
      () => ({
        title: '纯背完成',
        scope: 'session',
        outcome: { kind: 'browsed', flipped: totalWords },
        efficiency: { ...times, wordsPerMinute: null },
        skipped: { status: 'not-applicable' },
        softTargetNotice: null,
        rageDaily: null,
        completion: { kind: 'session' },
      }),
      { marks: 'not-provided' },
    )
    return <SettlementView settlement={state} actions={{ back }} />
  }
  if (outcome.kind === 'attempt_ended') {
    return (
      <DayAttemptEndedScene
        side={side}
        dayNumber={dayNumber}
        remainingTasks={outcome.settlement.day_remaining_tasks}
        onRestart={browse.restartDay}
        back={{ label: RETURN_TARGET_LABELS.preview, onClick: returnToPreview }}
      />
    )
  }
  // Browsing judges no word, so with 20 words `totalWords` is 20 and the three recognition counts
  // stay 0. Only a `completed` outcome hands its settlement on; for other kinds it is undefined,
  // and `wrapupOutcome` is passed in either case.
  const state = plannedDaySettlement(wrapupOutcome, {
    dayNumber,
    side,
    passMethod: 'browse',
    summary: {
      totalWords,
      recognizedWords: 0,
      fuzzyWords: 0,
      notRecognizedWords: 0,
      timeSpentSeconds: times.sessionSeconds,
      todayTotalSeconds: times.todaySeconds,
      crossedMidnight: times.crossedMidnight,
    },
    settlement: outcome.kind === 'completed' ? outcome.settlement : undefined,
  })
  return <SettlementView settlement={state} actions={{ back }} />
}
