import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SoftTargetNotice } from '@/ui/session/queues/review-completion'
import type { RageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import {
  type SettledSkippedState,
  type SkippedState,
  skippedWithHistory,
} from '@/ui/session/skipped/skipped-history'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'

export type SettlementOutcome =
  | { readonly kind: 'browsed'; readonly flipped: number }
  /** A review pass in which nothing was judged. */
  | { readonly kind: 'walked' }
  | {
      readonly kind: 'judged'
      readonly recognized: number
      readonly fuzzy: number
      readonly unknown: number
    }

type SettlementCompletion =
  { readonly kind: 'day'; readonly side: Side } | { readonly kind: 'today' } | { readonly kind: 'session' }

/** What a session knows of its end by itself. */
export interface SessionSummary {
  readonly title: string
  /** "这一遍" of a Day, or "这一场". */
  readonly scope: 'attempt' | 'session'
  readonly outcome: SettlementOutcome
  readonly efficiency: {
    readonly sessionSeconds: number
    readonly todaySeconds: number
    readonly wordsPerMinute: number | null
    readonly crossedMidnight: boolean
  }
  readonly skipped: SkippedState
  readonly softTargetNotice: SoftTargetNotice | null
  readonly rageDaily: RageDailyFigure
  readonly completion: SettlementCompletion
}

/** What the end screen shows. */
export interface SettlementSnapshot extends Omit<SessionSummary, 'skipped' | 'rageDaily'> {
  readonly skipped: SettledSkippedState
  readonly rageDaily: { readonly done: number; readonly target: number; readonly startDone: number } | null
  readonly marks:
    | { readonly status: 'not-provided' }
    | { readonly status: 'unknown' }
    | { readonly status: 'known'; readonly analysis: number; readonly mnemonic: number }
}

export type SyncNote = 'queued' | 'failed' | 'rageUnconfirmed' | 'rageFailed'

export type SettlementState =
  /** The shape is drawn as placeholders. */
  | { readonly status: 'pending'; readonly shape: SettlementSnapshot }
  | { readonly status: 'ready'; readonly snapshot: SettlementSnapshot }
  | { readonly status: 'unsynced'; readonly snapshot: SettlementSnapshot; readonly note: SyncNote }

/** What is known of today's rage practice; nothing yet while it is being asked for. */
function rageAmounts(figure: RageDailyFigure): SettlementSnapshot['rageDaily'] {
  if (!figure) return null
  if (figure.status === 'confirming') return { done: 0, target: 0, startDone: 0 }
  const { done, target, startDone } = figure
  return { done, target, startDone }
}

function syncNote(outcome: SettledEnd, rageDaily: RageDailyFigure): SyncNote | null {
  if (outcome.status === 'pending') return 'queued'
  if (outcome.status === 'failed') return 'failed'
  if (rageDaily?.status !== 'local') return null
  return rageDaily.reason === 'reload-failed' ? 'rageFailed' : 'rageUnconfirmed'
}

/** What the end screen reads of the way a session ended. */
export type SettledEnd = Pick<WrapupOutcome, 'status' | 'marks' | 'skipHistory'>

/** Says how far the end of a session is settled, and what there is to show of it until then. */
export function buildSettlementState(
  outcome: SettledEnd | null,
  summarize: () => SessionSummary,
  options: { readonly marks?: 'not-provided' } = {},
): SettlementState {
  const summary = summarize()
  const { rageDaily } = summary
  const isPending = outcome === null || rageDaily?.status === 'confirming'
  const known = isPending ? null : outcome
  const snapshot: SettlementSnapshot = {
    ...summary,
    rageDaily: rageAmounts(rageDaily),
    skipped: skippedWithHistory(summary.skipped, known?.skipHistory ?? null),
    marks: options.marks ? { status: options.marks } : newMarks(known),
  }
  if (!known) return { status: 'pending', shape: snapshot }
  const note = syncNote(known, rageDaily)
  return note ? { status: 'unsynced', snapshot, note } : { status: 'ready', snapshot }
}

function newMarks(outcome: SettledEnd | null): SettlementSnapshot['marks'] {
  if (!outcome?.marks) return { status: 'unknown' }
  const { analysis, mnemonic } = outcome.marks
  return { status: 'known', analysis, mnemonic }
}
