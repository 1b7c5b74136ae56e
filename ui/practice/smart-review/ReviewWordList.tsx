/*
 * Shows the queue of the day as a list in one of several states: a retry message when loading
 * failed, a pending list while it loads, and otherwise the words, or a reason why there are none.
 * With a real book the list is wrapped in a frame that lets its rows be judged; without one it is
 * for looking at.
 */
import type { ReactNode } from 'react'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { narrowedEmptyState } from '@/ui/kit/feedback/narrowed-empty-state'
import {
  type ListInteraction,
  PreviewListJudgmentFrame,
} from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { practiceEmptyCopy } from '@/ui/session/plans/scene-copy'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import type { useFsrsReviewQueue } from '@/ui/session/queues/use-fsrs-review-queue'
import type { useReviewList } from './use-review-list'

interface ReviewWordListProps extends ReturnType<typeof useReviewList> {
  /** Empty when the address names no real book: nothing can be judged then. */
  readonly bookId: string
  readonly review: ReturnType<typeof useFsrsReviewQueue>
  readonly targetDone: boolean
  /** Below the title when there is nothing to review. */
  readonly emptyAction: ReactNode
}

const nothingDue = practiceEmptyCopy('fsrs')

/** The words of today's smart review, to look at and to judge. */
export function ReviewWordList({
  bookId,
  review,
  judgment,
  list,
  targetDone,
  emptyAction,
}: ReviewWordListProps) {
  const { view } = usePreviewDisplayMode('fsrs-preview')
  const { visibleWords, display } = list
  // The queue is tested before the error, so words that are there stay in view even if a later
  // fetch has failed.
  if (!review.queue) {
    if (review.isError) {
      return (
        <InlineFeedback
          message="今日到期队列加载失败"
          onAction={() => void review.refetch()}
          actionPending={review.isFetching}
        />
      )
    }
    // Selection is announced as pending just when there is a book, in line with the judging that
    // will follow.
    return (
      <SessionPreviewWordList
        host="fsrs-preview"
        words={[]}
        view={view}
        display={display}
        pending={{ selection: bookId !== '' }}
      />
    )
  }

  // Takes effect when the narrowing of the list does not explain the emptiness, as that state
  // comes first.
  const nothingLeft = {
    icon: nothingDue.icon,
    title: targetDone ? '今天的复习量已完成' : nothingDue.title,
    action: emptyAction,
  }
  // Serves both cases below: called directly it draws a list without interaction, and as the child
  // of the frame it receives the interaction to pass on.
  const draw = (interaction?: ListInteraction) => (
    <SessionPreviewWordList
      host="fsrs-preview"
      words={visibleWords}
      view={view}
      display={display}
      empty={narrowedEmptyState(list) ?? nothingLeft}
      bodyFetch={bookId ? { bookId } : undefined}
      listInteraction={interaction}
    />
  )
  if (!bookId) return draw()
  return (
    <PreviewListJudgmentFrame bookId={bookId} rows={visibleWords} judgment={judgment}>
      {draw}
    </PreviewListJudgmentFrame>
  )
}
