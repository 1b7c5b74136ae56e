/*
 * Picks one view for the plan from the page's state, going from what stops everything to what is
 * merely absent: failure, loading, no book, no Days yet, an empty side, and at last the wall. The
 * order matters, since a later check reads a missing value as meaningful only because the earlier
 * ones have passed.
 */
import type { ReactNode } from 'react'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { BooksIcon, CalendarIcon, LockIcon } from '@/ui/kit/icons/icons'
import { DayCardWall } from './DayCardWall'
import { DayWallSkeleton } from './DayWallSkeleton'
import type { BookPlanView } from './use-book-plan-page'

interface PlanDaysProps {
  readonly page: BookPlanView
  readonly showsProgress: boolean
}

/** The Days of the shown side, or what there is to say in their place. */
export function PlanDays({ page, showsProgress }: PlanDaysProps): ReactNode {
  const { failure, book, days, side } = page
  // Reads the store at the time of the press, so this component doesn't render again when the
  // store changes.
  const openStage = () => useBookSelectionStore.getState().setStageOpen(true)

  if (failure?.kind === 'blocked') {
    return (
      <Empty
        icon={LockIcon}
        title={failure.state.title}
        action={
          <BlockedStateBlock
            state={failure.state}
            showTitle={false}
            surface="panel"
            onSelectBook={openStage}
          />
        }
      />
    )
  }
  if (failure) {
    return <InlineFeedback message={failure.message} onAction={page.retry} actionPending={page.isRetrying} />
  }
  // Has to come before the check for a book: while loading, a missing book doesn't mean that none
  // was chosen.
  if (page.isLoading) return <DayWallSkeleton />
  if (!book) {
    return (
      <Empty
        icon={BooksIcon}
        title={bookSelectionCopy.none}
        description="选好词书后，这里会按天生成学习计划。"
        action={
          <Button variant="outline" onClick={openStage}>
            {bookSelectionCopy.select}
          </Button>
        }
      />
    )
  }
  // Missing Days are still on their way, while an empty list is an answer and gets its own message
  // below.
  if (!days) return <DayWallSkeleton />
  if (days.length === 0) {
    const otherSide = side === 'study' ? 'review' : 'study'
    return (
      <Empty
        icon={CalendarIcon}
        title="这个阶段还没有 Day"
        action={
          <Button variant="outline" onClick={() => page.changeSide(otherSide)}>
            {otherSide === 'review' ? '切换到复习阶段' : '切换到学习阶段'}
          </Button>
        }
      />
    )
  }
  // The key takes the mode from the Days and not from side, which can already name the other side
  // while the old Days are still shown. A new key mounts a new wall, which forgets the last
  // focused card and scrolls to the current Day again.
  return (
    <DayCardWall
      // Another side is another wall.
      key={`${book.id}:${days[0]?.mode}`}
      days={days}
      showsProgress={showsProgress}
      onOpenDay={page.openDay}
      onDayAction={page.runDayAction}
    />
  )
}
