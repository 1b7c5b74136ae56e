import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import type { SentJudgment } from '@/ui/session/judgments/judgment-outcomes'
import { createFirstWord } from '@/ui/session/practice-run/first-word'
import type { PracticeWalk } from '@/ui/session/practice-run/practice-walk'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/** The words that a session was begun with. */
export interface ChosenBatch {
  /** Tells it from what other filters would choose. */
  readonly key: string
  readonly words: readonly VocabularyItem[]
}

/** A judgment that the server has not confirmed. */
export interface UnconfirmedJudgment {
  readonly request: JudgmentRequest
  readonly entry: VocabularyItem
  /** In which it was made. */
  readonly epoch: number
}

type VocabularyPhase =
  | { readonly kind: 'walking' }
  /** Its end is on the way to the server. */
  | { readonly kind: 'settling' }
  | {
      readonly kind: 'settled'
      /** As it was known then. */
      readonly outcome: WrapupOutcome<StudyTimes>
    }

/** Where the learner stands in one session over words of the notebook, and what became of them. */
export interface VocabularyWalk extends Pick<PracticeWalk, 'sessionId' | 'firstWord' | 'isSavingSpelling'> {
  /** The session begins its record anew, whatever it was asked to do. */
  readonly isRestart: boolean
  /** Null until the words are known. */
  readonly batch: ChosenBatch | null
  /** The entry that the learner went to. Once a record has brought its own order, the step means nothing any more. */
  readonly target: { readonly epoch: number; readonly entryId: string } | null
  /** By entry. */
  readonly judged: PracticeWalk['judged']
  /** One at a time: nothing else is judged before the server has it. */
  readonly unconfirmed: UnconfirmedJudgment | null
  /** Why it is not; stays while it is sent again. */
  readonly judgmentError: Error | null
  readonly lastJudgment: SentJudgment & { readonly entryId?: string }
  readonly phase: VocabularyPhase
}

export function beginVocabularyWalk(
  start: Pick<VocabularyWalk, 'sessionId' | 'isRestart' | 'batch'>,
): VocabularyWalk {
  return {
    ...start,
    firstWord: createFirstWord(),
    target: null,
    judged: new Map(),
    unconfirmed: null,
    judgmentError: null,
    lastJudgment: { status: 'idle', submittedAt: 0 },
    isSavingSpelling: false,
    phase: { kind: 'walking' },
  }
}

export const isSending = ({ lastJudgment, isSavingSpelling }: VocabularyWalk): boolean =>
  lastJudgment.status === 'pending' || isSavingSpelling
