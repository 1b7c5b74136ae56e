import { useEffect, useRef } from 'react'
import type { Book } from '@/shared/contracts/books/book'
import { trackClientEvent } from '@/ui/core/events/client-events'

/** Reports each book the first time that the learner sees it on the stage. */
export function useViewedBooks(books: readonly Book[] | undefined, isShown: boolean): void {
  const reported = useRef(new Set<string>())
  useEffect(() => {
    if (!isShown) return
    for (const { id } of books ?? []) {
      if (reported.current.has(id)) continue
      reported.current.add(id)
      trackClientEvent('book_viewed', { book_id: id, entry: 'book_selector' })
    }
  }, [books, isShown])
}
