/*
 * Describes a session with typed words as state to read and actions to call, so the run that saves
 * and moves on needn't know what kind of session it serves. The run asks for the page again after
 * a save, since the learner may have moved meanwhile. Going on means a submission first and the
 * next word after it; stopping tries what is unsaved before it settles. Optional members are for
 * what a session may leave out.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionQueue } from '@/ui/session/kinds/session-queue'
import type { FsrsCompletion, SoftTargetNotice } from '@/ui/session/queues/review-completion'
import type { RageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import type { MarkHost } from '@/ui/session/screen/SessionCanvasShell'
import type { SessionTopBarWord } from '@/ui/session/screen/SessionTopBar'
import type { SkippedList } from '@/ui/session/skipped/skipped-list'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'
import type { StalledOpening } from '@/ui/session/wrapup/wrapup-binding'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import type { SectionRetries } from '@/ui/word/card/section-retries'
import type { WordParts } from '@/ui/word/content/assemble-word-detail'
import type { WordCardDetail } from '@/ui/word/content/use-word-card-detail'

export interface SpelledWord {
  /**
   * Ties the word to its result: after a save the run moves on only if this is still the id in
   * front.
   */
  readonly word_id: string
  readonly spelling: string
  readonly pronunciation?: string | undefined
  readonly definition_cn?: string | null | undefined
  readonly from_root_seen?: boolean | undefined
  readonly day_number?: number | null | undefined
}

/** Details that the session loads by itself. */
interface SpelledWordDetail extends SectionRetries, Pick<WordCardDetail, 'word' | 'error' | 'refetch'> {
  readonly wordDetail: WordParts | null
  readonly reveal: (wordId: string) => Promise<unknown>
}

interface SpellingSessionState {
  readonly bookId: string
  readonly mode: SessionEntry
  readonly side: Side
  /**
   * With the form it bounds the memory of typed words: another id empties that memory.
   */
  readonly sessionId: string
  /**
   * Null keeps the run from calling `handleNext` after a save, just as another word would.
   */
  readonly currentWord: SpelledWord | null
  readonly currentIndex: number
  readonly totalWords: number
  readonly sessionWords: readonly SessionTopBarWord[]
  readonly sessionQueue?: SessionQueue | undefined
  readonly completedWords: number
  readonly progress: SessionProgress
  readonly isLoading: boolean
  readonly error: Error | null
  readonly openingFailure?: StalledOpening | null | undefined
  readonly isOffline: boolean
  readonly recognizedCount: number
  readonly fuzzyCount: number
  readonly unknownCount: number
  readonly showSummary: boolean
  readonly wrapupOutcome: WrapupOutcome | null
  readonly completion: FsrsCompletion
  readonly fsrsSoftTargetNotice?: SoftTargetNotice | null | undefined
  /**
   * Absent counts as no: going back then does nothing, and the attempt isn't remembered either.
   */
  readonly canGoBack?: boolean
  /**
   * When going on, either this or `isCurrentWordJudged` turns a failed save into a failed second
   * thought.
   */
  readonly submittedThisVisit?: boolean
  /**
   * For going back it is read before the move, since afterwards it would speak of another word.
   */
  readonly isCurrentWordJudged?: boolean
  readonly detail?: SpelledWordDetail | undefined
  readonly allWordsExcluded?: boolean | undefined
  readonly dayTotalWords?: number | undefined
  readonly markSessionHost?: MarkHost
  readonly showExitDialog?: boolean | undefined
  readonly rageDaily?: RageDailyFigure | undefined
  readonly openingSkipped?: SkippedList | null | undefined
  readonly getTimeSpentSeconds: () => number
  readonly getTodayTotalSeconds: () => number
  readonly crossedBusinessDay: () => boolean
}

interface SpellingSessionActions {
  /**
   * True when the word was saved and the session may move on. The learner may have gone back from the word by then: its
   * place stands in the submission.
   */
  readonly submitSpellingWord: (submission: SpellingSubmission) => Promise<boolean>
  /**
   * May answer at once or later. Both 'advanced' and 'completed' let a waiting change of form go
   * ahead.
   */
  readonly handleNext: () => AdvanceAnswer | Promise<AdvanceAnswer>
  /**
   * Called after the attempt is remembered and its result taken, because both come from the word
   * still in front.
   */
  readonly handlePrev?: (() => void) | undefined
  /**
   * Whatever it returns is awaited, so a stop lasts until a returned promise has settled.
   */
  readonly handleStop: () => unknown
  /**
   * Called once the last saves have begun, without waiting for their answers.
   */
  readonly handleConfirmExit?: (() => Promise<unknown>) | undefined
  readonly setExitDialogOpen?: ((open: boolean) => void) | undefined
  readonly handleRestart: () => void
  readonly handleContinueBeyondTarget?: (() => void) | undefined
  readonly handleRetryLoad?: (() => void) | undefined
  readonly handleReconnect: () => Promise<unknown>
  readonly settlementReturn: { readonly entry: SessionEntry; readonly host?: (() => void) | undefined }
}

/** A session whose words are typed, whatever it is for. */
export interface SpellingSessionModel {
  readonly state: SpellingSessionState
  readonly actions: SpellingSessionActions
}
