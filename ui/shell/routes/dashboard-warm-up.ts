/*
 * Fills the query cache for the home screen in a chain: the books, the progress of the active one,
 * its plan, then the preview of today's Day. Later reads need values from earlier ones, so they
 * run in turn, and the chain ends at the first value that is missing.
 */
import { isAuthenticatedNow } from '@/ui/core/auth/auth-store'
import { bookPlanQueryOptions } from '@/ui/core/books/book-plan'
import { booksQueryOptions, getCachedActiveBook } from '@/ui/core/books/books-query'
import { userProgressQueryOptions } from '@/ui/core/books/user-progress'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import { getQueryClient } from '@/ui/core/cache/query-client'

const ignore = () => undefined

/** Reads what the home screen and the start from it need, while the screen itself is still on its way. */
export async function warmUpDashboard(): Promise<void> {
  const client = getQueryClient()
  if (!client || !isAuthenticatedNow()) return
  // `prefetchQuery` does not reject, so a failed read shows only in the cache having no active
  // book.
  await client.prefetchQuery(preloadQueryOptions(booksQueryOptions()))
  const book = getCachedActiveBook(client)
  if (!book) return
  // `fetchQuery` hands back the data but rejects on failure; `ignore` turns that into `undefined`,
  // which ends the chain below.
  const progress = await client
    .fetchQuery(preloadQueryOptions(userProgressQueryOptions(book.id)))
    .catch(ignore)
  const bookId = progress?.book_progress?.book_id
  if (!bookId) return
  await client.prefetchQuery(preloadQueryOptions(bookPlanQueryOptions(bookId)))
  const dayNumber = progress.today_task?.day_number
  if (!dayNumber || progress.current_period === 'maintenance') return
  const { warmUpDayPreview } = await import('@/ui/day/preview/warm-up-day-preview')
  await warmUpDayPreview(client, { bookId, mode: progress.current_period, dayNumber })
}
