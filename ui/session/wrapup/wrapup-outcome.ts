import type { SessionNewMarks, SkipHistory } from '@/shared/contracts/learning/settlement'

/** What became of a session that was ended. */
export interface WrapupOutcome<Receipt = unknown> {
  readonly sessionKey: string
  /** "pending" may still turn into one of the others. */
  readonly status: 'settled' | 'failed' | 'pending'
  readonly receipt: Receipt | null
  readonly marks: SessionNewMarks | null
  readonly skipHistory?: SkipHistory
}
