import { PlanAlignPrompt } from '@/shared/contracts/calendar/plan'
import { answerObject, figure, z } from '@/shared/contracts/content/schema'
import { DAY_PROGRESS_STATUSES, SIDES } from '@/shared/contracts/learning/enumerations'

export const PlanDay = answerObject({
  /** The learner's record of this Day; null until it was begun. */
  day_progress_id: z.string().nullable(),
  day_number: z.number(),
  /** A review day may stand on the study side. */
  day_type: z.enum(SIDES),
  mode: z.enum(SIDES),
  total_words: z.number(),
  status: z.enum(DAY_PROGRESS_STATUSES),
  completion_percentage: z.number(),
  completed_words: z.number(),
  /** Words that other books cover already. */
  exempt_words: figure,
  /** The Day that the plan places today. */
  is_current_day: z.boolean(),
})
export type PlanDay = z.infer<typeof PlanDay>

export const BookPlan = answerObject({
  days: z.array(PlanDay),
  plan_align_prompt: PlanAlignPrompt.nullable(),
})
export type BookPlan = z.infer<typeof BookPlan>

/** Whether the review side of a book may be entered, and what is missing. */
export const ReviewAccess = answerObject({
  is_unlocked: z.boolean(),
  uncompleted_study_days: z.array(z.number()),
  /** `study_day_reverted`: it had been open, until a study Day became unfinished again. */
  lock_reason: z.string().nullable(),
  study_stage_status: z.string(),
  current_study_day: z.number().nullable(),
})
export type ReviewAccess = z.infer<typeof ReviewAccess>
