/*
 * Reshapes the state and actions of a planned Day into the model that the spelling page reads. It
 * is a plain function without state of its own: values pass through, some under other names, and a
 * few are fixed because a Day has no use for them. Calls made on the page go straight back to the
 * Day's own actions, so the Day stays the one owner of the session.
 */
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import type { SpellingSessionModel } from '@/ui/session/spelling-screen/spelling-session-model'
import type { PlannedDaySession } from './use-planned-day-session'

/** The Day as the page for typed words takes it. */
export function spellingPageOf(
  { state, actions }: Pick<PlannedDaySession, 'state' | 'actions'>,
  sessionId: string,
): SpellingSessionModel {
  const { bookId, mode, word, detail, totalWords, counts, clock } = state
  // The side becomes the name of the session's entry: `review` gives `planned-review`. The same
  // value goes into `mode` and into `settlementReturn`, while the bare side is kept as `side`.
  const entry = `planned-${mode}` as const
  return {
    state: {
      bookId,
      mode: entry,
      side: mode,
      sessionId,
      currentWord: word && {
        word_id: word.id,
        spelling: word.spelling,
        pronunciation: word.pronunciation,
        definition_cn: word.definition_cn,
        from_root_seen: word.from_root_seen,
      },
      currentIndex: state.currentIndex,
      totalWords,
      sessionWords: state.sessionWords,
      sessionQueue: createSessionQueue(totalWords),
      completedWords: state.completedWords,
      progress: state.progress,
      isLoading: state.isLoading,
      error: state.error,
      isOffline: state.isOffline,
      recognizedCount: counts.recognized,
      fuzzyCount: counts.fuzzy,
      unknownCount: counts.unknown,
      // The Day has an end screen of its own.
      showSummary: false,
      wrapupOutcome: null,
      completion: 'round',
      canGoBack: state.currentIndex > 0,
      submittedThisVisit: state.isPassedThisVisit,
      isCurrentWordJudged: state.isPassed,
      detail: {
        ...detail,
        wordDetail: detail.parts ?? null,
        reveal: detail.error ? detail.refetch : async () => {},
      },
      allWordsExcluded: state.allWordsExcluded,
      dayTotalWords: state.dayTotalWords,
      markSessionHost: state.markSessionHost,
      showExitDialog: state.showExitDialog,
      getTimeSpentSeconds: clock.getTimeSpentSeconds,
      getTodayTotalSeconds: clock.getTodayTotalSeconds,
      crossedBusinessDay: clock.crossedBusinessDay,
    },
    actions: {
      submitSpellingWord: actions.submitSpellingWord,
      handleNext: actions.handleNext,
      handlePrev: actions.handlePrev,
      handleStop: actions.handleExit,
      handleConfirmExit: actions.handleConfirmExit,
      setExitDialogOpen: actions.setExitDialogOpen,
      // Restarting does nothing from this page, whereas leaving, retrying and reconnecting reach
      // the Day.
      handleRestart: () => {},
      handleRetryLoad: actions.handleRetry,
      handleReconnect: actions.handleReconnect,
      settlementReturn: { entry, host: actions.returnToPreview },
    },
  }
}
