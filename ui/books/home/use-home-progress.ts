import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { useBusinessDayRollover } from '@/ui/books/day-actions/use-business-day-rollover'
import { isSuperseded } from '@/ui/core/books/active-book-scope'
import { useActiveBook } from '@/ui/core/books/books-query'
import { userProgressQueryOptions } from '@/ui/core/books/user-progress'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'

/** How soon what could not be renewed is asked for again. */
const RENEW_AGAIN_MS = 30_000

/** How far the active book has come, read anew when a new study day begins. */
export function useHomeProgress() {
  const book = useActiveBook()
  const bookId = book.data?.id ?? null
  const progress = useQuery({
    ...userProgressQueryOptions(bookId),
    meta: contentQueryMeta,
    refetchInterval: ({ state }) => (state.data && state.status === 'error' ? RENEW_AGAIN_MS : false),
  })

  const { refetch: refetchBook } = book
  const { refetch: refetchProgress } = progress
  const refetch = useCallback(async () => {
    const { data: active } = await refetchBook()
    if (active && active.id === bookId) await refetchProgress()
  }, [refetchBook, refetchProgress, bookId])
  useBusinessDayRollover(refetch)

  // Another book has become the active one; the list that names it is being read.
  const isChangingBook = book.isFetching && isSuperseded(progress.error)
  // What could only not be renewed stays on screen, unless it is yesterday's.
  const isOfToday = progress.dataUpdatedAt >= businessDayStartOf()
  return {
    bookId,
    data: progress.data,
    isLoading: book.isPending || progress.isLoading || isChangingBook,
    error: (book.isLoadingError && book.error) || (isOfToday ? null : progress.error),
    refetch,
  }
}
