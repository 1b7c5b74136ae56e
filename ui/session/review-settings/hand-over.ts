import { DAILY_REVIEW_LIMIT_RANGE, NEW_WORDS_DAILY_LIMIT_RANGE } from '@/shared/contracts/learning/limits'
import type { MemoryStrengthChoice, ReviewArrangement } from '@/shared/contracts/learning/review-settings'
import {
  DEFAULT_MEMORY_STRENGTH,
  dropLocalMemoryStrength,
  localMemoryStrength,
} from '@/ui/core/preferences/memory-strength'
import { dropLocalDailyLimits, localDailyLimits } from '@/ui/core/preferences/preferences-store'
import { answerInTime } from '@/ui/core/storage/answer-in-time'
import { saveDailyLimits, saveMemoryStrength } from './review-settings-requests'

/**
 * Older versions kept these choices on this computer only. The first read hands them to the server, unless the
 * learner has chosen there since. They are dropped before the answer: by then another learner may have signed in,
 * whose own must stay. Whatever becomes of it, the read goes on.
 */
const PATIENCE_MS = 3000

const handedOver = <Answer>(sent: Promise<Answer>): Promise<Answer | null> =>
  answerInTime(
    PATIENCE_MS,
    sent.catch(() => null),
  )

/** The server's answer when it was given a choice, else null. */
export async function handOverMemoryStrength({
  chosen,
}: MemoryStrengthChoice): Promise<MemoryStrengthChoice | null> {
  const held = localMemoryStrength()
  if (held === null) return null
  dropLocalMemoryStrength()
  if (chosen || held === DEFAULT_MEMORY_STRENGTH) return null
  return handedOver(saveMemoryStrength({ memory_strength: held, initialize_if_unset: true }))
}

/** The server's answer when it was given a limit, else null. */
export async function handOverDailyLimits(arrangement: ReviewArrangement): Promise<ReviewArrangement | null> {
  const { newWords, dailyReview } = localDailyLimits()
  dropLocalDailyLimits()
  const limits = {
    ...(newWords !== null &&
      newWords !== NEW_WORDS_DAILY_LIMIT_RANGE.default &&
      !arrangement.new_words_daily_limit_set && { new_words_daily_limit: newWords }),
    ...(dailyReview !== null &&
      dailyReview !== DAILY_REVIEW_LIMIT_RANGE.default &&
      !arrangement.daily_review_limit_set && { daily_review_limit: dailyReview }),
  }
  if (Object.keys(limits).length === 0) return null
  return handedOver(saveDailyLimits(arrangement.book_id, { ...limits, initialize_if_unset: true }))
}
