import type { Judgment } from '@/shared/contracts/learning/enumerations'

/** The judgment just given, as the buttons confirm it. */
export interface JudgmentFeedback {
  readonly kind: Judgment
  /** Grows with every judgment on the screen. */
  readonly seq: number
  /** How many in a row were recognized, when that is worth a word. */
  readonly milestone: 5 | 10 | 20 | null
  readonly wordId: string
}
