/*
 * Gathers what the page for one Day needs: the address gives the Day and the side, the query
 * fetches the words, and the reading state tracks which word is open. While words are judged on
 * top, the query is paused.
 */
import { useQuery } from '@tanstack/react-query'
import { useParams, useSearch } from '@tanstack/react-router'
import { useRefetchAfterSuspension } from '@/ui/practice/recap-list/use-refetch-after-suspension'
import { recapLoadOf } from './recap-load'
import { assaultRecapQuery } from './recap-queries'
import { useRecapReading } from './use-recap-reading'

const from = '/_app/recap/assault/$dayId'

export type RecapAssaultState = ReturnType<typeof useRecapAssaultState>

/** The recap of one Day, as its address asks for it. */
export function useRecapAssaultState({ suspended = false }: { readonly suspended?: boolean } = {}) {
  const { dayId } = useParams({ from })
  const { mode = 'study', book_id } = useSearch({ from })
  const query = useQuery({ ...assaultRecapQuery(dayId, mode), enabled: !suspended })
  useRefetchAfterSuspension({ suspended, enabled: true, refetch: query.refetch })
  const { data } = query
  // The book in the address wins over the one in the answer. Until either is known the id is
  // undefined, and nothing is fetched ahead.
  const reading = useRecapReading({
    supplyScope: `recap-assault:${dayId}`,
    bookId: book_id ?? data?.book_id,
    suspended,
  })
  return { mode, data, load: recapLoadOf(query), reading }
}
