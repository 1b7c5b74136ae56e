/*
 * Joins the queries behind the plan page, derives from them what is shown, and hands back the
 * actions on it. `usePlanData` yields the active book, its review access and one side of the plan;
 * the side status, the failure, the notices and the locking Days all follow from these. The only
 * state kept here is the book whose lock was asked about. A change of side goes through the
 * address and is meant to come back in as `askedSide`.
 */
import { useNavigate } from '@tanstack/react-router'
import { useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { useBookScopeNotices } from '@/ui/books/scope/use-book-scope-notices'
import { useLatestJudgmentProgress } from '@/ui/core/books/latest-judgment'
import { usePlanAlignPromotionGate } from '@/ui/core/books/plan-align-promotion-gate'
import { useReviewAccessPrefetch } from '@/ui/core/books/review-access'
import type { BookPlanSearch } from './book-plan-search'
import { planFailureOf } from './plan-failure'
import { lockingDays, sideStatusOf } from './plan-side'
import { practicesOfSide } from './practices'
import { useOldPracticeLink } from './use-old-practice-link'
import { usePlanData } from './use-plan-data'
import { usePlanStarts } from './use-plan-starts'
import { useStudyStageNotices } from './use-study-stage-notices'

/** Everything that the plan page shows and does. */
export function useBookPlanPage(
  askedSide: Side | undefined,
  search: Pick<BookPlanSearch, 'practice' | 'book_id' | 'record_intent'>,
) {
  const { books, book, access, plan, side } = usePlanData(askedSide)
  const bookId = book?.id ?? null
  const judgment = useLatestJudgmentProgress(bookId)
  // Without a book the access query is disabled and stays pending for good, so it counts as
  // loading only once there is a book.
  const isLoading = books.isPending || (bookId !== null && access.isPending)
  const failure = planFailureOf({ books, access, plan }, book?.name)
  const sideStatus =
    failure?.kind === 'blocked'
      ? 'unknown'
      : sideStatusOf({ bookId, askedSide, access: access.data, isAccessPending: access.isPending })
  useStudyStageNotices(bookId, access.data)
  // While the access is still on its way `side` already reads `study`, so the link gets null until
  // the side is known. Otherwise it could open the practice for the wrong side.
  useOldPracticeLink({ search, activeBookId: bookId, side: sideStatus === 'known' ? side : null })

  const navigate = useNavigate()
  /** The book of which the learner asked why its review side is locked. */
  const [askedBookId, setAskedBookId] = useState<string | null>(null)
  // Comparing ids closes the dialog by itself when another book becomes active. The null check
  // keeps "no book" and "nothing asked" from matching each other.
  const isLockedDialogOpen = bookId !== null && askedBookId === bookId

  function changeSide(next: Side): void {
    if (next === 'review') {
      // Before the access has been read nobody can say whether the side is locked, so the choice
      // does nothing.
      if (!access.data) return
      // The dialog opens at once with the Days known so far, while both queries are read again.
      // With `cancelRefetch: false` a request already under way is left to finish instead of being
      // started over.
      if (!access.data.is_unlocked) {
        // One of those Days may have been finished on another device, or another one become unfinished.
        for (const { refetch } of [access, plan]) void refetch({ cancelRefetch: false })
        setAskedBookId(bookId)
        return
      }
    }
    // Replacing the entry keeps changes of side out of the history, so going back leaves the page.
    void navigate({ to: '/book-plan', search: { mode: next }, replace: true })
  }

  const { plan_align_prompt: prompt = null } = plan.data ?? {}
  const planAlignPrompt = prompt?.book_id === bookId ? prompt : null
  const notices = useBookScopeNotices(bookId ?? '')
  // Until the plan has come, nobody knows whether a question about it goes first.
  const gate = usePlanAlignPromotionGate(planAlignPrompt, plan.data ? notices.promotionNotice : null)

  return {
    book,
    side,
    sideStatus,
    access: access.data,
    days: plan.data?.days,
    judgment,
    isLoading,
    failure: isLoading && failure?.kind === 'failed' ? null : failure,
    isRetrying: books.isFetching || access.isFetching || plan.isFetching,
    // Asks again only for the queries that failed; the others keep what they have.
    retry: () => [books, access, plan].filter(({ isError }) => isError).map(({ refetch }) => refetch()),
    changeSide,
    practices: practicesOfSide[side],
    ...usePlanStarts({ bookId, side, days: plan.data?.days }),
    prefetchReviewAccess: useReviewAccessPrefetch(bookId, side === 'review'),
    daysToFinish: lockingDays(access.data, plan.data?.days),
    isLockedDialogOpen,
    setLockedDialogOpen: (open: boolean) => setAskedBookId(open ? bookId : null),
    planAlignPrompt,
    onPlanAlignClosed: gate.onPlanAlignClosed,
    promotionNotice: isLockedDialogOpen ? null : gate.promotionNotice,
    acknowledgeNotice: notices.acknowledge,
  }
}

export type BookPlanView = ReturnType<typeof useBookPlanPage>
