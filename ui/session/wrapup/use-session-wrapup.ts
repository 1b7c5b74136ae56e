import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import type { SessionNewMarks, SkipHistory } from '@/shared/contracts/learning/settlement'
import type { AdvanceStep, WalkProgress, WrapupOptions } from './session-wrapup'

/** What became of a session that was ended. */
export interface WrapupOutcome<Receipt = unknown> {
  readonly sessionKey: string
  /** "pending" may still turn into one of the others. */
  readonly status: 'settled' | 'failed' | 'pending'
  readonly receipt: Receipt | null
  readonly marks: SessionNewMarks | null
  readonly skipHistory?: SkipHistory
}

interface SessionWrapupOptions<Receipt> extends Omit<WrapupOptions<Receipt>, 'record' | 'judgments'> {
  /** Null while the session is not known. */
  readonly sessionKey: string | null
  readonly record?: WrapupOptions<Receipt>['record'] | undefined
  readonly judgments?: WrapupOptions<Receipt>['judgments'] | undefined
  /** The way out of the screen. */
  readonly leave: () => void
}

export interface StalledOpening {
  readonly error: unknown
  readonly retry: () => void
}

/** How a session screen opens, advances and ends its session. */
export interface SessionWrapupBinding<Receipt> {
  readonly open: () => void
  readonly reopenRecord: (decision: ResumeDriftDecision) => Promise<SessionRecordOpening>
  readonly advance: (position: number, step: AdvanceStep) => void
  readonly exit: (end?: { readonly finished?: boolean }) => void
  readonly complete: (end?: { readonly finished?: boolean }) => Promise<WrapupOutcome<Receipt>>
  readonly outcome: WrapupOutcome<Receipt> | null
  readonly opening: SessionRecordOpening | null
  readonly epoch: number
  readonly admits: (epoch: number) => boolean
  readonly progress: WalkProgress | null
  readonly openingFailure: StalledOpening | null
}

export function useSessionWrapup<Receipt>(
  _options: SessionWrapupOptions<Receipt>,
): SessionWrapupBinding<Receipt> {
  throw new Error('NOT BUILT')
}
