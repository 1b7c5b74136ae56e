import { answerObject, count, ordinal, z } from '@/shared/contracts/content/schema'
import { DAY_PROGRESS_STATUSES, EXCLUSION_REASONS, OPENING_SKIP_REASONS } from './enumerations'
import { studyTimesAlongside } from './study-times'

/** The id of the segment that a session's opening left out. */
export const OPENING_SEGMENT = 'opening'

/** The query parameter that asks for the words of one skipped segment. */
export const SKIPPED_SEGMENT = 'skipped_segment'

/** What was skipped at the opening and at each later visit, and what came back since. */
export const SkipHistory = answerObject({
  segments: z.array(
    answerObject({
      id: z.string().min(1),
      at: z.string(),
      original_count: count,
      still_count: count,
      restored_count: count,
      still_by_reason: z.array(answerObject({ reason: z.enum(EXCLUSION_REASONS), count: ordinal })),
      restored_span: answerObject({ first_at: z.string(), last_at: z.string() }).nullable(),
    }),
  ),
})
export type SkipHistory = z.infer<typeof SkipHistory>
export type SkipSegment = SkipHistory['segments'][number]

export const OpeningSkippedWord = answerObject({
  word_id: z.string(),
  spelling: z.string(),
  definition_cn: z.string().nullable().optional(),
  reason: z.enum(OPENING_SKIP_REASONS).optional(),
})
export type OpeningSkippedWord = z.infer<typeof OpeningSkippedWord>

export const ResumeSkippedWord = answerObject({
  word_id: z.string(),
  spelling: z.string(),
  definition_cn: z.string().nullable().optional(),
  reason: z.enum(EXCLUSION_REASONS),
  segment_id: z.string(),
})
export type ResumeSkippedWord = z.infer<typeof ResumeSkippedWord>

/** Marks that the learner made during the session. */
export const SessionNewMarks = answerObject({ analysis: count, mnemonic: count })
export type SessionNewMarks = z.infer<typeof SessionNewMarks>

export const SettlementFacts = answerObject({
  session_new_marks: SessionNewMarks,
  opening_skipped_words: z.array(OpeningSkippedWord),
  day_remaining_tasks: count,
  skip_history: SkipHistory.optional(),
  resume_skipped_words: z.array(ResumeSkippedWord).optional(),
})
export type SettlementFacts = z.infer<typeof SettlementFacts>

/** The answer to the completion of a Day, which the end screen reads. */
export const SETTLEMENT_RESPONSE = answerObject({
  dayProgress: answerObject({ status: z.enum(DAY_PROGRESS_STATUSES) }),
  settlement: SettlementFacts,
  ...studyTimesAlongside,
})
export type SettlementResponse = z.infer<typeof SETTLEMENT_RESPONSE>
