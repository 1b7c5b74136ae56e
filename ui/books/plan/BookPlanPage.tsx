/*
 * Composes the plan page from one hook that supplies its data and actions, a header with the book
 * and its practices, the wall of Days, and three dialogs. The address gives the side asked for and
 * the flag for a locked review; the rest of the search goes to the hook untouched. Whether
 * progress is shown is shared state: the practice row changes it and both the row and the wall
 * read it. Choosing a side, opening a Day and catching up all go through the hook, also when they
 * start from a dialog.
 */
import { useSearch } from '@tanstack/react-router'
import { PlanAlignDialog } from '@/ui/books/day-actions/PlanAlignDialog'
import { BookScopeNewsDialog } from '@/ui/books/scope/BookScopeNoticeDialog'
import { booleanParser, useListViewStateValue } from '@/ui/core/preferences/list-view-state'
import { PageContentViewport } from '@/ui/kit/page/PageContentViewport'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { BookPlanOverview } from './BookPlanOverview'
import { PlanDays } from './PlanDays'
import { PracticeRow } from './PracticeRow'
import { isReopening, planFacts } from './plan-facts'
import { ReviewLockedDialog } from './ReviewLockedDialog'
import { useBookPlanPage } from './use-book-plan-page'
import { useReviewLockedFlag } from './use-review-locked-flag'

/** The active book as a plan of Days, one side at a time. */
export function BookPlanPage() {
  // mode and review_locked are taken out by name because they are used on their own; the hook
  // receives only what is left as its search.
  const { mode, review_locked, ...search } = useSearch({ from: '/_app/book-plan' })
  const page = useBookPlanPage(mode, search)
  const { book, side, sideStatus, access, days, isLoading } = page
  // Only the exact value 1 sets the flag; an absent parameter or another value leaves it unset.
  const reviewLocked = useReviewLockedFlag({
    isSet: review_locked === 1,
    askedSide: mode,
    bookId: book?.id ?? null,
  })
  // Kept under the key of the day wall as a view preference, and false until something is stored.
  const [showsProgress, setShowsProgress] = useListViewStateValue(
    'book-plan/day-wall',
    'progress',
    false,
    booleanParser,
  )
  // A failure ends the waiting, so the page does not go on loading beside it. A null book has no
  // Days to wait for, whereas a book whose days are still missing keeps the state on even after
  // isLoading has ended.
  const isLoadingDays = !page.failure && (isLoading || (book !== null && !days))
  // Spread on both the practice row and the section of Days, so that pointing at or focusing
  // either one already requests review access before a press needs it.
  const warmUp = { onPointerEnter: page.prefetchReviewAccess, onFocus: page.prefetchReviewAccess }

  return (
    <>
      <PageContentViewport
        width="wide"
        header={
          <div className="scroll-view-gutter-inset flex flex-col gap-4">
            <Reveal>
              <h1 className="sr-only">词书计划</h1>
              {(book || !page.failure) && (
                <BookPlanOverview
                  book={isLoading && !book ? undefined : book}
                  side={side}
                  sideStatus={sideStatus}
                  isLoading={isLoading}
                  judgment={page.judgment}
                  onSideChange={page.changeSide}
                />
              )}
            </Reveal>
            {(book || isLoading) && sideStatus !== 'unknown' && (
              <Reveal delayStep={1}>
                <PracticeRow
                  {...warmUp}
                  bookId={book?.id ?? ''}
                  practices={page.practices}
                  facts={planFacts({ side, access, days: days ?? [], reviewLocked, onCatchUp: page.catchUp })}
                  isLoading={isLoadingDays}
                  showsProgress={showsProgress}
                  onShowsProgressChange={setShowsProgress}
                  onPractise={page.practise}
                />
              </Reveal>
            )}
          </div>
        }
      >
        <Reveal delayStep={2}>
          <section {...warmUp} aria-label={isLoadingDays ? 'Day 计划加载中' : 'Day 计划'}>
            <PlanDays page={page} showsProgress={showsProgress} />
          </section>
        </Reveal>
      </PageContentViewport>
      <BookScopeNewsDialog notice={page.promotionNotice} onAcknowledge={page.acknowledgeNotice} />
      <ReviewLockedDialog
        open={page.isLockedDialogOpen}
        onOpenChange={page.setLockedDialogOpen}
        isReopening={isReopening(access)}
        days={page.daysToFinish}
        onOpenDay={page.openDay}
        onCatchUp={page.catchUp}
        onSwitchToReview={() => page.changeSide('review')}
      />
      {book && (
        <PlanAlignDialog
          bookId={book.id}
          prompt={page.planAlignPrompt}
          onOpenChange={(open) => {
            // The dialog reports both directions, but only closing is passed on.
            if (!open) page.onPlanAlignClosed()
          }}
        />
      )}
    </>
  )
}
