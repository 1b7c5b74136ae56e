import { type QueryClient, type QueryFunction, type SkipToken, skipToken } from '@tanstack/react-query'
import { APIError } from '@/shared/contracts/failures/api-error'
import { CLIENT_FAILURE_TABLE, primaryCodeOfKind } from '@/shared/contracts/failures/client-failure-kinds'
import type { FailureMeta } from '@/ui/core/cache/failure-dispatch'
import { markBooksStale } from '@/ui/core/cache/invalidation'
import { booksQueryOptions, getCachedActiveBook } from './books-query'

/** What was asked for belongs to a book that is no longer the active one. */
export class ActiveBookSupersededError extends APIError {
  constructor() {
    super(CLIENT_FAILURE_TABLE.superseded.message, primaryCodeOfKind('superseded'))
  }
}

export const isSuperseded = (error: unknown) => error instanceof ActiveBookSupersededError

/** Another book has taken over; there is nothing to tell the learner. */
export const activeBookScopedMeta: FailureMeta = { silent: isSuperseded }

/** Drops the answer and finds out which book is the active one. */
function supersede(client: QueryClient): never {
  void markBooksStale(client)
  void client.prefetchQuery(booksQueryOptions())
  throw new ActiveBookSupersededError()
}

/**
 * For reads that the server answers for whichever book is active: an answer never lands under another book's key.
 * `bookIdOf` reads the book that the answer itself names, if it does.
 */
export function activeBookScopedQuery<Answer>(
  bookId: string | null | undefined,
  fetcher: () => Promise<Answer>,
  bookIdOf?: (answer: Answer) => string | null | undefined,
): { readonly meta: FailureMeta; readonly queryFn: QueryFunction<Answer> | SkipToken } {
  const fetchForBook: QueryFunction<Answer> = async ({ client }) => {
    const isActive = () => getCachedActiveBook(client)?.id === bookId
    if (!isActive()) supersede(client)
    const answer = await fetcher()
    if (!isActive() || (bookIdOf?.(answer) ?? bookId) !== bookId) supersede(client)
    return answer
  }
  return { meta: activeBookScopedMeta, queryFn: bookId ? fetchForBook : skipToken }
}
