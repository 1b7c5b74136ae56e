export interface LimitRange {
  readonly min: number
  readonly max: number
  readonly default: number
}

/** Words of smart review a day. */
export const DAILY_REVIEW_LIMIT_RANGE: LimitRange = { min: 20, max: 300, default: 60 }

/** New words a day in smart review. */
export const NEW_WORDS_DAILY_LIMIT_RANGE: LimitRange = { min: 0, max: 300, default: 80 }

/** Most word ids in one list of a request. */
export const MAX_WORD_IDS = 20_000

interface PageSize {
  readonly default: number
  readonly max: number
}

/** The list of roots. */
export const PAGE_SIZE_100_OF_500: PageSize = { default: 100, max: 500 }
/** The items of one section of a root family. */
export const PAGE_SIZE_10_OF_20: PageSize = { default: 10, max: 20 }
/** The words of a practice session record. */
export const PAGE_SIZE_200_OF_500: PageSize = { default: 200, max: 500 }
/** The notebook's words, read page by page to the end. */
export const PAGE_MAX_100 = 100
/** The words of a recap. */
export const PAGE_DEFAULT_100 = 100
/** The section of a root family. */
export const LIMIT_1000_A = 1000
export const LIMIT_1000_B = 1000

/** Largest figure of a session that the server stores. */
export const MAX_COUNT = 2_147_483_647

/** Characters of a note, in UTF-16 units. */
export const NOTE_CONTENT_MAX_LENGTH = 1000
/** Word ids in one read of a session's marks. */
export const SESSION_MARKS_BATCH_SIZE = 1000
/** The notebook's words, as its page reads them. */
export const VOCABULARY_LIST_PAGE_SIZE = PAGE_MAX_100
/** How often a word was not known: the steps by which the notebook is filtered. */
export const UNKNOWN_COUNT_THRESHOLDS = [2, 3, 5] as const
