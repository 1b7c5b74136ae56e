import type { ReactNode } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentGrade, JudgmentLabels } from '@/ui/session/canvas/judgment-grades'
import type { judgmentSubmissionOf } from '@/ui/session/judgments/judgment-outcomes'
import type { SessionQueue } from '@/ui/session/kinds/session-queue'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'

/** Leaves the session, or stops and settles it. */
export interface SessionInterrupt {
  readonly onTrigger: () => void
  readonly kind: 'exit' | 'stop'
}

interface CenterBase {
  readonly bookId: string
  readonly currentIndex: number
}

export interface JudgmentCenter extends CenterBase {
  readonly kind: 'judgment'
  readonly hasJudged: boolean
  readonly currentJudgment: Judgment | null
  /** A judgment is on its way. */
  readonly isJudging: boolean
  /** The judgment was given, and the session doesn't count it yet. */
  readonly judgmentReceiptPending?: boolean
  readonly submission?: ReturnType<typeof judgmentSubmissionOf>
  readonly onJudge: (judgment: Judgment) => void
  readonly onPrev: () => void
  readonly onNext: () => void
  readonly canGoBack: boolean
  readonly canGoNext: boolean
  readonly isLastWord: boolean
  readonly totalWords: number
  readonly judgmentLabels?: JudgmentLabels | undefined
  /** Stands over the buttons of a word that is not judged yet. */
  readonly promptSlot?: ReactNode
  readonly interrupt?: SessionInterrupt | undefined
}

export interface SeenCenter extends CenterBase {
  readonly kind: 'seen'
  readonly onSeen: () => void
  readonly onPrev: () => void
  readonly canGoBack: boolean
  readonly isSubmitting: boolean
  readonly isLastWord: boolean
  readonly totalWords: number
  readonly interrupt?: SessionInterrupt | undefined
}

export interface BrowseCenter extends CenterBase {
  readonly kind: 'browse'
  readonly sessionQueue: SessionQueue
  /** The last word was passed, and the session is being settled. */
  readonly isEnding: boolean
  readonly onPrev: () => void
  readonly onNext: () => void
  readonly onComplete: () => void
  readonly onExit: () => void
}

export interface SpellingCenter extends CenterBase {
  readonly kind: 'spelling'
  readonly totalWords: number
  /** `detail` is the card's own detail, to be shown under the spelled word. */
  readonly renderCenter: (
    detail: ReactNode,
    grades: readonly JudgmentGrade[],
    word: WordDetailRecord,
  ) => ReactNode
}

/** What a page tells of the word in front, and how it is passed. */
export type SessionCenter = JudgmentCenter | SeenCenter | BrowseCenter | SpellingCenter
