import { answerObject, count, id, ordinal, time, z } from '@/shared/contracts/content/schema'
import {
  JUDGMENT_SOURCES,
  JUDGMENTS,
  LEARNING_MODES,
  RESPONSE_TIME_STATUSES,
  REVIEW_ROUNDS,
  SESSION_ENTRY_SOURCES,
  SIDES,
  SPELLING_FORMS,
} from './enumerations'
import { studyTimes } from './study-times'

/** One judgment, as it is sent and as it waits in the outbox. Optional members are left out, never null. */
export const JudgmentRequest = z.object({
  event_id: id,
  word_id: id,
  judgment: z.enum(JUDGMENTS),
  side: z.enum(SIDES),
  mode: z.enum(LEARNING_MODES),
  day_id: id.optional(),
  book_id: id.optional(),
  day_number: ordinal.optional(),
  session_id: z.string().optional(),
  judgment_order: count,
  timestamp: time,
  response_time_ms: count.optional(),
  response_time_status: z.enum(RESPONSE_TIME_STATUSES).optional(),
  is_correction: z.boolean(),
  corrected_event_id: id.optional(),
  judgment_source: z.enum(JUDGMENT_SOURCES).optional(),
  attempt_id: id.optional(),
  expected_position: count.optional(),
  spelling_form: z.enum(SPELLING_FORMS).optional(),
  spelling_event_id: id.optional(),
  session_entry_source: z.enum(SESSION_ENTRY_SOURCES).optional(),
  auto_add_vocabulary: z.boolean().optional(),
  visit_id: id.optional(),
  delivery_channel: z.literal('offline_replay').optional(),
  next_word_fields: z.literal('metadata').optional(),
})
export type JudgmentRequest = z.infer<typeof JudgmentRequest>

/** A word as a session shows it; `review_example` comes with places of round R4 that have a sentence. */
export const SessionWord = answerObject({
  id,
  review_round: z.enum(REVIEW_ROUNDS).optional(),
  spelling: z.string(),
  pronunciation: z.string(),
  definition_cn: z.string().nullable(),
  review_example: answerObject({ sentence: z.string() }).optional(),
  from_root_seen: z.boolean(),
  audio_url: z.string().nullable(),
  vocabulary_id: id.nullable(),
})
export type SessionWord = z.infer<typeof SessionWord>

/**
 * The answer to a judgment and to a word seen in review. It was accepted unless `conflict` is true. What merely comes
 * along must not make an accepted judgment look lost: it counts as missing when it can't be read.
 */
export const JudgeResponse = answerObject({
  success: z.boolean(),
  conflict: z.boolean().optional(),
  attempt: answerObject({ id, position: count }).optional().catch(undefined),
  next_word: SessionWord.optional().catch(undefined),
  progress: answerObject({
    current_index: count,
    completed: count,
    total: count,
    current_round: z.enum(REVIEW_ROUNDS).nullable(),
  })
    .optional()
    .catch(undefined),
  ...studyTimes,
  auto_added_to_vocabulary: z.boolean().optional().catch(undefined),
  auto_removed_vocabulary_id: id.nullish().catch(undefined),
})
export type JudgeResponse = z.infer<typeof JudgeResponse>
