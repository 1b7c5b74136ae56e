/*
 * Narrows the raw parameters of a recap's address to typed ones; a book id or mode that makes no
 * sense becomes undefined instead of an error.
 */
import { SIDES, type Side } from '@/shared/contracts/learning/enumerations'
import { parseRecordIntent, type RecordIntentSearch } from '@/ui/session/records/record-intent'

/** What the address of a recap says. */
interface RecapSearch extends RecordIntentSearch {
  readonly book_id?: string | undefined
  readonly mode?: Side | undefined
}

export function validateRecapSearch(search: Readonly<Record<string, unknown>>): RecapSearch {
  const { book_id } = search
  // A mode of 'both' equals none of the sides, so find yields undefined.
  return {
    book_id: typeof book_id === 'string' && book_id !== '' ? book_id : undefined,
    mode: SIDES.find((side) => side === search.mode),
    ...parseRecordIntent(search),
  }
}
