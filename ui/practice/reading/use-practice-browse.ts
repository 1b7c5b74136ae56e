/*
 * Runs one reading session: it gets the words, opens a record, walks through the words and closes
 * the record. `usePracticePages` supplies the words and the source of the record, and the walker
 * moves through them. For a passed word the walker reports the new place to the record and, on the
 * study side, sends a judgment as well. Ending sets `flipped`, from which the page knows to show
 * the settlement. Refusals and drift of the record can instead lead back to the preview.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { SessionRecordOpening } from '@/shared/contracts/learning/record-answers'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { useStudyClock } from '@/ui/session/clock/use-study-clock'
import { returnAfterRecordChanged } from '@/ui/session/drift/record-changed'
import { classifyResumeDriftError } from '@/ui/session/drift/resume-drift'
import { useJudgmentSubmission } from '@/ui/session/judgments/use-judgment-submission'
import { useWordResponseTimer } from '@/ui/session/judgments/use-response-timer'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { openingState } from '@/ui/session/practice-run/opening-state'
import { useOutboxConnectivity } from '@/ui/session/practice-run/use-outbox-connectivity'
import { useRageConfig } from '@/ui/session/queues/use-rage-config'
import { useRageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import type { BrowseWord } from '@/ui/session/reading/browse-word'
import { readingJudgment } from '@/ui/session/reading/reading-judgment'
import { useBrowseSessionRecord } from '@/ui/session/reading/use-browse-session-record'
import { useBrowseWalker } from '@/ui/session/reading/use-browse-walker'
import { rosterPositionAfter } from '@/ui/session/records/roster-index'
import { useRecordResumeDrift } from '@/ui/session/records/use-record-resume-drift'
import { useSettleOpening } from '@/ui/session/records/use-session-record-source'
import { toSessionProgress } from '@/ui/session/wrapup/session-progress'
import { type BrowsedPractice, usePracticePages } from './use-practice-pages'

export interface PracticeBrowseOptions {
  readonly bookId: string
  readonly mode: BrowsedPractice
  readonly side: 'study' | 'review'
  readonly onReturnToPreview: () => void
  /**
   * Left out, it counts as `continue`.
   */
  readonly openIntent?: 'continue' | 'restart' | undefined
  readonly onRecordOpened?: ((opening: SessionRecordOpening) => void) | undefined
  /** True when the page has dealt with the refusal as a review that is locked. */
  readonly onReviewLocked?: ((error: unknown) => boolean) | undefined
  readonly startWordId?: string | undefined
}

