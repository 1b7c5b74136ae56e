import type { Judgment, SessionEntrySource, Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import type { StudyTimes } from '@/shared/contracts/learning/study-times'
import type { judgmentSubmissionOf } from '@/ui/session/judgments/judgment-outcomes'
import type { SessionQueue } from '@/ui/session/kinds/session-queue'
import type { MarkHost } from '@/ui/session/screen/SessionCanvasShell'
import type { SessionTopBarWord } from '@/ui/session/screen/SessionTopBar'
import type { SpellingSessionModel } from '@/ui/session/spelling-screen/spelling-session-model'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import type { VocabularyViewParams } from '@/ui/word/notebook/list-parameters'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

export interface VocabularySessionInput extends VocabularyViewParams {
  /** Entries of the notebook; none means all. */
  readonly vocabularyIds?: readonly string[] | undefined
  /** The batch itself: the notebook's list is not read. */
  readonly words?: readonly VocabularyItem[] | undefined
  readonly sessionEntrySource?: SessionEntrySource | undefined
  /** Where the host goes on; else the session leads back to the notebook. */
  readonly onExit?: (() => void) | undefined
  /** Null for a session without a record. */
  readonly record: SessionRecordStartBody | null
  readonly side?: Side | undefined
}

export interface VocabularySummary {
  readonly totalWords: number
  readonly recognizedWords: number
  readonly fuzzyWords: number
  readonly notRecognizedWords: number
  /** In percent of the words judged. */
  readonly recallRate: number
  readonly timeSpentSeconds: number
  readonly todayTotalSeconds: number
  readonly crossedMidnight: boolean
  /** A business date. */
  readonly completionTime: string
}

interface VocabularyJudgmentState {
  readonly side: Side
  readonly markSessionHost: MarkHost
  readonly currentWord: VocabularyItem | null
  readonly currentWordSourceBookId: string | undefined
  readonly currentIndex: number
  readonly totalWords: number
  readonly sessionWords: readonly SessionTopBarWord[]
  readonly sessionQueue: SessionQueue
  readonly completedWords: number
  readonly progress: SessionProgress
  readonly isLoading: boolean
  /** The list could not be read. Its message is for the learner, like that of the next one. */
  readonly error: Error | null
  /** A judgment could not be sent, and waits for another try. */
  readonly judgmentError: Error | null
  /** A judgment is on its way, or waits to be sent again. */
  readonly hasPendingJudgment: boolean
  readonly judgmentSubmission: ReturnType<typeof judgmentSubmissionOf>
  readonly isOffline: boolean
  readonly isJudging: boolean
  readonly hasJudged: boolean
  readonly currentJudgment: Judgment | null
  readonly canGoBack: boolean
  readonly canGoNext: boolean
  readonly recognizedCount: number
  /** Ids of entries, without those that have left the notebook since. */
  readonly recognizedVocabularyIds: readonly string[]
  readonly fuzzyCount: number
  readonly notRecognizedCount: number
  readonly getTimeSpentSeconds: () => number
  readonly getTodayTotalSeconds: () => number
  readonly showCompletionSummary: boolean
  readonly wrapupOutcome: WrapupOutcome<StudyTimes> | null
  readonly showExitDialog: boolean
}

interface VocabularyJudgmentActions {
  readonly handleJudge: (judgment: Judgment) => void
  readonly handleNext: () => AdvanceAnswer
  readonly handlePrev: () => void
  readonly handleExit: () => void
  readonly confirmExit: () => void
  readonly setExitDialogOpen: (open: boolean) => void
  /** Reads the list again. */
  readonly handleRetry: () => void
  /** Sends the judgment again that is not confirmed. */
  readonly handleRetryJudgment: () => void
  readonly handleReconnect: () => Promise<unknown>
  readonly getStudySummary: () => VocabularySummary
}

/** A pass over entries of the notebook, or over words that a recap has picked. */
export interface VocabularyJudgmentSession {
  readonly state: VocabularyJudgmentState
  readonly actions: VocabularyJudgmentActions
  /** The same pass with the words typed. */
  readonly spellingPage: SpellingSessionModel
}
