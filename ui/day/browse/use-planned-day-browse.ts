/*
 * Runs the reading of one planned Day and gathers everything its screen draws. The planned attempt
 * loads the Day: its preview settles which kind of reading this is, and its session opens the
 * attempt reading and yields the index to start at. The session's words go to the walker, whose
 * callbacks lead either to the reread record or to the attempt reading and the settlement,
 * depending on the kind. After each drawing the current helpers are handed to the attempt reading
 * through a ref. Until a start index is known, no current word is given out.
 */
import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import type { DayAttemptStrategy, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { sessionTimesOf } from '@/ui/session/clock/session-times'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import { noteDayStage } from '@/ui/session/day-attempt/day-stage'
import { useAttemptSubmission } from '@/ui/session/day-attempt/use-attempt-submission'
import { useEndAtOnce } from '@/ui/session/day-attempt/use-end-at-once'
import { useNextWordsAudioPrefetch } from '@/ui/session/day-attempt/use-next-words-audio-prefetch'
import { usePlannedDayAttempt } from '@/ui/session/day-attempt/use-planned-day-attempt'
import { usePlannedSettlement } from '@/ui/session/day-attempt/use-planned-settlement'
import { useWordResponseTimer } from '@/ui/session/judgments/use-response-timer'
import { browseKindOf } from '@/ui/session/plans/day-pass-methods'
import { useOutboxConnectivity } from '@/ui/session/practice-run/use-outbox-connectivity'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import { tellNotSettled } from '@/ui/session/reading/pass-notices'
import { useBrowseSessionRecord } from '@/ui/session/reading/use-browse-session-record'
import { useBrowseWalker } from '@/ui/session/reading/use-browse-walker'
import { dayPreviewRoute } from '@/ui/session/records/day-preview-route'
import { toSessionProgress } from '@/ui/session/wrapup/session-progress'
import { useAttemptReading, useReadingSurroundings } from './use-attempt-reading'

export interface PlannedDayBrowseOptions {
  readonly bookId: string
  readonly mode: Side
  /** As the address has it. */
  readonly dayNumber: string
  readonly reviewQueueOrder?: ReviewQueueOrder | undefined
  readonly intent?: DayAttemptStrategy | undefined
}

/** Reads the words of a Day: in an attempt, which each of them brings further, or once more when it is finished. */
export function usePlannedDayBrowse(options: PlannedDayBrowseOptions) {
  const { bookId, mode, reviewQueueOrder, intent } = options
  const dayNumber = Number(options.dayNumber)
  // Keeps one object for as long as the three values stay the same, so hooks that receive the
  // whole day don't see a new one with every drawing.
  const day = useMemo(() => ({ bookId, mode, dayNumber }), [bookId, mode, dayNumber])
  const clock = useStudyClock()
  const { isOffline, handleReconnect } = useOutboxConnectivity()
  const navigate = useNavigate()
  // Whoever goes back from the preview must not begin the Day again.
  const returnToPreview = () => void navigate({ ...dayPreviewRoute(day), replace: true })

  // Once its attempt has ended, the Day would say that it can only be read again.
  const [kind, setKind] = useState<ReturnType<typeof browseKindOf>>(null)
  // Stays undefined until the first session is ready. The record, the audio prefetch, the current
  // word and the loading state all depend on that, so a start at index 0 must not be mistaken for
  // no start.
  const [startIndex, setStartIndex] = useState<number>()
  const attemptReading = useAttemptReading()
  const { reading, passedThrough } = attemptReading

  const attempt = usePlannedDayAttempt({
    ...day,
    reviewQueueOrder,
    passMethod: 'browse',
    intent,
    // The first kind found is kept: if a preview says one kind and a later one says another, the
    // first still holds. A preview without a kind sends the learner back.
    onDayPreviewReady(preview) {
      const found = browseKindOf(preview)
      if (found) setKind((known) => known ?? found)
      else returnToPreview()
    },
    // The first session sets where the walker starts. A later one moves the walker that is already
    // there, which is why this refers to a constant declared further down: it may run only once
    // the drawing has got that far.
    onSessionReady(session) {
      const index = reading.open(session)
      if (startIndex === undefined) setStartIndex(index)
      else walker.moveTo(index)
      clock.resetClock(session.time_spent_seconds)
      clock.applySessionTime(session)
    },
    onSessionInvalidated: returnToPreview,
    onPlannedReceipt(receipt) {
      if (receipt.kind === 'complete') clock.settleSessionTime(sessionTimesOf(receipt.response))
    },
  })
  const { dayPreview, sessionWords, plannedWrapup } = attempt
  const words = useMemo(
    () =>
      sessionWords.map(
        ({ id, spelling, pronunciation, definition_cn, review_round }): BrowseWord => ({
          id,
          spelling,
          pronunciation,
          meaning: definition_cn,
          round: review_round,
          dayNumber,
        }),
      ),
    [sessionWords, dayNumber],
  )
  const settlement = usePlannedSettlement({
    ...day,
    wrapup: plannedWrapup,
    onSessionTime: clock.settleSessionTime,
  })
  const endAtOnce = useEndAtOnce(attempt.isOver, settlement)

  const isRevisit = kind === 'revisit'
  const [showsSummary, setShowsSummary] = useState(false)
  // A ref and not state, because the record asks for the position in the same run in which the
  // last word is completed, before another drawing could bring a new value.
  const hasReadAll = useRef(false)
  const record = useBrowseSessionRecord({
    enabled: isRevisit && startIndex !== undefined && words.length > 0,
    mode: 'rebrowse',
    side: mode,
    bookId,
    dayId: dayPreview?.day_id,
    // Worked out at the moment of asking. With 20 words, someone at index 7 is reported at 7, and
    // after the last word the position is 20, which no index reaches. The walker is declared
    // below, so asking during this drawing would throw.
    position: () => ({
      position: hasReadAll.current ? words.length : walker.indexNow(),
      queue_total: words.length,
    }),
    sessionClock: clock,
    leave: returnToPreview,
  })

  const walker = useBrowseWalker<BrowseWord>({
    words,
    initialIndex: startIndex,
    ...(isRevisit
      ? {
          // The flag has to be set before the record completes, or the position would still be the
          // index of the last word. The summary shows at once and doesn't wait for the record.
          async onComplete() {
            hasReadAll.current = true
            setShowsSummary(true)
            noteDayStage(day, 'over')
            await record.complete()
          },
          exit: () => record.exit(),
        }
      : {
          confirmedPosition: passedThrough,
          onPassWord: reading.passWord,
          // The failure is told to the learner and then thrown again, so that the walker doesn't
          // take the pass for completed.
          async onComplete() {
            await settlement.settle().catch((error) => {
              tellNotSettled()
              throw error
            })
          },
          exit() {
            plannedWrapup.exitSession()
            returnToPreview()
          },
        }),
  })
  const { currentWord, currentIndex, pendingThrough } = walker
  // The round is part of the key because a word can come up again in another round: the same id in
  // rounds 1 and 2 gives two keys, and the timer and the reread record treat them as two
  // appearances.
  const wordKey = currentWord && `${currentWord.id}:${currentWord.round ?? ''}`

  const { submit } = useAttemptSubmission({
    day,
    attempt,
    // Read from the store when it is needed, so a submission gets the attempt of that moment and
    // not the one from the last drawing.
    readAttemptId: () => reading.store.getState().attempt?.id,
    onSessionTime: clock.applySessionTime,
  })
  // Words before the passed mark count as judged: with 5 passed, indexes 0 to 4 are judged and
  // index 5 is not. Once there is an outcome, no word is timed.
  const { getJudgmentMeta } = useWordResponseTimer({
    currentWordId: settlement.outcome ? null : wordKey,
    judged: currentIndex < passedThrough,
  })
  // The attempt reading is created before the submission and the walker exist, and the walker in
  // turn needs the reading. Handing these over after the drawing breaks that circle.
  useReadingSurroundings(attemptReading, {
    dayId: attempt.initialData?.progress_id ?? null,
    totalWords: words.length,
    submit,
    getJudgmentMeta,
    moveTo: walker.moveTo,
    returnToPreview,
  })
  useNextWordsAudioPrefetch({ bookId, words, currentIndex, enabled: startIndex !== undefined })

  // An effect event sees the current word and index without making them dependencies, so a word is
  // noted when its key, the start or the kind changes, and not with every drawing.
  const noteWord = useEffectEvent(() => {
    if (isRevisit && currentWord) record.recordInteraction(currentWord.id, currentIndex)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: every word that comes onto the screen counts
  useEffect(noteWord, [wordKey, startIndex, isRevisit])

  const isUnderWay = startIndex !== undefined
  // Progress in an attempt has two marks: what the attempt's position confirms, and what is
  // claimed, the further of pending and passed. With 4 passed and 6 pending, 6 are claimed.
  return {
    ...day,
    words,
    currentWord: isUnderWay ? currentWord : null,
    currentIndex,
    walker,
    clock,
    progress: isRevisit
      ? toSessionProgress({ kind: 'reread', currentIndex, total: words.length })
      : toSessionProgress({
          kind: 'attempt',
          completed: attemptReading.attempt?.position ?? 0,
          claimed: Math.max(pendingThrough ?? 0, passedThrough),
          total: words.length,
        }),
    isLoading: attempt.isLoading || endAtOnce.isEnding || (!isUnderWay && !attempt.error),
    error: attempt.error,
    isOffline,
    handleReconnect,
    retry: () => void attempt.retryCurrentVisit(),
    retryEnd: endAtOnce.retry,
    settlement,
    /** Of a finished Day that was read again. */
    revisit: { showsSummary, outcome: record.outcome },
    allWordsExcluded: attempt.initialData?.all_words_excluded ?? false,
    dayTotalWords: dayPreview?.day_total_words ?? words.length,
    markSessionHost: attempt.markSessionHost,
    resumeDrift: attempt.resumeDrift,
    returnToPreview,
    // The walker goes back first, then a new visit begins. Nobody waits for the visit here; its
    // session comes in through the callback above.
    restartDay(): void {
      walker.restart()
      void attempt.startNewVisit()
    },
  }
}

export type PlannedDayBrowse = ReturnType<typeof usePlannedDayBrowse>
