import type { ReviewRound } from '@/shared/contracts/learning/enumerations'

/** One word to be read. */
export interface BrowseWord {
  readonly id: string
  readonly spelling: string
  readonly pronunciation: string
  readonly meaning?: string | null | undefined
  readonly dayNumber?: number | null | undefined
  /** Its place in the session's record. */
  readonly rosterIndex?: number | undefined
  /** The word's own book, where it isn't that of the page. */
  readonly bookId?: string | undefined
  readonly round?: ReviewRound | undefined
}
