import { SIDES, type Side } from '@/shared/contracts/learning/enumerations'
import { parseRecordIntent, type RecordIntentSearch } from '@/ui/session/records/record-intent'

type AnySearch = Readonly<Record<string, unknown>>

/** What the address of the plan says. */
export interface BookPlanSearch extends RecordIntentSearch {
  readonly mode?: Side | undefined
  /** The learner wanted to review a book whose review side is locked. */
  readonly review_locked?: 1 | undefined
  /** Older links to a practice led over the plan; this and what follows is theirs. */
  readonly practice?: 'rage' | 'speed' | undefined
  readonly book_id?: string | undefined
}

const isBookId = (value: unknown): value is string => typeof value === 'string' && value !== ''

export function validateBookPlanSearch(search: AnySearch): BookPlanSearch {
  const practice = search.practice === 'rage' || search.practice === 'speed' ? search.practice : undefined
  return {
    mode: SIDES.find((side) => side === search.mode),
    review_locked: search.review_locked === 1 || search.review_locked === '1' ? 1 : undefined,
    practice,
    book_id: practice && isBookId(search.book_id) ? search.book_id : undefined,
    ...parseRecordIntent(practice ? search : {}),
  }
}
