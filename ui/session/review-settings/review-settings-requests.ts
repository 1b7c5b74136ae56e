/*
 * Sends the reads and writes of the review settings to the server. Reading and saving a setting
 * name the same contract for the answer, so what a save returns can take the place of the cached
 * read.
 */
import {
  type MemoryStrength,
  MemoryStrengthChoice,
  ReviewArrangement,
} from '@/shared/contracts/learning/review-settings'
import { apiData } from '@/ui/core/api/api-data'

const LEARNING = '/api/v1/user/learning'
const MEMORY_STRENGTH = 'memory-strength'
const ARRANGEMENT = 'smart-review-arrangement'

const put = (body: object) => ({ method: 'PUT', body: JSON.stringify(body) })

/** With it the server keeps what the learner has chosen there already. */
interface OnlyIfUnset {
  readonly initialize_if_unset?: true
}

interface MemoryStrengthChange extends OnlyIfUnset {
  readonly memory_strength: MemoryStrength
}

interface DailyLimitsChange extends OnlyIfUnset {
  /**
   * Both are optional, so one limit can be saved alone: a field that is left out or undefined
   * doesn't appear in the JSON that is sent.
   */
  readonly daily_review_limit?: number
  readonly new_words_daily_limit?: number
}

export const fetchMemoryStrength = () =>
  apiData(MemoryStrengthChoice, MEMORY_STRENGTH, `${LEARNING}/memory-strength`)

export const saveMemoryStrength = (change: MemoryStrengthChange) =>
  apiData(MemoryStrengthChoice, MEMORY_STRENGTH, `${LEARNING}/memory-strength`, put(change))

export const fetchArrangement = (bookId: string) =>
  apiData(
    ReviewArrangement,
    ARRANGEMENT,
    `${LEARNING}/fsrs/target-date?${new URLSearchParams({ book_id: bookId })}`,
  )

export const saveDailyLimits = (bookId: string, change: DailyLimitsChange) =>
  apiData(ReviewArrangement, ARRANGEMENT, `${LEARNING}/fsrs/book-limits`, put({ book_id: bookId, ...change }))
