/*
 * Turns the state of a finished session into a settlement and shows it with the actions that still
 * make sense. The way back and the extra action come from the caller; restarting and going beyond
 * the target are decided here.
 */
import type { ReactNode } from 'react'
import { practiceSettlementSnapshot } from '@/ui/session/practice-run/practice-summary'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import type { SettlementActions } from '@/ui/session/settlement/settlement-actions'
import { buildSettlementState } from '@/ui/session/settlement/settlement-state'
import type { SpellingSessionModel } from './spelling-session-model'

interface PracticeSessionEndProps {
  readonly page: SpellingSessionModel
  readonly back: SettlementActions['back']
  readonly extra?: ReactNode
}

/** What came of a session beside the plan, however its words were passed. */
export function PracticeSessionEnd({ page: { state, actions }, back, extra }: PracticeSessionEndProps) {
  // A missing notice becomes null. The same value goes into the snapshot and decides whether
  // continueReview is offered.
  const { mode, completion, fsrsSoftTargetNotice = null } = state
  // The snapshot is passed as a function, so the time getters are read when buildSettlementState
  // calls it and not before.
  const settlement = buildSettlementState(state.wrapupOutcome, () =>
    practiceSettlementSnapshot({
      mode,
      completion,
      recognized: state.recognizedCount,
      fuzzy: state.fuzzyCount,
      unknown: state.unknownCount,
      completedWords: state.completedWords,
      sessionSeconds: state.getTimeSpentSeconds(),
      todaySeconds: state.getTodayTotalSeconds(),
      crossedMidnight: state.crossedBusinessDay(),
      rageDaily: state.rageDaily ?? null,
      openingSkipped: state.openingSkipped ?? null,
      softTargetNotice: fsrsSoftTargetNotice,
    }),
  )
  // After today's last word there is nothing to begin anew.
  const canRestart = mode !== 'fsrs' || completion === 'round'
  // In fsrs mode restart is offered only after a round; in every other mode it is offered whatever
  // the completion.
  return (
    <SettlementView
      settlement={settlement}
      actions={{
        back,
        restart: canRestart ? actions.handleRestart : undefined,
        continueReview: fsrsSoftTargetNotice ? actions.handleContinueBeyondTarget : undefined,
        extra,
      }}
    />
  )
}
