import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { useBusinessDayRollover } from '@/ui/books/day-actions/use-business-day-rollover'
import { findActiveBook } from '@/ui/core/books/book'
import { bookPlanQueryOptions } from '@/ui/core/books/book-plan'
import { useBooks } from '@/ui/core/books/books-query'
import { reviewAccessQueryOptions } from '@/ui/core/books/review-access'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { refreshReviewAccess } from '@/ui/core/cache/invalidation'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { shownSide } from './plan-side'

/** The active book with one side of its plan, read anew when a new study day begins. */
export function usePlanData(askedSide: Side | undefined) {
  const books = useBooks()
  const book = findActiveBook(books.data)
  const bookId = book?.id ?? null
  const access = useQuery({
    ...reviewAccessQueryOptions(bookId ?? ''),
    enabled: bookId !== null,
    meta: contentQueryMeta,
    // A learner comes here from sessions, which begin the plan and open reviewing.
    refetchOnMount: 'always',
  })
  const side = shownSide(askedSide, access.data)
  // Until the access is known, nobody can tell which side is the one to read.
  const isSideSettled = askedSide === 'study' || access.data !== undefined
  const plan = useQuery({
    ...bookPlanQueryOptions(isSideSettled ? bookId : null, side),
    meta: contentQueryMeta,
    // The side that the learner leaves stays until the other one is there. Another book never shows these Days.
    placeholderData: (days, shown) => (shown?.queryKey[1] === bookId ? days : undefined),
  })

  const client = useQueryClient()
  useBusinessDayRollover(
    useCallback(() => {
      void refreshReviewAccess(client)
      void client.invalidateQueries({ queryKey: queryKeys.bookPlan() })
    }, [client]),
  )
  return { books, book, access, plan, side }
}
