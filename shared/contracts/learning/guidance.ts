import { answerObject, count, z } from '@/shared/contracts/content/schema'
import { REVIEW_ROUNDS } from './enumerations'

/** The introductions of the review rounds that the learner has read. */
export const FiveStepGuidance = answerObject({
  guide_version: count,
  seen_rounds: z.array(z.enum(REVIEW_ROUNDS)),
  suppressed: z.boolean(),
})
export type FiveStepGuidance = z.infer<typeof FiveStepGuidance>
