import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query'
import type { Book } from '@/shared/contracts/books/book'
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { findActiveBook } from './book'
import { fetchBooks } from './book-requests'

/** How long figures of books and plans count as fresh when nothing has changed them. */
export const BOOK_DATA_FRESH_MS = 300_000

/** For figures that tell of today: yesterday's are never fresh, however young they are. */
export function todayStaleTime({ state }: { readonly state: { readonly dataUpdatedAt: number } }): number {
  return state.dataUpdatedAt < businessDayStartOf() ? 0 : BOOK_DATA_FRESH_MS
}

export function booksQueryOptions() {
  return queryOptions({
    queryKey: queryKeys.books(),
    queryFn: fetchBooks,
    staleTime: BOOK_DATA_FRESH_MS,
  })
}

interface BooksQuery {
  readonly enabled?: boolean
}

export function useBooks({ enabled = true }: BooksQuery = {}) {
  return useQuery({ ...booksQueryOptions(), enabled })
}

/** The book that the list marks as active, null without one. Nothing else says which book is studied. */
export function useActiveBook({ enabled = true }: BooksQuery = {}) {
  return useQuery({ ...booksQueryOptions(), enabled, select: findActiveBook })
}

/** The same from what the cache holds already. */
export function getCachedActiveBook(client: QueryClient): Book | null {
  return findActiveBook(client.getQueryData(booksQueryOptions().queryKey))
}
