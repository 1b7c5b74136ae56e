import { useMemo } from 'react'
import type { MarkEntryContext } from '@/ui/word/links/mark-context'

/** Goes with marks made in the session. */
export type MarkHost =
  { readonly day_attempt_id: string } | { readonly session_record_id: string } | null | undefined

export type MarkEntry = 'book_session' | 'no_book'

/** From where marks of the session's words are set. Without a book or a record there is nothing to tell. */
export function useSessionMarkEntry(
  entry: MarkEntry,
  bookId: string | null,
  host: MarkHost,
): MarkEntryContext | undefined {
  const attemptId = host && 'day_attempt_id' in host ? host.day_attempt_id : undefined
  const recordId = host && 'session_record_id' in host ? host.session_record_id : undefined
  return useMemo(() => {
    const record = recordId === undefined ? undefined : { session_record_id: recordId }
    if (entry === 'book_session' && bookId !== null) {
      const attempt = attemptId === undefined ? undefined : { day_attempt_id: attemptId }
      return { entry_context: entry, book_id: bookId, ...(attempt ?? record) }
    }
    return record && { entry_context: 'no_book', ...record }
  }, [entry, bookId, attemptId, recordId])
}
