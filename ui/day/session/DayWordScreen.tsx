/*
 * Draws the word at hand on the session canvas and decides two things about it: whether its
 * details are open, and which controls stand at the centre. Both follow from the round's path and
 * from isPassed, so passing a word opens its details and unlocks going on in the same render.
 * State and actions come in from the planned session.
 */
import { CountdownRing } from '@/ui/day/rounds/CountdownRing'
import type { ReviewPath } from '@/ui/day/rounds/review-paths'
import { roundHint } from '@/ui/day/rounds/round-copy'
import { judgmentSubmissionOf } from '@/ui/session/judgments/judgment-outcomes'
import { SessionCanvasShell } from '@/ui/session/screen/SessionCanvasShell'
import type { SessionCenter } from '@/ui/session/screen/session-center'
import { sideActionLabel } from '@/ui/session/screen/session-words'
import { useMarkEyebrow } from '@/ui/session/screen/use-mark-eyebrow'
import { wordDetailLoadState } from '@/ui/session/screen/word-detail-load-state'
import { sectionRetries } from '@/ui/word/card/section-retries'
import { WordCardBodySkeleton } from '@/ui/word/card/WordCardSkeleton'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { DayTopBar } from './DayTopBar'
import type { PlannedDaySession } from './use-planned-day-session'

interface DayWordScreenProps extends Pick<PlannedDaySession, 'state' | 'actions'> {
  readonly word: WordDetailRecord
  /** How the word is passed in its round; null on the study side. */
  readonly path: ReviewPath | null
  readonly r5Seconds: number
  /** The learner still reads what the round is about. */
  readonly isIntroOpen: boolean
}

/**
 * Built once outside the component, so each render hands on the same element.
 */
const loadingDetails = <WordCardBodySkeleton />

/** One word of the Day, to be judged or, in the first review rounds, to be read. */
export function DayWordScreen(props: DayWordScreenProps) {
  const { state, actions, word, path, r5Seconds } = props
  const { bookId, mode, dayNumber, activeRound, detail, sessionWords, progress, isPassed } = state
  const isReview = mode === 'review'
  // A word without a path, as on the study side, opens its details only after it is passed; with
  // detailsUpfront they are open from the start.
  const detailsRevealed = path?.detailsUpfront === true || isPassed
  const content = wordDetailLoadState({
    arrived: detail.word,
    // Before the learner asks for them, nobody misses the details.
    error: detailsRevealed && detail.error,
    basic: { retry: detail.refetch },
  })
  // The hook useMarkEyebrow is called inside this JSX, so no early return may be put above: React
  // needs the same hooks in the same order on each render.
  return (
    <SessionCanvasShell
      word={word}
      // In random order the last word of a round is often the first of the next.
      swapKey={`${word.id}:${activeRound ?? ''}`}
      detailsRevealed={detailsRevealed}
      mode={mode}
      markEntry="book_session"
      markHost={state.markSessionHost}
      spellingPresentation="visible"
      audioAutoPlayOwner="settings"
      content={content}
      round={activeRound ?? undefined}
      headerEyebrowSlot={useMarkEyebrow(sessionWords, word.id)}
      reviewHint={isReview ? (roundHint(path) ?? '') : undefined}
      reviewExample={isReview ? word.review_example : undefined}
      wordSource={{ bookId, dayNumber }}
      offline={{
        isOffline: state.isOffline,
        onReconnect: actions.handleReconnect,
        pausedLabel: sideActionLabel(mode),
      }}
      {...sectionRetries(detail)}
      topBar={
        <DayTopBar
          side={mode}
          progress={progress}
          words={sessionWords}
          round={activeRound}
          r5Seconds={r5Seconds}
          onExit={actions.handleExit}
        />
      }
      center={centerOf(props)}
      centerDetailSupplement={detailsRevealed && content?.kind === 'loading' && loadingDetails}
    />
  )
}

/** What the learner can do with the word. */
function centerOf({ state, actions, word, path, r5Seconds, isIntroOpen }: DayWordScreenProps): SessionCenter {
  const { bookId, currentIndex, totalWords, activeRound, isBusy, isPassed } = state
  // Positions count from zero: with three words, index 0 cannot go back and index 2 is the last
  // word. The const assertion keeps 'exit' a literal, which the union of centres needs.
  const common = {
    bookId,
    currentIndex,
    totalWords,
    canGoBack: currentIndex > 0,
    isLastWord: currentIndex === totalWords - 1,
    onPrev: actions.handlePrev,
    interrupt: { kind: 'exit', onTrigger: actions.handleExit },
  } as const
  // Both the path and the round must agree. A path without submitSeenOnNext, or no path at all,
  // leads to the judgment controls below.
  if (path?.submitSeenOnNext && (activeRound === 'R1' || activeRound === 'R2')) {
    return { ...common, kind: 'seen', onSeen: actions.handleSeenNext, isSubmitting: isBusy }
  }
  // Going on waits for isPassed. The countdown is mounted only while the word is unpassed and the
  // intro is closed, so it cannot run behind the dialog.
  return {
    ...common,
    kind: 'judgment',
    hasJudged: isPassed,
    currentJudgment: state.currentJudgment,
    isJudging: isBusy,
    submission: judgmentSubmissionOf(state.lastJudgment),
    onJudge: actions.handleJudge,
    onNext: actions.handleNext,
    canGoNext: isPassed,
    judgmentLabels: path?.judgmentLabels,
    promptSlot: path?.showCountdownRing && !isPassed && !isIntroOpen && (
      <CountdownRing seconds={r5Seconds} resetKey={word.id} />
    ),
  }
}
