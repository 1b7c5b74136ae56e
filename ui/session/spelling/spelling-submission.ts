import type { SpellingAttemptRecord } from '@/shared/contracts/learning/spelling-attempt'
import type { JudgmentInput } from '@/ui/session/judgments/judgment-input'

/** What a typed word sends: its rating, perhaps a second thought, and the record of how it was typed. */
export interface SpellingSubmission {
  readonly judgments: readonly [JudgmentInput, JudgmentInput?]
  readonly attempt: {
    readonly eventId: string
    readonly sessionId: string
    readonly occurredAt: string
    readonly props: SpellingAttemptRecord
  }
}
