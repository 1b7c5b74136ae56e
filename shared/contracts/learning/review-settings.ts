import { answerObject, count, id, z } from '@/shared/contracts/content/schema'
import { DAILY_REVIEW_LIMIT_RANGE, NEW_WORDS_DAILY_LIMIT_RANGE } from './limits'

/** How firmly smart review keeps words in memory, from few repetitions to many. */
export const MEMORY_STRENGTHS = ['relaxed', 'standard', 'firm'] as const
export type MemoryStrength = (typeof MEMORY_STRENGTHS)[number]

export const MemoryStrengthChoice = answerObject({
  memory_strength: z.enum(MEMORY_STRENGTHS),
  /** False while the learner has left it at the default. */
  chosen: z.boolean(),
})
export type MemoryStrengthChoice = z.infer<typeof MemoryStrengthChoice>

/** How much smart review a day one book may bring. */
export const ReviewArrangement = answerObject({
  book_id: id,
  daily_review_limit: z.int().min(DAILY_REVIEW_LIMIT_RANGE.min),
  new_words_daily_limit: z.int().min(NEW_WORDS_DAILY_LIMIT_RANGE.min),
  /** False while the default holds. */
  daily_review_limit_set: z.boolean(),
  new_words_daily_limit_set: z.boolean(),
})
export type ReviewArrangement = z.infer<typeof ReviewArrangement>

/** Words a day to expect in review, by memory strength. */
export const WorkloadEstimate = answerObject({
  estimates: z.record(z.enum(MEMORY_STRENGTHS), count),
})
export type WorkloadEstimate = z.infer<typeof WorkloadEstimate>
