import type { PassMethod, Side } from '@/shared/contracts/learning/enumerations'
import type { SettlementFacts } from '@/shared/contracts/learning/settlement'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import type { SettlementState } from './settlement-state'

/** What a Day's screen counted. */
export interface LearningSummary {
  readonly totalWords: number
  readonly recognizedWords: number
  readonly fuzzyWords: number
  readonly notRecognizedWords: number
  readonly timeSpentSeconds: number
  readonly todayTotalSeconds: number
  readonly crossedMidnight: boolean
}

interface PlannedDayEnd {
  readonly dayNumber: number
  readonly side: Side
  readonly passMethod: PassMethod
  readonly summary: LearningSummary
  /** Once the server has completed the Day. */
  readonly settlement?: SettlementFacts | undefined
}

export function plannedDaySettlement(_outcome: WrapupOutcome | null, _end: PlannedDayEnd): SettlementState {
  throw new Error('NOT BUILT')
}
