import { DAILY_REVIEW_LIMIT_RANGE, NEW_WORDS_DAILY_LIMIT_RANGE } from '@/shared/contracts/learning/limits'
import type { MemoryStrengthChoice, ReviewArrangement } from '@/shared/contracts/learning/review-settings'
import {
  DEFAULT_MEMORY_STRENGTH,
  dropLocalMemoryStrength,
  localMemoryStrength,
} from '@/ui/core/preferences/memory-strength'
import { dropLocalDailyLimits, localDailyLimits } from '@/ui/core/preferences/preferences-store'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { answerInTime } from '@/ui/core/storage/answer-in-time'
import { saveDailyLimits, saveMemoryStrength } from './review-settings-requests'

const PATIENCE_MS = 3000

/**
 * Older versions kept these choices on this computer only. The first read hands them to the server, unless the
 * learner has chosen there since. They stay here until the outcome is known, whatever it is, so that quitting loses
 * none; by then another learner may have signed in, whose own must stay. A slow answer doesn't hold up the read.
 */
function handOver<Answer>(sent: Promise<Answer>, dropLocal: () => void): Promise<Answer | null> {
  const account = activeAccountId()
  const outcome = sent
    .catch(() => null)
    .finally(() => {
      if (activeAccountId() === account) dropLocal()
    })
  return answerInTime(PATIENCE_MS, outcome)
}

/** The server's answer when it was given a choice, else null. */
export async function handOverMemoryStrength({
  chosen,
}: MemoryStrengthChoice): Promise<MemoryStrengthChoice | null> {
  const held = localMemoryStrength()
  if (held === null) return null
  if (chosen || held === DEFAULT_MEMORY_STRENGTH) {
    dropLocalMemoryStrength()
    return null
  }
  const sent = saveMemoryStrength({ memory_strength: held, initialize_if_unset: true })
  return handOver(sent, dropLocalMemoryStrength)
}

/** The server's answer when it was given a limit, else null. */
export async function handOverDailyLimits(arrangement: ReviewArrangement): Promise<ReviewArrangement | null> {
  const { newWords, dailyReview } = localDailyLimits()
  const limits = {
    ...(newWords !== null &&
      newWords !== NEW_WORDS_DAILY_LIMIT_RANGE.default &&
      !arrangement.new_words_daily_limit_set && { new_words_daily_limit: newWords }),
    ...(dailyReview !== null &&
      dailyReview !== DAILY_REVIEW_LIMIT_RANGE.default &&
      !arrangement.daily_review_limit_set && { daily_review_limit: dailyReview }),
  }
  if (Object.keys(limits).length === 0) {
    dropLocalDailyLimits()
    return null
  }
  const sent = saveDailyLimits(arrangement.book_id, { ...limits, initialize_if_unset: true })
  return handOver(sent, dropLocalDailyLimits)
}
