/*
 * Puts the preview of a smart review together from the queue, the session that may be resumed and
 * the book's limits. These arrive separately, so the page first works out what is known and then
 * which buttons to offer: start or resume, go on past the target, or both. The list, the facts
 * above it and the start dialog share one queue, one filter state and one open flag, which lets a
 * press in one of them act on another.
 */
import { useState } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { Button } from '@/ui/kit/buttons/Button'
import { PreviewWordViewSwitch } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { SKIPPED_STATUS, STATUS_DIMENSION_KEY } from '@/ui/session/facts/word-status-filter'
import { unconfirmedJudgmentsFact } from '@/ui/session/list-judging/unconfirmed-fact'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { fsrsSoftTargetNotice } from '@/ui/session/queues/review-completion'
import { useFsrsReviewQueue } from '@/ui/session/queues/use-fsrs-review-queue'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { useNewWordsDailyLimit } from '@/ui/session/review-settings/daily-limits'
import { ContinueReviewButton } from './ContinueReviewButton'
import { ReviewSettings } from './ReviewSettings'
import { ReviewWordList } from './ReviewWordList'
import { pendingReviewFacts, reviewFrame } from './review-frame'
import { SmartReviewStart } from './SmartReviewStart'
import { sessionFigures, smartReviewFacts } from './smart-review-facts'
import { useNewReviewDay } from './use-new-review-day'
import { useReviewList } from './use-review-list'
import { useReviewOpening } from './use-review-opening'
import { useUnjudgedTotal } from './use-unjudged-total'

export interface SmartReviewPageProps {
  readonly bookId: string
  readonly onStart: (intent: RecordIntent['intent']) => void
  readonly recordIntent?: RecordIntent | undefined
  /** The learner goes on past today's soft target. */
  readonly beyondTarget?: boolean | undefined
  /**
   * Without it a finished target has no button to go on with, and the start button stays.
   */
  readonly onContinueBeyondTarget?: (() => void) | undefined
  /** Opens the words that were never judged. */
  readonly onOpenJudgmentList?: (() => void) | undefined
}

/** Today's smart review of a book, before it begins. */
export function SmartReviewPage({
  bookId: givenBookId,
  onStart,
  recordIntent,
  beyondTarget = false,
  onContinueBeyondTarget,
  onOpenJudgmentList,
}: SmartReviewPageProps) {
  // An id that is no UUID becomes empty, which turns judging off in the list. The queue, the
  // opening and the limits are still asked for with the id as given.
  const bookId = isUuid(givenBookId) ? givenBookId : ''
  const review = useFsrsReviewQueue({ bookId: givenBookId, enabled: true, beyondTarget })
  const { queue } = review
  const { judgment, list } = useReviewList(bookId, queue)
  const { opening, isKnown } = useReviewOpening({ bookId: givenBookId, beyondTarget, recordIntent })
  // While the opening is not known it counts as nothing to resume, so what depends on it must wait
  // for isKnown as well.
  const resumable = isKnown && opening?.kind === 'resumable' ? opening.record : null
  const newWordsLimit = useNewWordsDailyLimit(true, givenBookId)
  const unscheduledTotal = useUnjudgedTotal(bookId).total
  const { view, changeView } = usePreviewDisplayMode('fsrs-preview')
  // Held here because the empty list, the start button and the jump to skipped words all change
  // it.
  const [settingsOpen, setSettingsOpen] = useState(false)
  useNewReviewDay()

  // A failed load is not busy: the list then shows its message instead of a pending state.
  const isBusy = !queue && !review.isError
  const [wasRead, setWasRead] = useState(!isBusy)
  // Set once and not taken back, so the start button stays when the queue is missing again later.
  // A failed first load counts as well. Setting state while rendering makes React render again at
  // once, and the test of wasRead keeps that from looping.
  if (!wasRead && !isBusy) setWasRead(true)
  const targetDone = fsrsSoftTargetNotice(queue) !== null
  // With the target done and nothing to resume, canStart is false and going on is the main button.
  // With a session left at, say, 12 of 40, both buttons show and going on is the outlined one.
  // Before the target is done goOn is undefined, and canStart follows wasRead.
  const goOn = targetDone ? onContinueBeyondTarget : undefined
  // Once today is done, all there may be to start is a session that was left.
  const canStart = wasRead && (!goOn || resumable !== null)
  // What is changed in the dialog may leave nothing to start, which the dialog says itself.
  const isStartShown = canStart || settingsOpen

  // The filter acts on the list behind the dialog, so the dialog closes for the result to be seen.
  function showSkipped(): void {
    setSettingsOpen(false)
    list.overrideFilter(STATUS_DIMENSION_KEY, [SKIPPED_STATUS])
  }

  // The facts stay pending while the queue loads, and after that until the opening is known. The
  // button for going on waits for the opening too; otherwise it could appear as the main one and
  // step back when a session to resume turns up.
  return (
    <SessionPreviewShell
      {...reviewFrame}
      sessionFactsPending={isBusy || (queue && !isKnown) ? pendingReviewFacts : undefined}
      sessionFacts={smartReviewFacts({
        session: queue && sessionFigures(queue),
        resumed: resumable ? { passed: resumable.position, total: resumable.queue_total } : undefined,
        skippedWords: queue?.skipped ?? [],
        unscheduledTotal,
        newWordsDailyLimit: newWordsLimit.ready ? newWordsLimit.value : queue?.new_words_daily_limit,
        targetDone,
        pending: unconfirmedJudgmentsFact(
          judgment,
          (id) => queue?.words.find(({ word_id }) => word_id === id)?.definition_cn ?? null,
        ),
        onShowSkipped: showSkipped,
        onJudgeUnscheduled: onOpenJudgmentList,
      })}
      tools={
        <>
          <ReviewSettings bookId={givenBookId} />
          <PreviewWordViewSwitch view={view} onViewChange={changeView} />
          <SessionPreviewToolbar controls={list.controls} />
        </>
      }
      contentBusy={isBusy}
      content={
        <ReviewWordList
          bookId={bookId}
          review={review}
          judgment={judgment}
          list={list}
          targetDone={targetDone}
          emptyAction={
            canStart && (
              <Button variant="outline" onClick={() => setSettingsOpen(true)}>
                调整本次设置
              </Button>
            )
          }
        />
      }
      footer={
        <div className="flex min-h-control-lg flex-wrap items-start justify-center gap-3">
          {isStartShown && (
            <SmartReviewStart
              // Going on past the target takes away the button that was pressed: a new one takes over the focus.
              key={String(beyondTarget)}
              bookId={bookId}
              review={review}
              opening={opening}
              label={targetDone && resumable ? '接着上次' : '开始复习'}
              beyondTarget={beyondTarget}
              recordIntent={recordIntent}
              onStart={onStart}
              settingsOpen={settingsOpen}
              onSettingsOpenChange={setSettingsOpen}
              onShowSkipped={showSkipped}
            />
          )}
          {goOn && isKnown && <ContinueReviewButton isMain={!isStartShown} onPress={goOn} />}
        </div>
      }
    />
  )
}
