import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useCallback } from 'react'
import { invalidateAfterActiveBookChange } from '@/ui/core/cache/invalidation'
import { selectBook } from './book-requests'
import { booksQueryOptions } from './books-query'

const selectionCounts = new WeakMap<QueryClient, number>()

/** How many selections have gone through, so that a waiting caller can tell whether one did meanwhile. */
export function activeBookSelectionCount(client: QueryClient): number {
  return selectionCounts.get(client) ?? 0
}

/** Makes another book the active one; done when everything on screen shows it. */
export async function selectActiveBook(client: QueryClient, bookId: string): Promise<void> {
  const activeId = await selectBook(bookId)
  selectionCounts.set(client, activeBookSelectionCount(client) + 1)
  const { queryKey } = booksQueryOptions()
  // A list that was read before the change must not land after it.
  await client.cancelQueries({ queryKey, exact: true })
  client.setQueryData(queryKey, (books) =>
    books?.map((book) => ({ ...book, is_active: book.id === activeId })),
  )
  await invalidateAfterActiveBookChange(client)
}

export function useSelectActiveBook(): (bookId: string) => Promise<void> {
  const client = useQueryClient()
  return useCallback((bookId) => selectActiveBook(client, bookId), [client])
}
