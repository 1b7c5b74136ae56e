/*
 * Reads and saves the scope of a book over one path, with `BookScope` as the contract for both
 * answers. Components go through `useBookScope`, which keeps the answer in the query cache under
 * the book's key.
 */
import { queryOptions, skipToken, useQuery } from '@tanstack/react-query'
import { BookScope, type BookScopeRequest } from '@/shared/contracts/learning/book-scope'
import { apiData } from '@/ui/core/api/api-data'
import { bookPath } from '@/ui/core/books/book-requests'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'

const scopePath = (bookId: string) => `${bookPath(bookId)}/scope`

export const fetchBookScope = (bookId: string): Promise<BookScope> =>
  apiData(BookScope, '读取去重范围', scopePath(bookId))

export function saveBookScope(bookId: string, referenceBookIds: readonly string[]): Promise<BookScope> {
  // The request carries the whole list of chosen books, not just the one that changed.
  const request: BookScopeRequest = { reference_book_ids: [...referenceBookIds] }
  return apiData(BookScope, '保存去重范围', scopePath(bookId), {
    method: 'PUT',
    body: JSON.stringify(request),
  })
}

export function bookScopeQueryOptions(bookId: string) {
  // With an empty id `skipToken` keeps the query from running. It then stays pending, so callers
  // must check the id before they take pending for loading.
  return queryOptions({
    queryKey: queryKeys.bookScope(bookId),
    queryFn: bookId ? () => fetchBookScope(bookId) : skipToken,
    meta: contentQueryMeta,
  })
}

/** An empty id stands for no book. */
export const useBookScope = (bookId: string) => useQuery(bookScopeQueryOptions(bookId))
