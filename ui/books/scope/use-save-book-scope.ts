import { useMutation, useQueryClient } from '@tanstack/react-query'
import type { BookScope, ScopeCandidate } from '@/shared/contracts/learning/book-scope'
import { invalidateBookScope } from '@/ui/core/cache/invalidation'
import { bookScopeQueryOptions, saveBookScope } from './book-scope'

/** The books that cover this one's words once the candidate has been ticked or unticked; null when it can't be. */
export function toggledReferences(
  candidates: readonly ScopeCandidate[],
  toggledId: string,
): readonly string[] | null {
  const toggled = candidates.find(({ book_id }) => book_id === toggledId)
  if (!toggled || isLocked(toggled)) return null
  const selected = candidates.filter((candidate) => candidate.selected).map(({ book_id }) => book_id)
  return toggled.selected ? selected.filter((id) => id !== toggledId) : [...selected, toggledId]
}

/** An expired book can be taken out, but not in. */
export const isLocked = ({ state, selected }: ScopeCandidate) => state === 'expired' && !selected

/** Saves which books cover words of this one. The choice shows at once, and is taken back when saving fails. */
export function useSaveBookScope(bookId: string) {
  const client = useQueryClient()
  const { queryKey } = bookScopeQueryOptions(bookId)
  return useMutation({
    meta: { errorHandledLocally: true },
    mutationFn: (referenceBookIds: readonly string[]) => saveBookScope(bookId, referenceBookIds),
    async onMutate(referenceBookIds) {
      await client.cancelQueries({ queryKey })
      const previous = client.getQueryData(queryKey)
      if (previous) client.setQueryData(queryKey, withReferences(previous, referenceBookIds))
      return { previous }
    },
    onError(_error, _ids, context) {
      client.setQueryData(queryKey, context?.previous)
    },
    onSuccess(saved) {
      client.setQueryData(queryKey, saved)
      void invalidateBookScope(client)
    },
  })
}

function withReferences(scope: BookScope, referenceBookIds: readonly string[]): BookScope {
  const candidates = scope.candidates.map((candidate) => ({
    ...candidate,
    selected: referenceBookIds.includes(candidate.book_id),
  }))
  return { ...scope, candidates }
}
