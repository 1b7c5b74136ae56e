/*
 * Tells whether a word is exempt through books and makes the label that names them. The names come
 * from the scope of one book, so the label function is built again when its candidates change.
 */
import { useMemo } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { useBookScope } from '@/ui/books/scope/book-scope'
import { dedupeSummary } from '@/ui/core/phrases/dedupe'

/**
 * An empty list counts like null: not exempt.
 */
export const isExempt = ({ exempt_by }: RecapWord) => exempt_by !== null && exempt_by.length > 0

/** Names the books through which a word counts as learned; null for a word of this book alone. */
export function useExemptLabels(words: readonly RecapWord[], fallbackBookId: string | undefined) {
  // A book is chosen only when some word needs a label. The fallback goes first, then the first
  // word that has a book_id.
  const bookId = useMemo(
    () =>
      words.some(isExempt) ? fallbackBookId || words.find(({ book_id }) => book_id)?.book_id : undefined,
    [words, fallbackBookId],
  )
  const candidates = useBookScope(bookId ?? '').data?.candidates
  return useMemo(() => {
    const names = new Map(candidates?.map(({ book_id, name }) => [book_id, name]))
    // Ids without a known name add nothing to the summary.
    return (word: RecapWord) =>
      isExempt(word) ? dedupeSummary(word.exempt_by?.flatMap((id) => names.get(id) || []) ?? []) : null
  }, [candidates])
}
