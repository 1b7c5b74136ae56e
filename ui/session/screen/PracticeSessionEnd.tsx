/*
 * Builds the settlement of an ended practice session and decides which ways on it offers. The
 * figures of the page go into a snapshot, which buildSettlementState takes as a callback beside
 * the wrap-up outcome, and its result goes to SettlementView together with the actions. Which
 * actions are offered follows from the mode, the completion and the soft target notice, not from
 * the settlement.
 */
import type { ReactNode } from 'react'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { practiceSettlementSnapshot } from '@/ui/session/practice-run/practice-summary'
import type { FsrsCompletion, SoftTargetNotice } from '@/ui/session/queues/review-completion'
import type { RageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import type { SettlementActions } from '@/ui/session/settlement/settlement-actions'
import { buildSettlementState } from '@/ui/session/settlement/settlement-state'
import type { SkippedList } from '@/ui/session/skipped/skipped-list'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'

interface EndedPractice {
  readonly state: {
    readonly mode: SessionEntry
    readonly wrapupOutcome: WrapupOutcome | null
    readonly completion: FsrsCompletion
    readonly fsrsSoftTargetNotice?: SoftTargetNotice | null | undefined
    readonly recognizedCount: number
    readonly fuzzyCount: number
    readonly unknownCount: number
    readonly completedWords: number
    readonly rageDaily?: RageDailyFigure | undefined
    readonly openingSkipped?: SkippedList | null | undefined
    readonly getTimeSpentSeconds: () => number
    readonly getTodayTotalSeconds: () => number
    readonly crossedBusinessDay: () => boolean
  }
  readonly actions: {
    readonly handleRestart: () => void
    readonly handleContinueBeyondTarget?: (() => void) | undefined
  }
}

interface PracticeSessionEndProps {
  readonly page: EndedPractice
  readonly back: SettlementActions['back']
  readonly extra?: ReactNode
}

/** What came of a session beside the plan, however its words were passed. */
export function PracticeSessionEnd({ page: { state, actions }, back, extra }: PracticeSessionEndProps) {
  const { mode, completion, fsrsSoftTargetNotice = null } = state
  // The snapshot comes as a function, so the three getters are read when it is called and not
  // before. Optional fields become null here, which leaves the snapshot a single form of absence.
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
  // In mode 'fsrs' a completion other than 'round' leaves restart undefined; in other modes it
  // stays, whatever the completion. Continuing needs a notice, and even then it is undefined if
  // the page supplied no handler.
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
