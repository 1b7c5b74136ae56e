/*
 * Gathers what the recap page of a whole book needs, in the same shape of work as for one Day:
 * read the address, fetch the words, track the reading. The words are also matched with their
 * Days.
 */
import { useQuery } from '@tanstack/react-query'
import { useSearch } from '@tanstack/react-router'
import { useId, useMemo } from 'react'
import { useRefetchAfterSuspension } from '@/ui/practice/recap-list/use-refetch-after-suspension'
import { recapLoadOf } from './recap-load'
import { sweepRecapQuery, sweptWords } from './recap-queries'
import { useRecapReading } from './use-recap-reading'

export type SweepRecapState = ReturnType<typeof useSweepRecapState>

/** The recap of a whole book, as its address asks for it. */
export function useSweepRecapState({ suspended = false }: { readonly suspended?: boolean } = {}) {
  const { mode = 'study', book_id: bookId } = useSearch({ from: '/_app/recap/sweep' })
  const hasBook = bookId !== undefined
  // Without a book in the address there is nothing to ask for, so no request goes out.
  const query = useQuery({ ...sweepRecapQuery(bookId, mode), enabled: hasBook && !suspended })
  useRefetchAfterSuspension({ suspended, enabled: hasBook, refetch: query.refetch })
  const { data } = query
  // Keeps the same result between renders while the data is the same.
  const swept = useMemo(() => data && sweptWords(data), [data])
  // The id makes the scope differ for each mounted page.
  const reading = useRecapReading({ supplyScope: `recap-sweep:${useId()}`, bookId, suspended })
  return { mode, words: swept?.words, dayOf: swept?.dayOf, load: recapLoadOf(query), reading }
}
