import { answerObject, count, id, ordinal, z } from '@/shared/contracts/content/schema'
import { EXCLUSION_REASONS, SIDES } from './enumerations'
import { SessionRecord } from './record-answers'

/** A word that practice goes through. */
export const PracticeWord = answerObject({
  word_id: id,
  spelling: z.string(),
  pronunciation: z.string(),
  definition_cn: z.string().nullable(),
  day_number: ordinal.nullable(),
  /** Its place in the words that a session record has fixed. */
  roster_index: count.optional(),
  memorized_count: count,
  reviewed_count: count,
  from_root_seen: z.boolean(),
})
export type PracticeWord = z.infer<typeof PracticeWord>

export const SkippedWord = answerObject({
  word_id: id,
  spelling: z.string(),
  definition_cn: z.string().nullable().optional(),
  reason: z.enum(EXCLUSION_REASONS),
})
export type SkippedWord = z.infer<typeof SkippedWord>

const reasonCounts = z.record(z.string(), count)
/** How many words were skipped, by reason; a reason without words is left out. */
export type ReasonCounts = Readonly<z.infer<typeof reasonCounts>>

/** One page of the words left out, all of them counted by reason. */
export const SkippedPage = answerObject({ skipped: z.array(SkippedWord), skipped_counts: reasonCounts })
export type SkippedPage = z.infer<typeof SkippedPage>

export const CandidatePage = answerObject({
  book_id: id,
  side: z.enum(SIDES),
  hide_done: z.boolean(),
  total_candidates: count,
  returned_candidates: count,
  words: z.array(PracticeWord),
  cursor: z.string().nullable(),
  hasMore: z.boolean(),
  skipped: z.array(SkippedWord),
  skipped_total: count,
  skipped_counts: reasonCounts,
  session_record: SessionRecord.optional(),
})
export type CandidatePage = z.infer<typeof CandidatePage>

const markFlags = { analysis_marked: z.boolean(), mnemonic_marked: z.boolean(), browsed: z.boolean() }
/** `new` enters review for the first time. */
const entryKind = z.enum(['new', 'due'])

export const QueueWord = answerObject({
  ...PracticeWord.shape,
  entry_kind: entryKind,
  due: z.string().nullable(),
  ...markFlags,
})
export type QueueWord = z.infer<typeof QueueWord>

/** The words of today's smart review. */
export const ReviewQueue = answerObject({
  words: z.array(QueueWord),
  total_due: count,
  daily_limit: count,
  /** The limits of the day left words out: due ones, new ones, or either. */
  limited: z.boolean(),
  due_limited: z.boolean(),
  new_words_limited: z.boolean(),
  new_words_daily_limit: count,
  reviews_done_today: count,
  new_words_used_today: count,
  beyond_target: z.boolean(),
  skipped: z.array(answerObject({ ...SkippedWord.shape, entry_kind: entryKind, ...markFlags })),
  skipped_total: count,
  skipped_counts: reasonCounts,
  skipped_due_count: count,
  skipped_new_word_count: count,
  session_record: SessionRecord.optional(),
})
export type ReviewQueue = z.infer<typeof ReviewQueue>

/** How much rage practice a day, and how far today has come. */
export const RageConfig = answerObject({
  baseline: count,
  daily_target: count,
  done_today: count,
  remaining_today: count,
  remaining_candidates: count,
  remaining_days: count,
})
export type RageConfig = z.infer<typeof RageConfig>
