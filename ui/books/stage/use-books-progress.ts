import { useQuery } from '@tanstack/react-query'
import type { BookProgressItem } from '@/shared/contracts/books/book'
import { fetchBooksProgress } from '@/ui/core/books/book-requests'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'

const byBook = (items: readonly BookProgressItem[]) => new Map(items.map((item) => [item.book_id, item]))

/** How far the learner has come in each book, by the book's id. */
export function useBooksProgress() {
  return useQuery({
    queryKey: queryKeys.booksProgress(),
    queryFn: fetchBooksProgress,
    select: byBook,
    staleTime: 60_000,
    meta: contentQueryMeta,
  })
}
