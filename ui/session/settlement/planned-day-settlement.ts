/*
 * Builds the end state of a planned Day from the counts on screen, the wrap-up outcome and, once
 * it is there, the server's settlement. The counts become an outcome inside a summary, which is
 * handed to buildSettlementState as a function. That call joins it with the marks and the skip
 * history of whichever end is known.
 */
import type { PassMethod, Side } from '@/shared/contracts/learning/enumerations'
import type { SettlementFacts } from '@/shared/contracts/learning/settlement'
import type { SkippedState } from '@/ui/session/skipped/skipped-history'
import { skippedListFromWords } from '@/ui/session/skipped/skipped-words'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import {
  buildSettlementState,
  type SessionSummary,
  type SettledEnd,
  type SettlementOutcome,
  type SettlementState,
} from './settlement-state'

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

function plannedDayOutcome({ side, passMethod, summary }: PlannedDayEnd): SettlementOutcome {
  // Browsing takes totalWords as the number flipped and ignores the three judgment counts.
  if (passMethod === 'browse') return { kind: 'browsed', flipped: summary.totalWords }
  const { recognizedWords: recognized, fuzzyWords: fuzzy, notRecognizedWords: unknown } = summary
  // Rounds that only ask to read a word leave nothing to count.
  if (side === 'review' && recognized + fuzzy + unknown === 0) return { kind: 'walked' }
  // A study side without judgments stays judged with three zeros, which the outcome view then
  // turns into a sentence of its own.
  return { kind: 'judged', recognized, fuzzy, unknown }
}

function skippedWords(settlement: SettlementFacts | undefined): SkippedState {
  // Unknown is not the same as an empty list: before the settlement arrives, nothing can be said
  // about skipped words.
  if (!settlement) return { status: 'unknown' }
  const { opening_skipped_words, resume_skipped_words } = settlement
  return { status: 'known', list: skippedListFromWords(opening_skipped_words, resume_skipped_words) }
}

/** What a planned Day says of its end. */
function plannedDaySnapshot(end: PlannedDayEnd): SessionSummary {
  const { dayNumber, side, summary } = end
  return {
    title: `${side === 'review' ? '复习 ' : ''}DAY ${dayNumber} 完成`,
    scope: 'attempt',
    outcome: plannedDayOutcome(end),
    efficiency: {
      sessionSeconds: summary.timeSpentSeconds,
      todaySeconds: summary.todayTotalSeconds,
      wordsPerMinute: null,
      crossedMidnight: summary.crossedMidnight,
    },
    skipped: skippedWords(end.settlement),
    softTargetNotice: null,
    rageDaily: null,
    completion: { kind: 'day', side },
  }
}

/** The server's answer to the completion settles the end, whatever else is still under way. */
export function plannedDaySettlement(outcome: WrapupOutcome | null, end: PlannedDayEnd): SettlementState {
  const { settlement } = end
  // A settlement wins even over a pending or failed wrap-up. Without one, a null outcome leads to
  // a pending state, and any other keeps its own status. The skipHistory key is left out
  // altogether when the server sent none.
  const known: SettledEnd | null = settlement
    ? {
        status: 'settled',
        marks: settlement.session_new_marks,
        ...(settlement.skip_history && { skipHistory: settlement.skip_history }),
      }
    : outcome
  return buildSettlementState(known, () => plannedDaySnapshot(end))
}
