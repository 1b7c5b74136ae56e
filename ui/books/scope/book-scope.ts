import { queryOptions, skipToken, useQuery } from '@tanstack/react-query'
import { z } from '@/shared/contracts/content/schema'
import type { BookScopeRequest } from '@/shared/contracts/learning/book-scope'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { bookPath } from '@/ui/core/books/book-requests'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'

/** A book whose words may be left out of this one. */
export const ScopeCandidate = z.object({
  book_id: z.string(),
  name: z.string(),
  selected: z.boolean(),
  /** An `expired` book can be taken out, but not in. */
  state: z.string(),
  /** Words that both books have. */
  overlap_count: z.number().nullable(),
})
export type ScopeCandidate = Readonly<z.infer<typeof ScopeCandidate>>

/** Which other books already cover words of this one, and what that means for the learner right now. */
export const BookScope = z.object({
  candidates: z.array(ScopeCandidate),
  exempt_total: z.number(),
  latest_change_at: z.string().nullable(),
  /** There until the next new session has begun. */
  new_session_notice: z.object({ exempt_total: z.number() }).nullable(),
  /** There once the review side opened while words were left out. */
  promotion_notice: z
    .object({ unlocked_at: z.string(), exempt_total: z.number(), reference_names: z.array(z.string()) })
    .nullable(),
})
export type BookScope = Readonly<z.infer<typeof BookScope>>

const scopePath = (bookId: string) => `${bookPath(bookId)}/scope`

export async function fetchBookScope(bookId: string): Promise<BookScope> {
  return BookScope.parse(unwrapEnvelopeData(await apiRequest(scopePath(bookId)), '读取去重范围'))
}

export async function saveBookScope(bookId: string, referenceBookIds: readonly string[]): Promise<BookScope> {
  const request: BookScopeRequest = { reference_book_ids: [...referenceBookIds] }
  const answer = await apiRequest(scopePath(bookId), { method: 'PUT', body: JSON.stringify(request) })
  return BookScope.parse(unwrapEnvelopeData(answer, '保存去重范围'))
}

export function bookScopeQueryOptions(bookId: string) {
  return queryOptions({
    queryKey: queryKeys.bookScope(bookId),
    queryFn: bookId ? () => fetchBookScope(bookId) : skipToken,
    meta: contentQueryMeta,
  })
}

/** An empty id stands for no book. */
export const useBookScope = (bookId: string) => useQuery(bookScopeQueryOptions(bookId))
