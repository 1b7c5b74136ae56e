import { answerObject, id, time, z } from '@/shared/contracts/content/schema'

export const MARK_ENTRY_CONTEXTS = ['no_book', 'preview', 'book_session', 'root_page'] as const

/** Most word ids in one read of one kind of mark. */
export const MARKS_BATCH_SIZE = 50
/** Most marks set or taken away at once. */
export const MARK_WRITE_MAX = 200

const write = {
  /** From where the learner did it. */
  entry_context: z.enum(MARK_ENTRY_CONTEXTS),
  book_id: z.string().nullish(),
  session_record_id: z.string().optional(),
  day_attempt_id: z.string().optional(),
  occurred_at: time,
  /** What the learner agreed to when Days fall back with the mark. */
  revoke_confirmation: z.string().optional(),
}

export const MarkWrite = z.object({ ...write, event_id: id })
export type MarkWrite = z.infer<typeof MarkWrite>

/** Analysis marks of many words under one root. */
export const MarkBatch = z.object({
  ...write,
  root_id: z.string(),
  items: z
    .array(z.object({ word_id: z.string(), event_id: id }))
    .min(1)
    .max(MARK_WRITE_MAX),
})
export type MarkBatch = z.infer<typeof MarkBatch>

/** The learner has a trick to remember the word. */
const MnemonicMark = answerObject({ word_id: z.string(), marked_at: z.string() })
export type MnemonicMark = z.infer<typeof MnemonicMark>

/** The learner has read how the word is formed from the root. */
const AnalysisMark = answerObject({ word_id: z.string(), root_id: z.string(), seen_at: z.string() })
export type AnalysisMark = z.infer<typeof AnalysisMark>

export const MnemonicMarks = answerObject({ items: z.array(MnemonicMark) })
export type MnemonicMarks = z.infer<typeof MnemonicMarks>

export const AnalysisMarks = answerObject({ items: z.array(AnalysisMark) })
export type AnalysisMarks = z.infer<typeof AnalysisMarks>

export const SessionMarks = answerObject({
  word_analysis_seen: AnalysisMarks,
  mnemonic_marks: MnemonicMarks,
})
export type SessionMarks = z.infer<typeof SessionMarks>

export const MnemonicMarkState = answerObject({
  word_id: z.string(),
  marked: z.boolean(),
  marked_at: z.string().nullable(),
})

export const AnalysisMarkState = answerObject({
  word_id: z.string(),
  root_id: z.string(),
  seen: z.boolean(),
})
export type AnalysisMarkState = z.infer<typeof AnalysisMarkState>

export const AnalysisMarkStates = answerObject({ items: z.array(AnalysisMarkState) })

/** What the learner loses with a mark: Days that would not count as finished any more. */
export const MarkRevokeImpact = answerObject({
  requires_confirmation: z.boolean(),
  /** Goes back to the server with the removal, unread. */
  confirmation: z.string().nullable(),
  books: z.array(
    answerObject({
      book_id: z.string(),
      book_name: z.string(),
      reverted_day_numbers: z.array(z.number()),
    }),
  ),
})
export type MarkRevokeImpact = z.infer<typeof MarkRevokeImpact>
