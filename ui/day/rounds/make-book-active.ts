import { CancelledError, type QueryClient } from '@tanstack/react-query'
import { findActiveBook } from '@/ui/core/books/book'
import { booksQueryOptions } from '@/ui/core/books/books-query'
import { activeBookSelectionCount, selectActiveBook } from '@/ui/core/books/select-active-book'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'

/**
 * The plan shows the active book: it has to be this one before a learner is sent there. False when the list of books
 * was overtaken by another choice, so that nothing can be said yet.
 */
export async function makeBookActive(client: QueryClient, bookId: string): Promise<boolean> {
  const selections = activeBookSelectionCount(client)
  try {
    const books = await client.fetchQuery({ ...booksQueryOptions(), meta: silentQueryMeta })
    if (activeBookSelectionCount(client) !== selections) return false
    if (findActiveBook(books)?.id !== bookId) await selectActiveBook(client, bookId)
    return true
  } catch (failure) {
    if (failure instanceof CancelledError) return false
    throw failure
  }
}