/** Reads the words of one practice session. Only the study side writes down what was read. */
export function usePracticeBrowse(options: PracticeBrowseOptions) {
  const { bookId, mode, side, startWordId, openIntent = 'continue' } = options
  const { onReturnToPreview, onRecordOpened, onReviewLocked } = options
  const clock = useStudyClock()
  const { isOffline, handleReconnect } = useOutboxConnectivity()
  const pages = usePracticePages({ bookId, mode, side, openIntent, startWordId })
  const { words, listed, record: recordSource, resumedAt, start } = pages
  const { source } = recordSource

  const returnToChangedPreview = () => returnAfterRecordChanged(onReturnToPreview)
  // With a start word, or a source that asks for it, the record opens before the words are there,
  // but not until the source has decided. Otherwise it waits for at least one word, so an empty
  // list opens no record.
  const opensFirst = (startWordId !== undefined || recordSource.opensFirst) && recordSource.decided
  const record = useBrowseSessionRecord({
    enabled: opensFirst || words.length > 0,
    mode,
    side,
    bookId,
    sessionClock: clock,
    record: recordSource.recordRequest,
    // The answer true means the refusal has been dealt with. A changed record is recognised first
    // and leads back to the preview; `onReviewLocked` is asked only if that is not the case, and
    // only on the review side.
    onRecordRefused(error) {
      const hasChanged =
        recordSource.handed?.kind === 'decide' && classifyResumeDriftError(error, 'record') === 'reread'
      // The opening is given up whatever the reason for the refusal, and before the page is left.
      recordSource.abandonOpening()
      if (hasChanged) returnToChangedPreview()
      return hasChanged || (side === 'review' && onReviewLocked?.(error) === true)
    },
    leave: onReturnToPreview,
  })
  useSettleOpening(record.opening, recordSource, onRecordOpened)
  // Both outcomes lead to the preview, but a reread goes by way of `returnAfterRecordChanged`
  // while an expired record returns directly.
  const drift = useRecordResumeDrift({
    source: recordSource,
    sessionKey: record.sessionId,
    opening: record.opening,
    reopenRecord: record.reopenRecord,
    onReread: returnToChangedPreview,
    onExpired: onReturnToPreview,
  })

  const { autoAddVocabulary } = useSessionExclusionSettings(mode)
  const { submit } = useJudgmentSubmission({
    mode,
    side,
    autoAddVocabulary,
    onSessionTime: clock.applySessionTime,
    // A function, so the account is looked up when the identity is needed and not while rendering.
    receiptIdentity: () => ({ userId: activeAccountId(), sessionId: record.sessionId }),
  })

  // Handed to the walker on the study side only. It uses `getJudgmentMeta`, declared further down,
  // which works because it is called after the render is through. With `offline-queue` a reading
  // made without a connection is meant to be kept for later.
  async function writeDown(word: BrowseWord, index: number): Promise<void> {
    await submit(
      {
        ...readingJudgment(word, index, getJudgmentMeta()),
        sessionId: record.sessionId,
        bookId,
        dayNumber: word.dayNumber ?? undefined,
      },
      { resilience: 'offline-queue' },
    )
  }

  /** How many words were read; null while the session goes on. */
  const [flipped, setFlipped] = useState<number | null>(null)
  // The count is set before the record is completed, so the settlement appears without waiting for
  // the server; the record's outcome follows.
  async function end(read: number, finished: boolean): Promise<void> {
    setFlipped(read)
    await record.complete({ finished })
  }
  const walker = useBrowseWalker<BrowseWord>({
    words,
    initialIndex: resumedAt,
    confirmedPosition: resumedAt,
    onPassWord: side === 'study' ? writeDown : undefined,
    // The index is a place among the loaded words, while the record counts places in its roster,
    // so `listed` is used to translate. With a roster, `onlyFor` ties the advance to that very
    // record.
    onWordPassed(word, index) {
      record.advance(rosterPositionAfter(listed, index), {
        walkedWordId: word.id,
        onlyFor: source.kind === 'roster' ? source.recordId : undefined,
      })
    },
    // Reaching the end counts all the loaded words as read; stopping counts only those walked and
    // marks the session unfinished.
    onComplete: () => end(words.length, true),
    onStop: (walked) => end(walked, false),
    exit: () => record.exit(),
  })
  const { currentWord, currentIndex, pendingThrough } = walker

  const isRoster = source.kind === 'roster'
  const [wasRoster, setWasRoster] = useState(isRoster)
  if (wasRoster !== isRoster) setWasRoster(isRoster)
  const beginAgain = useEffectEvent(() => walker.moveTo(0))
  useEffect(() => {
    // The place was one among the record's words.
    if (wasRoster && !isRoster) beginAgain()
  }, [wasRoster, isRoster])

  const isWalkedThrough = recordSource.walkedThrough || drift.walkedThrough
  // Nothing is left to read in such a record, so it is completed as finished with 0 words and goes
  // straight to the settlement.
  const endAtOnce = useEffectEvent(() => void end(0, true))
  useEffect(() => {
    if (isWalkedThrough) endAtOnce()
  }, [isWalkedThrough])

  // Undefined while loading and after the end, so neither the timer nor the record takes a word as
  // being on screen then.
  const shownId = pages.isLoading || flipped !== null ? undefined : currentWord?.id
  const { getJudgmentMeta } = useWordResponseTimer({ currentWordId: shownId, judged: false })
  // An effect event reads the latest record without making it a reason to run again. The index is
  // a dependency beside the id, so the same word at another place counts anew.
  const noteWord = useEffectEvent(() => {
    if (shownId !== undefined) record.recordInteraction(shownId)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: every word that comes onto the screen counts
  useEffect(noteWord, [shownId, currentIndex])

  // Waits until the source is decided, and isn't asked for at all outside `rage`.
  const { config } = useRageConfig({
    bookId,
    side,
    enabled: mode === 'rage' && source.kind !== 'deciding',
  })
  // On the study side the words read are added once the session has ended; until then, and on the
  // review side, the session adds 0.
  const rageDaily = useRageDailyFigure({
    bookId,
    side,
    enabled: mode === 'rage',
    sessionKey: record.sessionId,
    config,
    outcomeStatus: record.outcome?.status ?? null,
    sessionDone: side === 'study' ? (flipped ?? 0) : 0,
    crossedMidnight: clock.crossedBusinessDay(),
  })

  // `openingState` adds `isLoading` and `openingFailure`, which the page reads, with the holds of
  // drift and opening check taken into account. In the progress, `pendingThrough` is an end that
  // is itself not included: 3 asks for the place after index 2, translated in the same way as for
  // `record.advance`.
  return {
    pages,
    record,
    drift,
    walker,
    clock,
    flipped,
    rageDaily,
    ...openingState({
      isLoading: pages.isLoading,
      holds: drift.hold || recordSource.holdForOpeningCheck,
      isOffline,
      openingFailure: record.openingFailure,
    }),
    isOffline,
    handleReconnect,
    progress: toSessionProgress({
      kind: 'walk',
      walked: record.progress,
      claimed: pendingThrough === null ? null : rosterPositionAfter(listed, pendingThrough - 1),
      start,
    }),
  }
}

/**
 * Derived from the hook, so a change to what it returns reaches `settlementOf` through the type
 * checker.
 */
export type PracticeBrowse = ReturnType<typeof usePracticeBrowse>
