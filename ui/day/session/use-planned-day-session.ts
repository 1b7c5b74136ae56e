/*
 * Joins the parts of a planned Day's session into one state and one set of actions. The attempt
 * hook loads the session and opens the run with it; the run's store then holds the walk, which
 * says where the learner is and what has been passed. Judging and steps act on that same run, and
 * a change in its store draws the hook again. The settlement gives the outcome, and one clock
 * takes times from the opening, the judgments, the steps and the end.
 */
import { useNavigate } from '@tanstack/react-router'
import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { useStore } from 'zustand'
import type { DayAttemptStrategy, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { PassMethod, Side } from '@/shared/contracts/learning/enumerations'
import { subscribeReplayReceipts } from '@/ui/core/outbox/replay-receipts'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { useReviewRoundPath } from '@/ui/day/rounds/use-review-round-path'
import { sessionTimesOf } from '@/ui/session/clock/session-times'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import { useAttemptSubmission } from '@/ui/session/day-attempt/use-attempt-submission'
import { useEndAtOnce } from '@/ui/session/day-attempt/use-end-at-once'
import { useNextWordsAudioPrefetch } from '@/ui/session/day-attempt/use-next-words-audio-prefetch'
import { usePlannedDayAttempt } from '@/ui/session/day-attempt/use-planned-day-attempt'
import { usePlannedSettlement } from '@/ui/session/day-attempt/use-planned-settlement'
import { useWordResponseTimer } from '@/ui/session/judgments/use-response-timer'
import { useOutboxConnectivity } from '@/ui/session/practice-run/use-outbox-connectivity'
import { dayPreviewRoute } from '@/ui/session/records/day-preview-route'
import { useLatest } from '@/ui/session/screen/use-latest'
import { createDayJudging } from './day-judging'
import { createDayRun } from './day-run'
import { createDaySteps } from './day-steps'
import { dayProgress, shownJudgment } from './day-view'
import { isDayBusy, isPassed } from './day-walk'
import { followReceipt } from './follow-attempt'
import { useDayWord } from './use-day-word'

interface PlannedDayOptions {
  readonly bookId: string
  readonly mode: Side
  /** As the address has it. */
  readonly dayNumber: string
  readonly reviewQueueOrder?: ReviewQueueOrder | undefined
  readonly passMethod: Exclude<PassMethod, 'browse'>
  readonly intent?: DayAttemptStrategy | undefined
}

/**
 * Taken from what the hook returns, so a changed field there shows up as a type error in code such
 * as `spellingPageOf`.
 */
export type PlannedDaySession = ReturnType<typeof usePlannedDaySession>

/** Details are fetched with every word. */
const nothingToReveal = () => {}

/** Goes through one planned Day, word by word, whichever way the words are passed. */
export function usePlannedDaySession(options: PlannedDayOptions) {
  const { bookId, mode, reviewQueueOrder, passMethod, intent } = options
  // The address gives text, so "3" becomes 3 here, before the number goes into `day`.
  const dayNumber = Number(options.dayNumber)
  // Memoized on its three plain values: callers that build new options on each render still get
  // the same `day` object, and what depends on it isn't made anew.
  const day = useMemo(() => ({ bookId, mode, dayNumber }), [bookId, mode, dayNumber])
  const clock = useStudyClock()
  const { isOffline, handleReconnect } = useOutboxConnectivity()
  const navigate = useNavigate()
  // Whoever goes back from the preview must not begin the Day again.
  const returnToPreview = () => void navigate({ ...dayPreviewRoute(day), replace: true })

  const attempt = usePlannedDayAttempt({
    ...day,
    reviewQueueOrder,
    passMethod,
    intent,
    onDayPreviewReady: () => {},
    onSessionReady(session) {
      // `run` is declared further down, so this callback may only be called after the hook's body
      // has got that far, never while `usePlannedDayAttempt` itself is running.
      run.open(session)
      // The clock first starts over from the seconds the session already has, then takes the
      // session's times. The other way round, the reset would come after the times just applied.
      clock.resetClock(session.time_spent_seconds)
      clock.applySessionTime(session)
    },
    onSessionInvalidated: returnToPreview,
    onPlannedReceipt(receipt) {
      // Only a receipt of the kind `complete` settles the clock; other kinds change nothing here.
      if (receipt.kind === 'complete') clock.settleSessionTime(sessionTimesOf(receipt.response))
    },
  })
  const { sessionWords: words, dayPreview, plannedWrapup } = attempt
  // The run outlives single renders, so it is given this holder of the latest day, attempt and way
  // back instead of the values of the render that made it.
  const shown = useLatest({ day, attempt, returnToPreview })
  // The initializer runs on the first render only, which keeps one run, and so one store, for as
  // long as the component is mounted.
  const [run] = useState(() => createDayRun(shown))
  const walk = useStore(run.store)
  useLayoutEffect(() => {
    // Set again on every setup, not just at creation: React may clean an effect up and run it once
    // more on the same run, which would otherwise stay marked as left.
    run.isLeft = false
    return () => {
      run.isLeft = true
    }
  }, [run])
  const settlement = usePlannedSettlement({
    ...day,
    wrapup: plannedWrapup,
    onSessionTime: clock.settleSessionTime,
  })
  // While this is ending, the state below reports loading, and its `retry` goes out as `retryEnd`.
  const endAtOnce = useEndAtOnce(attempt.isOver, settlement)
  const submission = useAttemptSubmission({
    day,
    attempt,
    // Read from the store at the time of the call, so a submission sees the attempt as it is then,
    // not as it was when this render began.
    readAttemptId: () => run.store.getState().attempt?.id,
    onSessionTime: clock.applySessionTime,
  })

  // Until the run has a day, the index counts for nothing: `useDayWord` gets null and gives no
  // word, and no audio is fetched ahead.
  const hasBegun = walk.dayId !== null
  const { word, detail } = useDayWord(bookId, words, hasBegun ? walk.index : null)
  // The word's own round goes before that of the preview: a word of round 2 under a preview at
  // round 1 gives 2. Study has no round.
  const activeRound =
    mode === 'review' ? (words[walk.index]?.review_round ?? dayPreview?.current_round) : null
  const round = useReviewRoundPath({
    // A Day that can't begin has nothing to be introduced.
    enabled: mode === 'review' && word !== null,
    round: activeRound,
    exampleSentence: word?.review_example?.sentence,
    currentWordId: word?.id,
    revealDetails: nothingToReveal,
  })
  // Whoever reads what a round is about does not think of its first word yet.
  const isAsked = word !== null && !settlement.outcome && !round.introOpen
  // The round is part of the key, so the same word in a later round is timed as a new one: `w7:1`
  // and `w7:2` differ. Null while nothing is asked.
  const timer = useWordResponseTimer({
    currentWordId: isAsked ? `${word.id}:${activeRound ?? ''}` : null,
    judged: isPassed(walk),
  })
  useNextWordsAudioPrefetch({ bookId, words, currentIndex: walk.index, enabled: hasBegun })

  const judging = createDayJudging({ run, submission, ...timer })
  const steps = createDaySteps({
    run,
    ...timer,
    settle: settlement.settle,
    onSessionTime: clock.applySessionTime,
  })
  // Subscribes once for each run and unsubscribes with it. The account is read at each receipt, so
  // one that changed in between is seen.
  useEffect(() => subscribeReplayReceipts((receipt) => followReceipt(run, activeAccountId(), receipt)), [run])

  const [showExitDialog, setExitDialogOpen] = useState(false)
  const sessionWords = useMemo(
    () => words.map(({ id, spelling, definition_cn }) => ({ id, spelling, meaning: definition_cn })),
    [words],
  )
  // `isPassed` is wider here than for the timer: a word whose judgment is still under way counts
  // already. `completedWords` follows the attempt's position, not the index on screen, and is 0
  // without an attempt.
  return {
    state: {
      ...day,
      word,
      detail,
      sessionWords,
      activeRound,
      currentIndex: walk.index,
      totalWords: words.length,
      completedWords: walk.attempt?.position ?? 0,
      progress: dayProgress(walk, words.length),
      counts: walk.counts,
      roundProgress: walk.rounds,
      isBusy: isDayBusy(walk) || walk.isSettling,
      isPassed: isPassed(walk) || walk.visit.kind === 'judging',
      isPassedThisVisit: walk.visit.kind !== 'none',
      currentJudgment: shownJudgment(walk),
      lastJudgment: walk.lastJudgment,
      allWordsExcluded: attempt.initialData?.all_words_excluded ?? false,
      dayTotalWords: dayPreview?.day_total_words ?? words.length,
      isLoading: attempt.isLoading || endAtOnce.isEnding,
      error: attempt.error,
      isOffline,
      outcome: settlement.outcome,
      wrapupOutcome: settlement.wrapupOutcome,
      markSessionHost: attempt.markSessionHost,
      showExitDialog,
      clock,
    },
    actions: {
      handleJudge: judging.judge,
      submitSpellingWord: judging.submitSpellingWord,
      handleNext: steps.next,
      handleSeenNext: steps.seenNext,
      handlePrev: steps.previous,
      handleExit: useCallback(() => setExitDialogOpen(true), []),
      setExitDialogOpen,
      async handleConfirmExit(): Promise<void> {
        // The wrap-up hears of the exit before the page is left.
        plannedWrapup.exitSession()
        returnToPreview()
      },
      returnToPreview,
      restartDay: () => void attempt.startNewVisit(),
      handleReconnect,
      handleRetry: () => void attempt.retryCurrentVisit(),
      retryEnd: endAtOnce.retry,
    },
    round,
    resumeDrift: attempt.resumeDrift,
  }
}
