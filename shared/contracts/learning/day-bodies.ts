import { count, id, time, z } from '@/shared/contracts/content/schema'
import { DAY_ATTEMPT_STRATEGIES, REVIEW_QUEUE_ORDERS } from './days'
import { PASS_METHODS, RESPONSE_TIME_STATUSES } from './enumerations'
import { ResumeDriftDecision } from './session-records'

/** Beside these the start of a Day takes the six flags of what it leaves out. */
export const DayStartFields = z.object({
  intent: z.enum(DAY_ATTEMPT_STRATEGIES).optional(),
  review_queue_order: z.enum(REVIEW_QUEUE_ORDERS).optional(),
  pass_method: z.enum(PASS_METHODS).optional(),
  visit_id: id.optional(),
  resume_drift_decision: ResumeDriftDecision.strip().optional(),
})
export type DayStartFields = z.infer<typeof DayStartFields>

export const DayEndRequest = z.object({
  attempt_id: id.optional(),
  ended_at: time.optional(),
  visit_id: id.optional(),
})
export type DayEndRequest = z.infer<typeof DayEndRequest>

/** A word that was looked at in a review round without judging. */
export const ReviewCompletionRequest = z.object({
  event_id: id,
  word_id: id,
  day_id: id,
  completion_order: count,
  timestamp: time,
  response_time_ms: count.optional(),
  response_time_status: z.enum(RESPONSE_TIME_STATUSES).optional(),
  attempt_id: id.optional(),
  expected_position: count.optional(),
  visit_id: id.optional(),
  next_word_fields: z.literal('metadata').optional(),
})
export type ReviewCompletionRequest = z.infer<typeof ReviewCompletionRequest>
